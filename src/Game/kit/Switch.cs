/*
 * Draws a toggle as a cached track with a live jelly knob on top. Each Draw aims the glide at the
 * present state, so no change handler is needed to start the slide. The track switches colour at
 * once, while the knob's offset runs from 0 to 76 - 42 = 34.
 */
using SkiaSharp;

namespace SlimeFarm;

/// <summary>Turns something on or off at once; the knob slides over.</summary>
public class Switch : Toggle
{
    const float Knob = 42;

    readonly JellyBody _knob = new();
    Glide _way = new(0);

    public Switch() => Size = new Vector2(76, Knob);

    protected override float Bleed => 34;

    protected override void Draw(SKCanvas canvas)
    {
        _way.To(IsOn ? 1 : 0, 0.14f);
        CachedDrawing.Draw(canvas, new Track(IsOn, IsEnabled), new SKRect(0, 0, Size.X, Size.Y), Paint);
        canvas.Save();
        canvas.Translate(_way.Value * (Size.X - Knob), 0);
        _knob.Feedback.Pose(canvas, this, new Vector2(Knob));
        _knob.Draw(canvas, this, JellyColor.Milk, new Vector2(Knob), Knob / 2);
        canvas.Restore();
    }

    static void Paint(SKCanvas canvas, Track track)
    {
        var box = new SKRect(0, 0, 76, Knob);
        // Green needs both flags: a disabled switch that is on looks grey, with its knob still at
        // the right.
        Brush.Box(canvas, box, Knob / 2, Brush.Fill(track is { IsOn: true, IsEnabled: true } ? Theme.LeafOutline : Theme.TrackEdge));
        var inside = Brush.Inset(box, 3);
        Brush.Box(canvas, inside, inside.Height / 2, Brush.Fill(track is { IsOn: true, IsEnabled: true } ? Theme.Leaf : Theme.Track));
    }

    readonly record struct Track(bool IsOn, bool IsEnabled);
}
