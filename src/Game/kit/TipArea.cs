using SkiaSharp;

namespace SlimeFarm;

/// <summary>A part of a page that does nothing but has more to tell: to the pointer, and to the keyboard, whose ring it shows.</summary>
public class TipArea : Pressable
{
    const float Room = 4;

    protected override float Bleed => 3 * Room;

    protected override void Draw(SKCanvas canvas)
    {
        if (!ShowsFocus)
            return;
        canvas.Save();
        canvas.Translate(-Room, -Room);
        FocusRing.Draw(canvas, Size + new Vector2(2 * Room), Theme.TipCorner);
        canvas.Restore();
    }
}
