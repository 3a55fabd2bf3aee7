using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>A picture in other colours, made once and kept until picture or colours change.</summary>
sealed class ColoredCopy
{
    SKImage? _original;
    SKImage? _copy;
    Matrix4x4 _change = Matrix4x4.Identity;

    /// <summary>See <see cref="ColorChange"/>.</summary>
    public Matrix4x4 Change
    {
        get => _change;
        set
        {
            if (_change == value)
                return;
            _change = value;
            _original = null;
        }
    }

    public SKImage Of(SKImage image)
    {
        if (_change.IsIdentity)
            return image;
        if (_original == image)
            return _copy!;
        _copy?.Dispose();
        _original = image;
        return _copy = PixelMath.Recolor(image, _change);
    }
}
