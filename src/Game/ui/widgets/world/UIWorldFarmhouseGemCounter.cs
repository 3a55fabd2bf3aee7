namespace SlimeFarm;

/// <summary>The player's gems, over the roof of his farm house. A click on them is a click on the house.</summary>
public sealed class UIWorldFarmhouseGemCounter : Control, IUpdate
{
    /// <summary>Between the count and a panel that it has made way for.</summary>
    const float Gap = 12;

    const float StepSeconds = 0.2f;

    readonly List<Control> _panels = [];
    readonly GameStageContext _ctx;
    StagePropBuilding? _house;
    Glide _aside = new(0);

    public UIWorldFarmhouseGemCounter(GameStageContext ctx)
    {
        _ctx = ctx;
        Anchors = Anchors.Fill;
        Counter = Add(new Pressable
        {
            Name = "Gems", Focusable = false, Pivot = new Vector2(0.5f, 1), Offset = new Vector2(0, -8), Clicked = OnClick,
            Visible = false, Children = { new UIHelperItemTypeCount { Owner = ctx } },
        });
    }

    public Pressable Counter { get; }

    public void EnableItemDisplayHelper(bool show) => Counter.Visible = show;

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
        Counter.Touchable = _ctx.Managers.Cursor.IsFarmTouchable;
        _aside.To(FindWayAside(), StepSeconds);
        Counter.Offset = Counter.Offset with { X = _aside.Value };
    }

    float FindWayAside()
    {
        var corner = Counter.Position - Counter.Pivot * Counter.Size;
        var home = new Bounds(corner - new Vector2(Gap), corner + Counter.Size + new Vector2(Gap, 0));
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
        Counter.Follow(house.Transform, new Vector2(0, house.Viewer.BodyHeight));
    }

    void OnClick()
    {
        if (_house.IsAlive())
            WorldMessageBroker.Publish(new StagePropMouseUp(_house));
    }
}
