namespace SlimeFarm;

/// <summary>Asks by what and in which direction slimes are sorted. It shows the setting and tells the choice, but stores nothing.</summary>
public sealed class UICommonPopupSorting : UIComponentBase, IClosesWithEscape
{
    static readonly ESlimeSortingType[] Types = [ESlimeSortingType.Rarity, ESlimeSortingType.Type, ESlimeSortingType.StoredGemAmount];
    static readonly ESlimeSortingOrder[] Orders = [ESlimeSortingOrder.Ascending, ESlimeSortingOrder.Descending];

    readonly PageTabs _criteria = new("SlimeList.Rarity", "SlimeList.Kind", "SlimeList.Gems") { Position = Vector2.Zero };
    readonly PageTabs _direction = new("SlimeList.Rising", "SlimeList.Falling") { Position = Vector2.Zero };
    readonly JellyButton _buttonCancel = new() { Name = "Cancel", MinWidth = 150 };
    readonly JellyButton _buttonConfirm = new() { Name = "Ok", Color = JellyColor.Leaf, MinWidth = 150 };
    GameData<SlimeSortSetting>? _setting;

    public UICommonPopupSorting()
    {
        (Anchors, Visible) = (Anchors.Fill, false);
        Add(new UIComponentDimForMobilePanel { Clicked = Cancel });
        Add(DialogFrame.Around(560, new PanelText("SlimeList.Sort", Theme.PanelTitle), _criteria, _direction, new Row
        {
            OwnAlign = Align.End, Spacing = Theme.ButtonGap, Padding = new Edges(0, 12, 0, 0), Children = { _buttonCancel, _buttonConfirm },
        }));
        (_buttonCancel.Clicked, _buttonConfirm.Clicked) = (Cancel, Confirm);
    }

    public event Action<ESlimeSortingType, ESlimeSortingOrder>? OnEventSortingUpdated;

    SlimeSortSetting Current => _setting?.Value ?? default;

    /// <summary>The setting is read whenever the popup opens.</summary>
    public void Setup(GameData<SlimeSortSetting> setting) => _setting = setting;

    public bool TryClose()
    {
        Cancel();
        return true;
    }

    public override void Refresh() =>
        (_buttonCancel.Label, _buttonConfirm.Label) = (GameLocalization.GetDefault("cancel"), GameLocalization.GetDefault("ok"));

    protected override void OnShown()
    {
        base.OnShown();
        ShowCurrent();
        _buttonConfirm.TakeFocus();
    }

    protected override void OnHidden() => Visible = false;

    void ShowCurrent()
    {
        for (var i = 0; i < Types.Length; i++)
            _criteria.Tabs[i].SetSilently(Types[i] == Current.Type);
        for (var i = 0; i < Orders.Length; i++)
            _direction.Tabs[i].SetSilently(Orders[i] == Current.Order);
    }

    void Cancel() => Visible = false;

    void Confirm()
    {
        Visible = false;
        OnEventSortingUpdated?.Invoke(
            _criteria.Selected < 0 ? Current.Type : Types[_criteria.Selected],
            _direction.Selected < 0 ? Current.Order : Orders[_direction.Selected]);
    }
}
