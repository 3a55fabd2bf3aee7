using System.Globalization;
using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>A colour in decimals: 0 to 1, light may go beyond.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1);
    public static readonly Color Black = new(0, 0, 0);
    public static readonly Color Clear = new(0, 0, 0, 0);

    /// <summary>From "#RRGGBB" or "#RRGGBBAA".</summary>
    public static Color Hex(string text, float alpha = 1)
    {
        var digits = text.AsSpan().TrimStart('#');
        return new Color(Part(digits, 0), Part(digits, 2), Part(digits, 4), digits.Length > 6 ? Part(digits, 6) : alpha);
    }

    public Color Fade(float alpha) => this with { A = A * alpha };

    public static Color operator *(Color a, Color b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Color Lerp(Color a, Color b, float t) =>
        new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    public static implicit operator SKColor(Color c) => new(Byte(c.R), Byte(c.G), Byte(c.B), Byte(c.A));

    public static implicit operator SKColorF(Color c) => new(c.R, c.G, c.B, c.A);

    static byte Byte(float part) => (byte)(Math.Clamp(part, 0, 1) * 255 + 0.5f);

    static float Part(ReadOnlySpan<char> digits, int at) =>
        int.Parse(digits.Slice(at, 2), NumberStyles.HexNumber, CultureInfo.InvariantCulture) / 255f;
}
