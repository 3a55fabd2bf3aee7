using SkiaSharp;

namespace SlimeFarm;

/// <summary>Shows how much of something is there, from 0 to 1.</summary>
public class Bar : Control
{
    Glide _value = new(0);

    public Bar() => Height = 18;

    /// <summary>Setting it moves the bar there; <see cref="Jump"/> does not take time.</summary>
    public float Value
    {
        get => _value.Goal;
        set => _value.To(value, 0.14f);
    }

    public void Jump(float value) => _value.Jump(value);

    protected override void Draw(SKCanvas canvas) => BarPainter.Draw(canvas, new SKRect(0, 0, Size.X, Size.Y), _value.Value);
}
