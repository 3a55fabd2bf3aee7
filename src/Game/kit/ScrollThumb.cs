/*
 * Turns a ScrollArea's range and position into a bar, and presses on that bar back into a
 * position. Length and Top are worked out afresh from the area at each use; the only state kept
 * here is the grip, which a press sets before any move reads it.
 */
using SkiaSharp;

namespace SlimeFarm;

/// <summary>Shows where in its content a scroll area stands, and moves it. It is gone while everything fits.</summary>
public class ScrollThumb : Pressable
{
    const float Shortest = 60;

    static readonly SKPaint TrackPaint = new() { IsAntialias = true, ColorF = Theme.Track };
    static readonly SKPaint ThumbPaint = new() { IsAntialias = true, ColorF = Theme.CapEdge };
    static readonly SKPaint GlossPaint = Brush.Stroke(Theme.White.Fade(0.6f), 3);

    readonly ScrollArea _area;
    float _grip;

    public ScrollThumb(ScrollArea area)
    {
        _area = area;
        Width = 14;
        Focusable = false;
    }

    protected override bool HoldsPointer => true;

    /// <summary>
    /// The visible share of the content: a track and area of 400 with 600 more to scroll give 400 *
    /// 400 / 1000 = 160.
    /// </summary>
    float Length => Math.Max(Shortest, Size.Y * _area.Size.Y / Math.Max(1, _area.Size.Y + _area.Range.Y));

    /// <summary>
    /// Position 1 is the top of the content and 0 its end, hence the reversal.
    /// </summary>
    float Top => (1 - _area.VerticalPosition) * (Size.Y - Length);

    /// <summary>The thin bar is easy to miss, so its surroundings count too.</summary>
    protected override bool Contains(Vector2 point) =>
        _area.Range.Y > 0 && point.X > -8 && point.X < Size.X + 8 && point.Y >= 0 && point.Y < Size.Y;

    protected override void OnPress(Vector2 point)
    {
        // A press on the thumb keeps its point under the pointer; one on the bare track centres
        // the thumb there.
        _grip = point.Y >= Top && point.Y < Top + Length ? point.Y - Top : Length / 2;
        OnPressMove(point);
    }

    protected override void OnPressMove(Vector2 point) => _area.VerticalPosition = 1 - (point.Y - _grip) / Math.Max(1, Size.Y - Length);

    protected override void Draw(SKCanvas canvas)
    {
        if (_area.Range.Y <= 0)
            return;
        var (round, top) = (Size.X / 2, Top);
        canvas.DrawRoundRect(0, 0, Size.X, Size.Y, round, round, TrackPaint);
        canvas.DrawRoundRect(0, top, Size.X, Length, round, round, ThumbPaint);
        canvas.DrawLine(5, top + 9, 5, top + 32, GlossPaint);
    }
}
