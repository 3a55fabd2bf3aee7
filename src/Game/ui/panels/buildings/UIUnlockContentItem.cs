namespace SlimeFarm;

/// <summary>Something that a building's next level brings.</summary>
public sealed class UIUnlockContentItem : Column
{
    public UIUnlockContentItem(StagePropData content)
    {
        Align = Align.Center;
        Spacing = 4;
        ToolTipText = content.PropDescriptionLocalized;
        Children.Add(new Well { Size = new Vector2(96, 80), Picture = { Sprite = content.icon } });
        Children.Add(new Text(content.GetObjectName())
        {
            Style = Theme.Caption with { Line = 25 }, Color = Theme.SoftInk, Align = Align.Center, MaxWidth = 150,
        });
        Tip = ToolTipText == "" ? null : new UIToolTipTrigger(content.GetObjectName(), ToolTipText);
    }

    public string ToolTipText { get; }
}
