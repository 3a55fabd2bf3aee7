namespace SlimeFarm;

/// <summary>The player's gems, over the roof of his farm house. A click on them is a click on the house.</summary>
public sealed class UIWorldFarmhouseGemCounter : Control, IUpdate
{
    public const string ControlName = "Gems";

    /// <summary>Between the count and a panel that it has made way for.</summary>
    const float Gap = 12;

    const float StepSeconds = 0.2f;

    readonly List<Control> _panels = [];
    readonly GameStageContext _ctx;
    readonly Pressable _counter;
    StagePropBuilding? _house;
    Glide _aside = new(0);

    public UIWorldFarmhouseGemCounter(GameStageContext ctx)
    {
        _ctx = ctx;
        Anchors = Anchors.Fill;
        _counter = Add(new Pressable
        {
            Name = ControlName, Focusable = false, Pivot = new Vector2(0.5f, 1), Offset = new Vector2(0, -8), Clicked = OnClick,
            Visible = false, Children = { new UIHelperItemTypeCount { Owner = ctx } },
        });
    }

    public void EnableItemDisplayHelper(bool show) => _counter.Visible = show;

    /// <summary>
    /// Whenever this panel would lie on the count, the count stands beside it: the player needs it to judge the panel's prices.
    /// </summary>
    public void MakeWayFor(Control panel)
    {
        if (!_panels.Contains(panel))
            _panels.Add(panel);
    }

    public void Update()
    {
        FollowHouse();
        _counter.Touchable = _ctx.Managers.Cursor.IsFarmTouchable;
        _aside.To(FindWayAside(), StepSeconds);
        _counter.Offset = _counter.Offset with { X = _aside.Value };
    }

    float FindWayAside()
    {
        var corner = _counter.Position - _counter.Pivot * _counter.Size;
        var home = new Bounds(corner - new Vector2(Gap), corner + _counter.Size + new Vector2(Gap, 0));
        foreach (var panel in _panels)
        {
            var taken = new Bounds(FromScreen(panel.ToScreen(Vector2.Zero)), FromScreen(panel.ToScreen(panel.Size)));
            if (panel.IsShown && taken.Touches(home))
                return home.Center.X < taken.Center.X ? taken.Min.X - home.Max.X : taken.Max.X - home.Min.X;
        }
        return 0;
    }

    /// <summary>A level-up puts another house in the old one's place.</summary>
    void FollowHouse()
    {
        if (_ctx.Presenter.GetFarmHouse() is not { } house || house == _house)
            return;
        _house = house;
        _counter.Follow(house.Transform, new Vector2(0, house.Viewer.BodyHeight));
    }

    void OnClick()
    {
        if (_house.IsAlive())
            WorldMessageBroker.Publish(new StagePropMouseUp(_house));
    }
}
