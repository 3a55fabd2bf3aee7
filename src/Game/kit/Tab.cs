/*
 * Draws a toggle as a jelly body with a centred label, both of which take their colours from the
 * state at each Draw, so nothing has to be refreshed when it changes. Pose and Draw share one
 * JellyBody.
 */
using SkiaSharp;

namespace SlimeFarm;

/// <summary>One page of a <see cref="TabBar"/>, or one choice of several: leaf jelly when chosen, flat otherwise.</summary>
public class Tab : Toggle
{
    readonly JellyBody _body = new();
    readonly Text _label;

    public Tab(string label)
    {
        Height = 56;
        _label = Add(new Text(label) { Style = Theme.Button, Anchors = Anchors.Center, Position = new Vector2(0, 1) });
    }

    public string Label
    {
        get => _label.Value;
        set => _label.Value = value;
    }

    protected override float Bleed => 34;

    /// <summary>
    /// Leaves 28 on either side of the centred label.
    /// </summary>
    protected override Vector2 MeasureContent(float maxWidth) => _label.Measure() + new Vector2(56, 0);

    protected override void Pose(SKCanvas canvas) => _body.Feedback.Pose(canvas, this, Size);

    protected override void Draw(SKCanvas canvas)
    {
        _label.Color = IsOn ? Theme.LeafText : IsHovered ? Theme.Ink : Theme.SoftInk;
        _body.Draw(canvas, this, IsOn ? JellyColor.Leaf : JellyColor.Idle, Size, Math.Min(Size.Y / 2, 26));
    }
}
