namespace SlimeFarm;

/// <summary>A small window to type a name into.</summary>
public abstract class NameChangerView : UIViewBase
{
    /// <param name="dimCancels">A click beside the window drops the name.</param>
    protected NameChangerView(bool dimCancels)
    {
        Children.Insert(0, new UIComponentDimForMobilePanel { Clicked = dimCancels ? HideNormal : null });
        Body.Add(new DialogFrame
        {
            Anchors = Anchors.Center, Width = 640, Closed = HideNormal,
            Children =
            {
                new Column
                {
                    Anchors = Anchors.Fill, Padding = new Edges(44, 40), Spacing = 24, Align = Align.Stretch,
                    Children =
                    {
                        new PanelText("Names.NewName", Theme.Name),
                        InputField,
                        new Row { OwnAlign = Align.End, Spacing = Theme.ButtonGap, Children = { Button_Cancel, Button_Confirm } },
                    },
                },
            },
        });
    }

    public InputField InputField { get; } = new() { Name = "SlotName" };

    public JellyButton Button_Confirm { get; } = new() { Name = "Ok", Color = JellyColor.Leaf, MinWidth = 150 };

    public JellyButton Button_Cancel { get; } = new() { Name = "Cancel", MinWidth = 150 };

    protected override void OnRefresh()
    {
        Button_Confirm.Label = GameLocalization.GetDefault("ok");
        Button_Cancel.Label = GameLocalization.GetDefault("cancel");
    }
}
