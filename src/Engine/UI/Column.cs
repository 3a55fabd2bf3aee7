namespace SlimeFarm.Engine;

/// <summary>Children one below the other.</summary>
public class Column : Stack
{
    protected override Vector2 MeasureContent(float maxWidth)
    {
        var size = new Vector2(0, -Spacing);
        foreach (var child in Children)
        {
            if (!child.Visible)
                continue;
            var wish = child.Measure(maxWidth - Padding.Sum.X);
            size = new Vector2(Math.Max(size.X, wish.X), size.Y + wish.Y + Spacing);
        }
        return new Vector2(size.X, Math.Max(0, size.Y)) + Padding.Sum;
    }

    protected override void Arrange(Vector2 size)
    {
        var inner = size - Padding.Sum;
        var rest = size.Y - MeasureContent(size.X).Y;
        var growth = 0f;
        foreach (var child in Children)
            growth += child.Visible ? child.Grow : 0;
        var y = Padding.Top + (growth > 0 ? 0 : Begin(Pack, rest, 0));
        foreach (var child in Children)
        {
            if (!child.Visible)
                continue;
            var wish = child.Measure(inner.X);
            var align = child.OwnAlign ?? Align;
            if (align == Align.Stretch)
                wish.X = inner.X;
            wish.Y = Math.Max(0, wish.Y + Share(child, rest, growth));
            child.SetPlace(new Vector2(Padding.Left + Begin(align, inner.X, wish.X), y), wish);
            y += wish.Y + Spacing;
        }
    }
}
