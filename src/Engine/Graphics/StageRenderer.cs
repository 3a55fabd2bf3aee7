using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>A component that draws something on the stage while it is switched on.</summary>
public abstract class StageRenderer : Sorted
{
    /// <summary>The box around it in the world; what lies outside the view is not drawn.</summary>
    public abstract Bounds Bounds { get; }

    protected override void OnEnabled() => DrawingOrder.Add(this);

    protected override void OnDisabled() => DrawingOrder.Remove(this);

    /// <summary>Draws itself; the canvas may be left with any matrix.</summary>
    protected internal abstract void Draw(in StageCanvas stage);
}

/// <summary>Where the stage is drawn: a canvas, the way from the world to its pixels, and whether that is just changing.</summary>
public readonly record struct StageCanvas(SKCanvas Canvas, Matrix3x2 WorldToPixels, bool IsZooming)
{
    /// <summary>From now on the canvas is drawn on in the units of <paramref name="toWorld"/>.</summary>
    public void Enter(in Matrix3x2 toWorld)
    {
        var m = toWorld * WorldToPixels;
        Canvas.SetMatrix(new SKMatrix(m.M11, m.M21, m.M31, m.M12, m.M22, m.M32, 0, 0, 1));
    }
}
