using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>A side of a control on which its tip can stand, in the order of preference.</summary>
enum TipSide { Right, Left, Below, Above }

/// <summary>Places a tip beside its control, where it covers as little as possible of what the player reads and presses.</summary>
static class TipSides
{
    /// <summary>What else stands in the control's own list is covered rather than anything beyond it.</summary>
    const float InSameList = 0.3f;

    /// <summary>So far from where the player looks a tip is as bad as one that covers nothing but words.</summary>
    const float TooFar = 1000;

    const float LeastAlpha = 0.1f;

    /// <param name="subject">The control that the tip is about.</param>
    /// <param name="looksAt">Where the player looks.</param>
    /// <param name="size">Of the tip.</param>
    /// <param name="gap">Between the tip and everything else.</param>
    public static TipSide Choose(Control subject, Vector2 looksAt, Vector2 size, float gap)
    {
        var (best, least) = (TipSide.Right, float.PositiveInfinity);
        foreach (var side in Enum.GetValues<TipSide>())
        {
            var cost = Judge(subject, looksAt, Place(subject, looksAt.X, side, size, gap), gap);
            if (cost < least - 0.01f)
                (best, least) = (side, cost);
        }
        return best;
    }

    /// <summary>The tip's box, in window pixels like everything here.</summary>
    public static SKRect Place(Control subject, float x, TipSide side, Vector2 size, float gap)
    {
        var beside = subject.ScreenBounds;
        var middle = (beside.Width > size.X ? x : beside.MidX) - size.X / 2;
        var corner = side switch
        {
            TipSide.Right => new Vector2(beside.Right + gap, beside.Top),
            TipSide.Left => new Vector2(beside.Left - gap - size.X, beside.Top),
            TipSide.Below => new Vector2(middle, beside.Bottom + gap),
            _ => new Vector2(middle, beside.Top - gap - size.Y),
        };
        corner = Vector2.Max(Vector2.Min(corner, Screen.Size - size - new Vector2(gap)), new Vector2(gap));
        return SKRect.Create(corner.X, corner.Y, size.X, size.Y);
    }

    static float Judge(Control subject, Vector2 looksAt, SKRect box, float gap)
    {
        var kept = subject.ScreenBounds;
        kept.Inflate(gap / 2, gap / 2);
        var covered = 10 * Overlap(kept, box); // of all things it must not lie on the control itself
        var list = subject.FindParent<ScrollArea>();
        foreach (var canvas in Ui.Canvases)
            covered += Cover(canvas, subject, list, box, SKRect.Create(Screen.Size.X, Screen.Size.Y), 1);
        var nearest = Vector2.Clamp(looksAt, new Vector2(box.Left, box.Top), new Vector2(box.Right, box.Bottom));
        return covered / (box.Width * box.Height) + Vector2.Distance(looksAt, nearest) / (TooFar * Screen.Scale);
    }

    /// <summary>How much of the box lies on words and on what can be pressed.</summary>
    static float Cover(Control control, Control subject, Control? list, SKRect box, SKRect view, float alpha)
    {
        alpha *= control.Alpha;
        if (!control.Visible || alpha < LeastAlpha || control == subject || control is TipHost)
            return 0;
        var own = SKRect.Intersect(control.ScreenBounds, view);
        var covered = control is Text or Pressable { Solid: true } ? Overlap(own, box) : 0;
        if (control.Clips)
            view = own;
        for (var i = 0; control.HasChildren && i < control.Children.Count; i++)
            covered += Cover(control.Children[i], subject, list, box, view, alpha);
        return control == list ? covered * InSameList : covered;
    }

    static float Overlap(SKRect a, SKRect b)
    {
        var both = SKRect.Intersect(a, b);
        return both.Width * both.Height;
    }
}
