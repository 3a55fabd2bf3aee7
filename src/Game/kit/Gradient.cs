using SkiaSharp;

namespace SlimeFarm;

/// <summary>Three colours from top to bottom.</summary>
public sealed class Gradient(string top, string middle, string bottom)
{
    readonly SKColor[] _colors = [Color.Hex(top), Color.Hex(middle), Color.Hex(bottom)];

    public SKColor Middle => _colors[1];

    public SKColor Bottom => _colors[2];

    public SKPaint Over(SKRect box, bool turned = false) => new()
    {
        IsAntialias = true,
        IsDither = true,
        Shader = SKShader.CreateLinearGradient(
            new SKPoint(box.Left, box.Top), new SKPoint(box.Left, box.Bottom),
            turned ? [_colors[2], _colors[1], _colors[2]] : _colors, SKShaderTileMode.Clamp),
    };
}
