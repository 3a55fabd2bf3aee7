namespace SlimeFarm.Engine;

/// <summary>
/// Children side by side. Those that grow take the room that the others leave, so a text between two pictures wraps where it should.
/// </summary>
public class Row : Stack
{
    protected override Vector2 MeasureContent(float maxWidth)
    {
        var (fixedWidth, growth) = Widths();
        var size = new Vector2(fixedWidth, 0);
        foreach (var child in Children)
        {
            if (!child.Visible)
                continue;
            var wish = child.Measure(child.Grow > 0 ? Share(child, maxWidth - fixedWidth, growth) : float.PositiveInfinity);
            size = new Vector2(size.X + (child.Grow > 0 ? wish.X : 0), Math.Max(size.Y, wish.Y + Padding.Sum.Y));
        }
        return size;
    }

    protected override void Arrange(Vector2 size)
    {
        var inner = size.Y - Padding.Sum.Y;
        var (fixedWidth, growth) = Widths();
        var rest = size.X - fixedWidth;
        var x = Padding.Left + (growth > 0 ? 0 : Begin(Pack, rest, 0));
        foreach (var child in Children)
        {
            if (!child.Visible)
                continue;
            var share = Math.Max(0, Share(child, rest, growth));
            var wish = child.Measure(child.Grow > 0 ? share : float.PositiveInfinity);
            if (child.Grow > 0)
                wish.X = share;
            var align = child.OwnAlign ?? Align;
            if (align == Align.Stretch)
                wish.Y = inner;
            child.SetPlace(new Vector2(x, Padding.Top + Begin(align, inner, wish.Y)), wish);
            x += wish.X + Spacing;
        }
    }

    /// <summary>The width of everything that does not grow, and how much wants to grow.</summary>
    (float Fixed, float Growth) Widths()
    {
        var (width, growth) = (Padding.Sum.X - Spacing, 0f);
        foreach (var child in Children)
        {
            if (!child.Visible)
                continue;
            width += Spacing + (child.Grow > 0 ? 0 : child.Measure().X);
            growth += child.Grow;
        }
        return (Math.Max(width, Padding.Sum.X), growth);
    }
}
