using SkiaSharp;

namespace SlimeFarm.ContentBuilder;

/// <summary>Draws the program's icon in all sizes in which Windows shows it.</summary>
static class IconBaker
{
    const int HeaderSize = 6, EntrySize = 16;

    static readonly int[] Sizes = [16, 20, 24, 32, 40, 48, 64, 96, 128, 256];

    public static void Bake(string source, string output)
    {
        var drawing = new Drawing(source);
        var pictures = Array.ConvertAll(Sizes, size => Draw(drawing, size));
        BakedFile.Write(output, file => Write(file, pictures));
    }

    static byte[] Draw(Drawing drawing, int size)
    {
        using var pixels = drawing.Render(size / 256f);
        using var png = pixels.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }

    static void Write(Stream file, byte[][] pictures)
    {
        using var to = new BinaryWriter(file);
        to.Write((short)0);
        to.Write((short)1);
        to.Write((short)pictures.Length);
        var start = HeaderSize + EntrySize * pictures.Length;
        foreach (var (size, picture) in Sizes.Zip(pictures))
        {
            to.Write((byte)size); // 256 is written as 0
            to.Write((byte)size);
            to.Write((short)0);
            to.Write((short)1);
            to.Write((short)32);
            to.Write(picture.Length);
            to.Write(start);
            start += picture.Length;
        }
        foreach (var picture in pictures)
            to.Write(picture);
    }
}
