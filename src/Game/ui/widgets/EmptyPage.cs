namespace SlimeFarm;

/// <summary>
/// What stands in the middle of a page that has nothing to show yet: a picture, a kind word, and perhaps a way on. Like the cards that
/// are to come, it leaves room for a thumb.
/// </summary>
public sealed class EmptyPage : Column
{
    /// <param name="picture">Key of the picture.</param>
    /// <param name="key">Of the words, in the table "Panel".</param>
    /// <param name="width">Of its lines.</param>
    public EmptyPage(string picture, string key, float width = 700)
    {
        (Anchors, Align, Spacing, Padding) = (Anchors.Top, Align.Center, 24, new Edges(0, 120, 0, 0));
        Position = new Vector2(-ScrollPane.ThumbRoom / 2, 0);
        Add(new Image(picture) { Size = new Vector2(128) });
        Add(new PanelText(key, Theme.Notice, Theme.SoftInk) { MaxWidth = width, Align = Align.Center });
    }
}
