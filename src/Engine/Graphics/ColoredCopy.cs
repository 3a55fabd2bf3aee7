using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>A picture in other colours, made once for each size in which it is drawn, and kept until the colours change.</summary>
sealed class ColoredCopy
{
    /// <summary>A cloud of particles shows one picture in several sizes at a time.</summary>
    const int Most = 4;

    readonly List<(SKImage Original, SKImage Copy)> _copies = [];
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
            while (_copies.Count > 0)
                ForgetOldest();
        }
    }

    public SKImage Of(SKImage image)
    {
        if (_change.IsIdentity)
            return image;
        foreach (var (original, copy) in _copies)
        {
            if (original == image)
                return copy;
        }
        if (_copies.Count == Most)
            ForgetOldest();
        var made = PixelMath.Recolor(image, _change);
        _copies.Add((image, made));
        return made;
    }

    void ForgetOldest()
    {
        _copies[0].Copy.Dispose();
        _copies.RemoveAt(0);
    }
}
