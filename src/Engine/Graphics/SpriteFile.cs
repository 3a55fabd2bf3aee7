using System.Text;
using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// The file of all baked pictures: first what the game wants to know of each, then their pixels, each packed by itself. It stays open, so
/// that a game goes on with its pictures when a bake puts another file in this one's place.
/// </summary>
public sealed class SpriteFile : IDisposable
{
    const int Version = 3;

    readonly FileStream _file;
    readonly long _pixels;

    public SpriteFile(string path)
    {
        _file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.Read | FileShare.Delete);
        using var from = new BinaryReader(_file, Encoding.UTF8, leaveOpen: true);
        if (from.ReadInt32() != Version)
            throw new InvalidDataException("The pictures were baked by another version of the game; bake the content again.");
        var sprites = new Sprite[from.ReadInt32()];
        var start = 0L;
        for (var i = 0; i < sprites.Length; i++)
        {
            var packed = new PackedPixels(this, start, from.ReadInt32());
            start += packed.Length;
            sprites[i] = ReadSprite(from, packed);
        }
        _pixels = _file.Position;
        if (_file.Length < _pixels + start)
            throw new EndOfStreamException("Some of the pictures are missing.");
        Sprites = sprites;
    }

    public IReadOnlyList<Sprite> Sprites { get; }

    public static void Write(Stream stream, IReadOnlyCollection<(Sprite Sprite, byte[] Packed)> pictures)
    {
        using var to = new BinaryWriter(stream);
        to.Write(Version);
        to.Write(pictures.Count);
        foreach (var (sprite, packed) in pictures)
        {
            to.Write(packed.Length);
            Write(to, sprite);
        }
        foreach (var (_, packed) in pictures)
            to.Write(packed);
    }

    public void Dispose() => _file.Dispose();

    /// <summary>Lets somebody read from a place among the packed pixels on.</summary>
    internal T Read<T>(long start, Func<Stream, T> read)
    {
        lock (_file)
        {
            _file.Position = _pixels + start;
            return read(_file);
        }
    }

    static void Write(BinaryWriter to, Sprite sprite)
    {
        to.Write(sprite.Key);
        to.Write(sprite.Size.Width);
        to.Write(sprite.Size.Height);
        Write(to, sprite.Visible);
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

    static Sprite ReadSprite(BinaryReader from, PackedPixels packed) => new()
    {
        Key = from.ReadString(),
        Packed = packed,
        Size = new SKSizeI(from.ReadInt32(), from.ReadInt32()),
        Visible = ReadRect(from),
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
