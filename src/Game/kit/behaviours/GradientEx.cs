using SkiaSharp;

namespace SlimeFarm;

/// <summary>
/// Multiplies whatever a control draws with a colour that runs from its top to its bottom, or from its left to its right.
/// </summary>
public sealed class GradientEx : ControlBehaviour
{
    static readonly SKPaint Multiply = new() { BlendMode = SKBlendMode.Modulate };

    readonly SKPoint[] _corners = new SKPoint[4];
    readonly SKColor[] _colors = new SKColor[4];

    public bool Horizontal { get; init; }

    public Color ColorFrom { get; init; } = Color.White;

    public Color ColorTo { get; init; } = Color.Black;

    /// <summary>The share of <see cref="ColorFrom"/>, from the far edge (0) to its own (1).</summary>
    public Curve Curve { get; init; } = new() { [0] = 0, [1] = 1 };

    /// <summary>Multiplies the colour of each point with the gradient, which spans them all.</summary>
    public void ModifyMesh(ReadOnlySpan<SKPoint> points, Span<SKColor> colors)
    {
        var (min, max) = (float.PositiveInfinity, float.NegativeInfinity);
        foreach (var point in points)
            (min, max) = (Math.Min(min, Along(point)), Math.Max(max, Along(point)));
        for (var i = 0; i < points.Length; i++)
        {
            var share = Math.Clamp(Curve.Evaluate(max > min ? (Along(points[i]) - min) / (max - min) : 0), 0, 1);
            var own = (SKColorF)colors[i];
            colors[i] = Color.Lerp(ColorTo, ColorFrom, share) * new Color(own.Red, own.Green, own.Blue, own.Alpha);
        }
    }

    protected override void BeforeDraw(SKCanvas canvas) => canvas.SaveLayer(SKRect.Create(Control.Size.X, Control.Size.Y), null);

    protected override void AfterDraw(SKCanvas canvas)
    {
        var size = Control.Size;
        (_corners[1], _corners[2], _corners[3]) = (new(size.X, 0), new(0, size.Y), new(size.X, size.Y));
        Array.Fill(_colors, SKColors.White);
        ModifyMesh(_corners, _colors);
        using var mesh = SKVertices.CreateCopy(SKVertexMode.TriangleStrip, _corners, _colors);
        canvas.DrawVertices(mesh, SKBlendMode.Dst, Multiply);
        canvas.Restore();
    }

    float Along(SKPoint point) => Horizontal ? -point.X : -point.Y;
}
