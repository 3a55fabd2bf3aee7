namespace SlimeFarm;

/// <summary>The player's gems, over the roof of his farm house. A click on them is a click on the house.</summary>
public sealed class UIWorldFarmhouseGemCounter : Control, IUpdate
{
    public const string ControlName = "Gems";

    readonly GameStageContext _ctx;
    readonly Pressable _counter;
    StagePropBuilding? _house;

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

    /// <summary>A level-up puts another house in the old one's place.</summary>
    public void Update()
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
