/*
 * Draws a toggle's box at the left of its label, in one of two forms. When on, the box is a leaf
 * jelly body, marked by the check image if square or by a painted dot if round. When off, it is a
 * flat cached drawing that brings its own focus ring.
 */
using SkiaSharp;

namespace SlimeFarm;

/// <summary>A box to tick, or a round one for a choice among several, with its words beside it.</summary>
public class TickBox : Toggle
{
    const float Box = 38;

    readonly JellyBody _body = new();
    readonly Image _mark;
    readonly Text _label;

    public TickBox(string label = "")
    {
        // Position 5 centres the mark: (38 - 28) / 2.
        _mark = Add(new Image("UI/glyph-check") { Size = new Vector2(28), Position = new Vector2(5), Silhouette = Theme.LeafText });
        _label = Add(new Text(label)
        {
            Style = Theme.Body, Color = Theme.Ink, Anchors = Anchors.Left, Position = new Vector2(Box + 12, 0),
        });
        MinHeight = Box;
    }

    public bool IsRound { get; init; }

    public string Label
    {
        get => _label.Value;
        set => _label.Value = value;
    }

    protected override float Bleed => 34;

    /// <summary>
    /// An empty label drops the gap too, leaving 38; words 100 wide give 38 + 12 + 100 = 150.
    /// </summary>
    protected override Vector2 MeasureContent(float maxWidth) =>
        new(_label.Value == "" ? Box : Box + 12 + _label.Measure().X, Math.Max(Box, _label.Measure().Y));

    protected override void Draw(SKCanvas canvas)
    {
        _mark.Visible = IsOn && !IsRound;
        var corner = IsRound ? Box / 2 : 12;
        // The flat drawing gets 8 extra on each side, since the ring lies around the box.
        if (IsOn)
            _body.Draw(canvas, this, JellyColor.Leaf, new Vector2(Box), corner);
        else
            CachedDrawing.Draw(canvas, new Shape(corner, ShowsFocus), new SKRect(-8, -8, Box + 8, Box + 8), Paint);
        if (IsOn && IsRound)
            CachedDrawing.Draw(canvas, new Dot(7), new SKRect(0, 0, Box, Box), Paint);
    }

    static void Paint(SKCanvas canvas, Shape shape)
    {
        var box = new SKRect(0, 0, Box, Box);
        if (shape.HasFocus)
            Brush.Ring(canvas, box, shape.Corner);
        Brush.Box(canvas, box, shape.Corner, Brush.Fill(Theme.TrackEdge));
        // The corner shrinks with the inset to keep the border even: 19 becomes 16 when round.
        Brush.Box(canvas, Brush.Inset(box, 3), shape.Corner - 3, Brush.Fill(Theme.White));
    }

    static void Paint(SKCanvas canvas, Dot dot)
    {
        using var paint = Brush.Fill(Theme.LeafText);
        canvas.DrawCircle(Box / 2, Box / 2, dot.Radius, paint);
    }

    readonly record struct Shape(float Corner, bool HasFocus);

    readonly record struct Dot(float Radius);
}
