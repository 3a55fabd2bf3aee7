using System.Buffers.Binary;
using System.Text;
using SlimeFarm.Playtest;

namespace SlimeFarm.Game.Tests.Packs;

[Collection("Loop")]
public sealed class HostilePackTests : IDisposable
{
    const string Decoration = """{ "CustomSpritesName": ["1.png"], "FrameRate": 4 }""";

    readonly string _home = Directory.CreateTempSubdirectory("packs-").FullName;
    readonly DiskFiles _disk = new();

    string Folder => Path.Combine(_home, "Shared", "7");

    public void Dispose() => Directory.Delete(_home, recursive: true);

    [Theory]
    [InlineData(true, EPackKind.DecorationItem, Decoration)]
    [InlineData(false, EPackKind.DecorationItem, """{ "CustomSpritesName": ["../7/1.png"] }""")]
    [InlineData(false, EPackKind.DecorationItem, """{ "CustomSpritesName": ["2.png"] }""")]
    [InlineData(false, EPackKind.DecorationItem, """{ "CustomSpritesName": [null] }""")]
    [InlineData(false, EPackKind.DecorationItem, """{ "CustomSpritesName": null }""")]
    [InlineData(false, EPackKind.DecorationItem, """{ "CustomSpritesName": ["preview.png"] }""")]
    [InlineData(false, EPackKind.DecorationItem, """{ "CustomSpritesName": ["1.png"], "FrameRate": 61 }""")]
    [InlineData(false, EPackKind.DecorationItem, """{ "CustomSpritesName": ["1.png"], "x": [[[[[[[[[1]]]]]]]]] }""")]
    [InlineData(false, EPackKind.DecorationItem, "null")]
    [InlineData(false, EPackKind.Unknown, Decoration)]
    [InlineData(true, EPackKind.BackgroundItem, """{ "CustomSpritesName": ["1.png"], "Layer": 12, "ScrollSpeed": -10 }""")]
    [InlineData(false, EPackKind.BackgroundItem, """{ "CustomSpritesName": ["1.png"], "Layer": 13 }""")]
    [InlineData(false, EPackKind.BackgroundItem, """{ "CustomSpritesName": ["1.png"], "Layer": 11 }""")]
    [InlineData(false, EPackKind.BackgroundItem, """{ "CustomSpritesName": ["1.png"], "ScrollSpeed": 1e999 }""")]
    [InlineData(false, EPackKind.BackgroundItem, """{ "CustomSpritesName": ["1.png"], "CustomSpriteBorder": { "X": 20, "Z": 20 } }""")]
    [InlineData(true, EPackKind.BackgroundSet, """{ "CustomSpritesName": { "0": ["1.png"] } }""")]
    [InlineData(false, EPackKind.BackgroundSet, """{ "CustomSpritesName": { "1": ["1.png"] } }""")]
    [InlineData(false, EPackKind.BackgroundSet, """{ "CustomSpritesName": { "0": null } }""")]
    [InlineData(true, EPackKind.DecorationPack,
        """{ "BackgroundDataGuid": "sky", "DecorationItems": [{ "InitialStageObjectDataGuid": "?" }] }""")]
    [InlineData(false, EPackKind.DecorationPack, """{ "DecorationItems": [{ "InitialStageObjectDataGuid": "sky" }] }""")]
    [InlineData(false, EPackKind.DecorationPack, """{ "DecorationItems": [{ "LocalPosition": { "X": 99 } }] }""")]
    [InlineData(false, EPackKind.DecorationPack, """{ "DecorationItems": [{ "Renderer_localScale": { "X": 9, "Y": 1, "Z": 1 } }] }""")]
    [InlineData(false, EPackKind.DecorationPack, """{ "DecorationItems": [{ "CustomSortingOrder": -2147483648 }] }""")]
    [InlineData(false, EPackKind.DecorationPack, """{ "DecorationItems": [null] }""")]
    [InlineData(false, EPackKind.DecorationPack, """{ "BackgroundLayersDataGuid": { "11": "sky" } }""")]
    [InlineData(false, EPackKind.DecorationPack, """{ "BackgroundLayersDataGuid": { "1": null } }""")]
    [InlineData(false, EPackKind.DecorationPack, """{ "Version": 2 }""")]
    public void ARecordPassesOnlyWithinTheLimits(bool isSound, EPackKind kind, string data)
    {
        WritePack(Folder, kind, data);
        Assert.Equal(isSound, Passes());
    }

    [Theory]
    [InlineData("a bomb")]
    [InlineData("no picture")]
    [InlineData("a heavy picture")]
    [InlineData("half a picture")]
    [InlineData("a link")]
    [InlineData("a folder")]
    [InlineData("a crowd")]
    [InlineData("a long record")]
    [InlineData("a bell in the title")]
    [InlineData("half a letter")]
    [InlineData("a newer version")]
    public void AFolderIsRefusedFor(string harm)
    {
        WritePack(Folder, EPackKind.DecorationItem, Decoration);
        var (picture, meta) = (Path.Combine(Folder, "1.png"), Path.Combine(Folder, Pack.MetaFile));
        Action spoil = harm switch
        {
            "a bomb" => () => _disk.Write(picture, Bomb()),
            "no picture" => () => _disk.Write(picture, "<svg/>"u8),
            "a heavy picture" => () => File.AppendAllBytes(picture, new byte[PackLimits.ImageBytes]),
            "half a picture" => () => _disk.Write(picture, _disk.Read(picture).AsSpan(..^16)),
            "a link" => () => File.CreateSymbolicLink(Path.Combine(Folder, "2.png"), picture),
            "a folder" => () => _disk.CreateFolder(Path.Combine(Folder, "more")),
            "a crowd" => () => Parallel.For(0, PackLimits.Files, i => File.WriteAllText(Path.Combine(Folder, $"{i}.txt"), "")),
            "a long record" => () => File.AppendAllText(meta, new string(' ', PackLimits.JsonBytes)),
            "a bell in the title" => () => Rewrite("Flag", @"Fl\u0007ag"),
            "half a letter" => () => Rewrite("Flag", @"Fl\ud800ag"),
            _ => () => Rewrite("\"Version\": 1", "\"Version\": 2"),
        };
        spoil();
        Assert.False(Passes());

        void Rewrite(string old, string now) => File.WriteAllText(meta, File.ReadAllText(meta).Replace(old, now));
    }

    [Fact]
    public void RefusedPacksStopNeitherTheStartNorOtherPacks()
    {
        WritePack(Folder, EPackKind.DecorationItem, Decoration);
        WritePack(Path.Combine(_home, "Shared", "8"), EPackKind.DecorationItem, "{");
        WritePack(Path.Combine(_home, "Shared", "009"), EPackKind.DecorationItem, Decoration);
        Directory.CreateSymbolicLink(Path.Combine(_home, "Shared", "10"), Folder);
        using var game = new WholeGame(_home);
        var farm = game.BeginFarm();

        var listed = Services.Get<PackLibrary>().List(static _ => true).ToArray();
        Assert.Equal([(7ul, false), (8ul, true), (10ul, true)], listed.Select(static item => (item.Id, item.IsUnknownContents)));
        Assert.False(farm.Logic.SteamUGC_ApplyUGC(listed[1], false));
        new BM_SteamUGCCommand(BM_SteamUGCCommand.ESteamUGCCommand.OpenUGCDetailPage, listed[2]).Invoke();
        Assert.Equal([DataFolder.Shared], game.Player.Window.Opened);
        Farms.Save();
        Assert.Empty(game.Player.Errors);
    }

    [Fact]
    public void ACrowdOfPacksIsCutOffAndListedPageByPage()
    {
        for (var id = 1; id <= PackLimits.Packs + 1; id++)
            WritePack(Path.Combine(_home, "Shared", $"{id}"), EPackKind.DecorationItem, Decoration);
        using var game = new WholeGame(_home);
        game.BeginFarm();
        new BM_SteamUGCCommand(BM_SteamUGCCommand.ESteamUGCCommand.OpenContentManager).Invoke();
        game.Player.Wait(0.5f);

        Places.Press(game.Player, "PackNextPage", "PackSubscribe");
        Assert.Equal("2 / 42", ((Text)Ui.Find("PackPage")!).Value);
        var packs = Services.Get<PackLibrary>();
        Assert.InRange(Assert.Single(packs.List(packs.IsSubscribed)).Id, 13ul, 24ul);
    }

    [Fact]
    public void APictureThatWillNotDoSaysWhy()
    {
        var sound = new Texture(32, 32).EncodeToPng();
        (byte[] File, ImageFileLoader.ELoadError Error)[] cases =
        [
            (sound, ImageFileLoader.ELoadError.None),
            (Bomb(), ImageFileLoader.ELoadError.FileTooLarge),
            ([.. sound, .. new byte[PackLimits.ImageBytes]], ImageFileLoader.ELoadError.FileTooLarge),
            ("GIF89a.."u8.ToArray(), ImageFileLoader.ELoadError.InvalidSignature),
            (sound[..20], ImageFileLoader.ELoadError.LoadFailed),
        ];
        foreach (var (file, expected) in cases)
        {
            _disk.Write(Path.Combine(_home, "a.png"), file);
            ImageFileLoader.TryLoad(_disk, Path.Combine(_home, "a.png"), out _, out var error);
            Assert.Equal(expected, error);
        }
    }

    /// <summary>A few bytes that claim 30,000 pixels a side, under a true checksum.</summary>
    static byte[] Bomb()
    {
        var file = new Texture(32, 32).EncodeToPng();
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(16), 30000);
        BinaryPrimitives.WriteInt32BigEndian(file.AsSpan(20), 30000);
        var sum = uint.MaxValue;
        foreach (var part in file[12..29])
            sum = Enumerable.Range(0, 8).Aggregate(sum ^ part, static (crc, _) => crc >> 1 ^ (crc & 1) * 0xedb88320);
        BinaryPrimitives.WriteUInt32BigEndian(file.AsSpan(29), ~sum);
        return file;
    }

    bool Passes() => PackReader.TryRead(_disk, new GameDatabase([new StageBackgroundData { guid = "sky" }]), Folder, 7, out _, out _);

    static void WritePack(string folder, EPackKind kind, string data)
    {
        Directory.CreateDirectory(folder);
        var meta = new DataSteamUGCMeta { Kind = kind, Title = "Flag", Description = "It waves in the wind." };
        File.WriteAllText(Path.Combine(folder, Pack.MetaFile), PackJson.Write(meta));
        File.WriteAllBytes(Path.Combine(folder, Pack.DataFile), Encoding.UTF8.GetBytes(data));
        File.WriteAllBytes(Path.Combine(folder, "1.png"), new Texture(32, 32).EncodeToPng());
        File.WriteAllBytes(Path.Combine(folder, Pack.PreviewFile), new Texture(100, 100).EncodeToPng());
    }
}
