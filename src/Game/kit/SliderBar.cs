/*
 * Draws the bar at the slider's Part and lays the jelly knob over it. The knob travels the width
 * less its own: at 300 wide that is 262, so Part 0.5 puts its left edge at 131 and Part 1 ends
 * flush.
 */
using SkiaSharp;

namespace SlimeFarm;

/// <summary>A slider with a knob of jelly.</summary>
public class SliderBar : Slider
{
    const float Knob = 38;
    const float Track = 16;

    readonly JellyBody _knob = new();

    public SliderBar()
    {
        (Width, Height) = (300, Knob);
        KnobRadius = Knob / 2;
    }

    protected override float Bleed => 34;

    protected override void Draw(SKCanvas canvas)
    {
        var way = Size.X - Knob;
        var top = (Size.Y - Track) / 2;
        BarPainter.Draw(canvas, new SKRect(0, top, Size.X, top + Track), Part);
        canvas.Save();
        canvas.Translate(way * Part, (Size.Y - Knob) / 2);
        _knob.Feedback.Pose(canvas, this, new Vector2(Knob));
        _knob.Draw(canvas, this, JellyColor.Milk, new Vector2(Knob), Knob / 2);
        canvas.Restore();
    }
}
