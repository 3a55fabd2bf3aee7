namespace SlimeFarm;

/// <summary>Things of any size side by side, and on in a new line where the room ends.</summary>
public sealed class Flow : Stack
{
    protected override Vector2 MeasureContent(float maxWidth) => Lay(maxWidth, places: false);

    protected override void Arrange(Vector2 size) => Lay(size.X, places: true);

    Vector2 Lay(float width, bool places)
    {
        var (at, end) = (Padding.Start, Padding.Start);
        foreach (var child in Children)
        {
            if (!child.Visible)
                continue;
            var size = child.Measure();
            if (at.X > Padding.Left && at.X + size.X > width - Padding.Right)
                at = new Vector2(Padding.Left, end.Y + Spacing);
            if (places)
                child.SetPlace(at, size);
            end = Vector2.Max(end, at + size);
            at.X += size.X + Spacing;
        }
        return end + new Vector2(Padding.Right, Padding.Bottom);
    }
}
