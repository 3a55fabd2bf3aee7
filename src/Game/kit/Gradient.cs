using SkiaSharp;

namespace SlimeFarm;

/// <summary>Three colours from top to bottom.</summary>
public sealed class Gradient(string top, string middle, string bottom)
{
    readonly Color _top = Color.Hex(top), _middle = Color.Hex(middle), _bottom = Color.Hex(bottom);

    /// <summary>From 0 at the top to 1 at the bottom.</summary>
    public Color At(float part) => part < 0.5f ? Color.Lerp(_top, _middle, 2 * part) : Color.Lerp(_middle, _bottom, 2 * part - 1);

    public SKPaint Over(SKRect box, bool turned = false) => new()
    {
        IsAntialias = true,
        IsDither = true,
        Shader = SKShader.CreateLinearGradient(
            new SKPoint(box.Left, box.Top), new SKPoint(box.Left, box.Bottom),
            [turned ? _bottom : _top, _middle, _bottom], SKShaderTileMode.Clamp),
    };
}
