namespace SlimeFarm;

/// <summary>A small window to type a farm's name into.</summary>
public sealed class UIPanelSaveSlotNameChangerView : UIViewBase
{
    public UIPanelSaveSlotNameChangerView()
    {
        Children.Insert(0, new UIComponentDimForMobilePanel());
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

/// <summary>Takes a name of 2 to 16 letters and hands it to whoever asked.</summary>
public sealed class UIPanelSaveSlotNameChangerPresenter : UIPresenterBase<UIPanelSaveSlotNameChangerView>
{
    const int Shortest = 2, Longest = 16;

    Action<string>? _onComplete;

    public UIPanelSaveSlotNameChangerPresenter()
    {
        View.Button_Confirm.Clicked = Confirm;
        View.InputField.Submitted = _ => Confirm();
        View.Button_Cancel.Clicked = View.HideNormal;
    }

    protected override void OnSetupCustomParameters()
    {
        TryGetParameter(out _onComplete);
        if (TryGetParameter<string>(out var name))
            View.InputField.Value = name;
    }

    protected override void OnShow() => View.InputField.TakeFocus();

    void Confirm()
    {
        var name = View.InputField.Value;
        if (name.Length is < Shortest or > Longest)
        {
            Managers.UI.Interactions.ShowNotiBox(GameLocalization.GetDefault("SetNameLengthLimit"));
            return;
        }
        _onComplete?.Invoke(name);
        View.Hide();
    }
}
