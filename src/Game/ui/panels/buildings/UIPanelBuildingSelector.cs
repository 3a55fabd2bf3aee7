namespace SlimeFarm;

/// <summary>Several buildings of one kind, one at a time between two arrows.</summary>
public sealed class UIPanelBuildingSelectorView : UIViewBase
{
    readonly Well _icon = new(room: 16) { Size = new Vector2(280, 200) };
    readonly Text _textBuildingName = new() { Style = Theme.Name, Color = Theme.Ink };
    readonly Text _textBuildingDesc = new() { Style = Theme.Body, Color = Theme.SoftInk };
    readonly UIComAnimation _entrance = new() { InitialDelay = 0, Duration = 0.3f, Ease = Ease.OutCubic, IgnoreTimescale = true };

    public UIPanelBuildingSelectorView()
    {
        var building =
            new Column { Spacing = 8, Align = Align.Center, Grow = 1, Children = { _icon, _textBuildingName, _textBuildingDesc } };
        building.With(_entrance);
        AddDim();
        Body.Add(new MilkPanel(icon: "UI/store")
        {
            TitleKey = "Choose.WhichOne", Anchors = Anchors.Center, Width = 730, Closed = HideNormal,
            Children =
            {
                new Column
                {
                    Anchors = Anchors.Fill, Margin = new Edges(Theme.PanelPadding, 136, Theme.PanelPadding, 36),
                    Spacing = 24, Align = Align.Stretch,
                    Children =
                    {
                        new Row { Align = Align.Center, Children = { Button_NaviLeft, building, Button_NaviRight } },
                        NaviToggleButtons,
                        new Row { OwnAlign = Align.End, Spacing = Theme.ButtonGap, Children = { Button_Cancel, Button_OK } },
                    },
                },
            },
        });
    }

    public IconButton Button_NaviLeft { get; } = new("UI/glyph-arrow", 64) { Name = "Previous", IconTurn = 180 };

    public IconButton Button_NaviRight { get; } = new("UI/glyph-arrow", 64) { Name = "Next" };

    public TabBar NaviToggleButtons { get; } = new() { OwnAlign = Align.Center };

    public JellyButton Button_OK { get; } = new() { Name = "Ok", Color = JellyColor.Leaf, MinWidth = 200, Height = 64 };

    public JellyButton Button_Cancel { get; } = new() { Name = "Cancel", MinWidth = 170, Height = 64 };

    public void Show(StagePropBuilding building, int index, int count)
    {
        var data = building.BuildingData;
        _icon.Picture.Sprite = data.icon;
        _textBuildingName.Value = $"{data.GetObjectName()} {NumberUtils.ToLevel(data.BuildingLevel)}";
        _textBuildingDesc.Value = building.IsInstalled ? "" : GameLocalization.GetProp_Building("BuildingUninstalled");
        NaviToggleButtons.ShowNumbers(count, index);
        (Button_NaviLeft.Enabled, Button_NaviRight.Enabled) = (index > 0, index < count - 1);
        Button_OK.Label = GameLocalization.Get("Panel", "FarmHouse.Place");
        Button_Cancel.Label = GameLocalization.Get("Panel", "Guide.Cancel");
    }

    public void FadeBuildingIn() => _entrance.Play();
}

/// <summary>Hands the building that the player confirms to whoever asked. It always begins at the first.</summary>
public sealed class UIPanelBuildingSelectorPresenter : UIPresenterBase<UIPanelBuildingSelectorView>
{
    StagePropBuilding[] _buildings = [];
    int _index;

    public UIPanelBuildingSelectorPresenter()
    {
        View.Button_NaviLeft.Clicked = () => TurnTo(_index - 1);
        View.Button_NaviRight.Clicked = () => TurnTo(_index + 1);
        View.NaviToggleButtons.Changed = TurnTo;
        View.Button_Cancel.Clicked = View.HideNormal;
        View.Button_OK.Clicked = () =>
        {
            View.Hide();
            if (_buildings[_index].IsValid)
                OnSelectItem?.Invoke(_buildings[_index]);
        };
    }

    /// <summary>Set by whoever asks, after showing the panel.</summary>
    public Action<StagePropBuilding>? OnSelectItem { get; set; }

    protected override void OnSetupCustomParameters()
    {
        if (Require<StagePropBuilding[]>(out var buildings))
            (_buildings, _index) = (buildings, 0);
    }

    protected override void OnShow() => View.Button_OK.TakeFocus();

    protected override void OnRefresh() => View.Show(_buildings[_index], _index, _buildings.Length);

    void TurnTo(int index)
    {
        _index = index;
        OnRefresh();
        View.FadeBuildingIn();
    }
}
