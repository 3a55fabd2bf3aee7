using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>One atlas page: its size; a file beside the catalogue holds its premultiplied pixels, row by row.</summary>
public sealed record AtlasPage(string Name, int Width, int Height)
{
    /// <summary>The order in which screens want their colours: all others are several times slower to draw without a graphics card.</summary>
    public const SKColorType Format = SKColorType.Bgra8888;

    public string FileName => Name + ".bgra";
}

/// <summary>The list of all baked pictures. The content builder writes it, the game reads it at start.</summary>
public sealed record SpriteCatalog(IReadOnlyList<AtlasPage> Pages, IReadOnlyList<Sprite> Sprites)
{
    const int Version = 2;

    public void Write(Stream stream)
    {
        using var to = new BinaryWriter(stream);
        to.Write(Version);
        to.Write(Pages.Count);
        foreach (var page in Pages)
        {
            to.Write(page.Name);
            to.Write(page.Width);
            to.Write(page.Height);
        }
        to.Write(Sprites.Count);
        foreach (var sprite in Sprites)
            Write(to, sprite);
    }

    public static SpriteCatalog Read(Stream stream)
    {
        using var from = new BinaryReader(stream);
        if (from.ReadInt32() != Version)
            throw new InvalidDataException("The pictures were baked by another version of the game; bake the content again.");
        var pages = new AtlasPage[from.ReadInt32()];
        for (var i = 0; i < pages.Length; i++)
            pages[i] = new AtlasPage(from.ReadString(), from.ReadInt32(), from.ReadInt32());
        var sprites = new Sprite[from.ReadInt32()];
        for (var i = 0; i < sprites.Length; i++)
            sprites[i] = ReadSprite(from);
        return new SpriteCatalog(pages, sprites);
    }

    static void Write(BinaryWriter to, Sprite sprite)
    {
        to.Write(sprite.Key);
        to.Write(sprite.Page);
        Write(to, sprite.Source);
        to.Write(sprite.Trim.X);
        to.Write(sprite.Trim.Y);
        to.Write(sprite.Size.Width);
        to.Write(sprite.Size.Height);
        to.Write(sprite.Pivot.X);
        to.Write(sprite.Pivot.Y);
        to.Write(sprite.PixelsPerUnit);
        to.Write(sprite.Footprint);
        Write(to, sprite.Opaque);
        Write(to, sprite.Border);
        to.Write(sprite.Anchors.Count);
        foreach (var (name, anchor) in sprite.Anchors)
        {
            to.Write(name);
            to.Write(anchor.Point.X);
            to.Write(anchor.Point.Y);
            to.Write(anchor.Radius);
        }
    }

    static Sprite ReadSprite(BinaryReader from) => new()
    {
        Key = from.ReadString(),
        Page = from.ReadString(),
        Source = ReadRect(from),
        Trim = new SKPointI(from.ReadInt32(), from.ReadInt32()),
        Size = new SKSizeI(from.ReadInt32(), from.ReadInt32()),
        Pivot = new Vector2(from.ReadSingle(), from.ReadSingle()),
        PixelsPerUnit = from.ReadSingle(),
        Footprint = from.ReadSingle(),
        Opaque = ReadRect(from),
        Border = ReadRect(from),
        Anchors = ReadAnchors(from),
    };

    static Dictionary<string, Anchor> ReadAnchors(BinaryReader from)
    {
        var anchors = new Dictionary<string, Anchor>();
        for (var left = from.ReadInt32(); left > 0; left--)
            anchors[from.ReadString()] = new Anchor(new Vector2(from.ReadSingle(), from.ReadSingle()), from.ReadSingle());
        return anchors;
    }

    static void Write(BinaryWriter to, SKRectI rect)
    {
        to.Write(rect.Left);
        to.Write(rect.Top);
        to.Write(rect.Right);
        to.Write(rect.Bottom);
    }

    static SKRectI ReadRect(BinaryReader from) => new(from.ReadInt32(), from.ReadInt32(), from.ReadInt32(), from.ReadInt32());
}
