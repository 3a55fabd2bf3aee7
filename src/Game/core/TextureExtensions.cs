using SkiaSharp;

namespace SlimeFarm;

/// <summary>Measures the pictures that players bring and makes them fit. A border is left, bottom, right, top.</summary>
public static class TextureExtensions
{
    /// <summary>Up to this alpha a pixel belongs to the hole of a frame.</summary>
    const byte Clear = 16;

    const int WidestPlainBorder = 16;

    /// <summary>The power of two that is nearest to the width; of two that are as near, the lower one.</summary>
    public static int ToNearestPowerOfTwoInRange(this Texture texture, int min, int max)
    {
        var width = Math.Max(1, texture.Width);
        var lower = PowerBelow(width) < min ? PowerAbove(min) : PowerBelow(width);
        var upper = PowerAbove(width) > max ? PowerBelow(max) : PowerAbove(width);
        return Math.Clamp(Nearer(width, lower, upper), min, max);

        static int PowerBelow(int value) => 1 << BitOperations.Log2((uint)value);

        static int PowerAbove(int value) => (int)BitOperations.RoundUpToPowerOf2((uint)value);
    }

    /// <summary>The multiple that is nearest to the height; of two that are as near, the lower one.</summary>
    public static int ClampToMultiple(this Texture texture, int multiple, int min, int max)
    {
        var step = Math.Max(1, multiple);
        var lower = texture.Height / step * step;
        return Math.Clamp(Nearer(texture.Height, lower, lower + step), min, max);
    }

    /// <summary>Each new pixel is the old one under its middle, so that pixel art stays crisp.</summary>
    public static Texture ResizeTexture(this Texture texture, int width, int height) => texture.Map(
        width, height, (x, y) => texture[(2 * x + 1) * texture.Width / (2 * width), (2 * y + 1) * texture.Height / (2 * height)]);

    /// <summary>The picture itself when it is small enough, else a smaller one of its shape.</summary>
    public static Texture ShrinkTo(this Texture texture, int side)
    {
        var longest = Math.Max(texture.Width, texture.Height);
        return longest <= side
            ? texture
            : texture.ResizeTexture(Math.Max(1, texture.Width * side / longest), Math.Max(1, texture.Height * side / longest));
    }

    /// <summary>The picture itself when it is small enough, else its lower left corner.</summary>
    public static Texture CropTo(this Texture texture, int side) => texture.Width <= side && texture.Height <= side
        ? texture
        : texture.Map(Math.Min(texture.Width, side), Math.Min(texture.Height, side), (x, y) => texture[x, y]);

    public static Texture FlattenAlpha(this Texture texture, SKColor background) =>
        texture.Map(texture.Width, texture.Height, (x, y) => texture[x, y].Over(background.WithAlpha(255)));

    /// <summary>Lays a pixel on another one, whose colour counts in full however faint it is.</summary>
    public static SKColor Over(this SKColor top, SKColor below)
    {
        var cover = top.Alpha / 255f;
        return new SKColor(Mix(top.Red, below.Red), Mix(top.Green, below.Green), Mix(top.Blue, below.Blue), Mix(255, below.Alpha));

        byte Mix(byte a, byte b) => ToByte(cover * a + (1 - cover) * b);
    }

    /// <summary>Lays a pixel on another one, whose colour counts as much as it can be seen.</summary>
    public static SKColor OverStraight(this SKColor top, SKColor below)
    {
        if (top.Alpha == 0)
            return below;
        var cover = top.Alpha / 255f;
        var rest = (1 - cover) * (below.Alpha / 255f);
        return new SKColor(Mix(top.Red, below.Red), Mix(top.Green, below.Green), Mix(top.Blue, below.Blue), ToByte((cover + rest) * 255));

        byte Mix(byte a, byte b) => ToByte((a * cover + b * rest) / (cover + rest));
    }

    /// <summary>How wide a frame's sides are: from the hole in its middle outwards to the first pixel that can be seen.</summary>
    public static Vector4 CalculateDynamicBorderFromCenter(this Texture texture)
    {
        var (x, y) = (texture.Width / 2, texture.Height / 2);
        var plain = Math.Min(x - 1, WidestPlainBorder);
        if (texture[x, y].Alpha > Clear)
            return new Vector4(plain);
        return new Vector4(Side(-1, 0), Side(0, -1), Side(1, 0), Side(0, 1));

        int Side(int dx, int dy)
        {
            var (middle, length) = dx != 0 ? (x, texture.Width) : (y, texture.Height);
            var at = middle;
            while (at >= 0 && at < length && (dx != 0 ? texture[at, y] : texture[x, at]).Alpha <= Clear)
                at += dx + dy;
            var side = at < 0 || at == length ? plain : dx + dy < 0 ? at + 1 : length - at;
            return Math.Clamp(side, 1, Math.Max(1, middle - 1));
        }
    }

    /// <summary>A sprite over the whole picture as it is now, held in its middle.</summary>
    public static Sprite ToSprite(this Texture texture, Vector4 border = default) =>
        new LoosePicture(texture).ToSprite(new Vector2(0.5f), border: border.ToSlices());

    /// <summary>A border as sprites have it.</summary>
    public static SKRectI ToSlices(this Vector4 border) => new((int)border.X, (int)border.W, (int)border.Z, (int)border.Y);

    static Texture Map(this Texture source, int width, int height, Func<int, int, SKColor> pixelAt)
    {
        var made = new Texture(width, height) { Name = source.Name };
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
                made[x, y] = pixelAt(x, y);
        }
        return made;
    }

    static int Nearer(int value, int lower, int upper) => Math.Abs(upper - value) < Math.Abs(value - lower) ? upper : lower;

    static byte ToByte(float value) => (byte)Math.Clamp(MathF.Round(value), 0, 255);
}
