using SkiaSharp;
using SlimeFarm.ContentBuilder;

namespace SlimeFarm.Game.Tests;

[Collection("Loop")]
public sealed class ArtBakerTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public ArtBakerTests()
    {
        File.WriteAllText(Path.Combine(_folder, ArtFolder.FileName), """{ "": { "pixelsPerUnit": 100 } }""");
        Write("Kept", "blue");
    }

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void AGameKeepsItsPicturesWhileTheyAreBakedAnew()
    {
        Write("Changed", "red");
        var old = Bake();

        Write("Changed", "lime");
        var fresh = Bake();

        Assert.Equal((SKColors.Red, SKColors.Blue), (Draw(old["Changed"]), Draw(old["Kept"])));
        Assert.Equal((SKColors.Lime, SKColors.Blue), (Draw(fresh["Changed"]), Draw(fresh["Kept"])));
    }

    [Fact]
    public void WhatTurnsOnAPictureIsAPictureOfItsOwn()
    {
        File.WriteAllText(Path.Combine(_folder, ArtFolder.FileName), """{ "": { "iconParts": { "sails": "*_Sails" } } }""");
        Write("Mill", "blue", """<circle id="anchor-sails-0" cx="20" cy="10" r="10" fill="none"/>""");
        Assert.Contains("Mill_Sails", Assert.Throws<BakeException>(Bake).Message);

        Write("Mill_Sails", "red");
        Assert.Equal(["Icon/Mill", "Kept", "Mill", "Mill_Sails"], Bake().Keys.Order());
    }

    Dictionary<string, Sprite> Bake()
    {
        var output = Path.Combine(_folder, "baked");
        new ArtBaker(_folder, output).Bake();
        return new SpriteFile(Path.Combine(output, "sprites.bin")).Sprites.ToDictionary(static sprite => sprite.Key);
    }

    /// <summary>Empty margins are cut off when a picture is packed, so its square stands off the corner.</summary>
    void Write(string key, string color, string anchor = "") => File.WriteAllText(Path.Combine(_folder, key + ".svg"),
        $"""
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40">
          {anchor}<rect x="20" y="10" width="15" height="15" fill="{color}"/>
        </svg>
        """);

    static SKColor Draw(Sprite sprite)
    {
        using var picture = new SKBitmap(40, 40);
        using var canvas = new SKCanvas(picture);
        SpritePainter.Draw(canvas, sprite, new SKRect(0, 0, 40, 40));
        return picture.GetPixel(22, 12);
    }
}
