using SkiaSharp;

namespace SlimeFarm;

/// <summary>
/// The keyboard's place on the farm: one stop among the buttons, a ring around one thing. Left and right lead along the yard, up and down
/// from building to building, Enter is a click and the space bar a long press. The pointer goes through it.
/// </summary>
public sealed class FarmFocus : Pressable, IUpdate, IClosesWithEscape
{
    public const string ControlName = "Farm";

    const float Room = 8;

    readonly GameStageContext _ctx;
    readonly Text _name = new() { Style = Theme.Button, Color = Theme.White, Rich = false };
    readonly Text _keys = new() { Style = Theme.Caption, Color = Theme.InkGlassText };
    readonly InkGlass _label;

    /// <summary>Where the thing was seen last: when it is gone, its neighbour is next.</summary>
    Vector2 _place;

    /// <summary>The thing that was pressed last, when that was, and when Enter or the space bar came last.</summary>
    (StageObjectBase? On, double Hit, double At) _lastPress;

    public FarmFocus(GameStageContext ctx)
    {
        _ctx = ctx;
        (Name, Solid, Pivot) = (ControlName, false, Vector2.Zero);
        _label = Add(new InkGlass
        {
            Anchors = Anchors.Top, Pivot = new Vector2(0.5f, 1), Spacing = 16, Visible = false,
            Children = { _name, _keys },
        });
    }

    /// <summary>What the ring stands around.</summary>
    public StageObjectBase? Thing { get; private set; }

    public int EscapeRank => -1;

    protected override bool IsButton => true;

    protected override bool RepeatsKeys => true;

    /// <summary>The farm is as wide as the screen, wherever its ring is; but a slime's card is read to its end.</summary>
    protected override bool IsWide => Ui.Focused?.FindParent<DialogFrame>() == null;

    ManagerCursor Cursor => _ctx.Managers.Cursor;

    GameStageMouseEventDispatcher Dispatcher => _ctx.Presenter.Get<GameStageMouseEventDispatcher>()!;

    /// <summary>From left to right.</summary>
    List<StageObjectBase> Things =>
    [
        .. _ctx.Data.Actors.GetAll().Concat<StageObjectBase>(_ctx.Data.Props.GetAll())
            .Where(CanChoose)
            .OrderBy(static thing => (thing.GetLocalPosition().X, thing.InstanceID)),
    ];

    public void Choose(StageObjectBase? thing)
    {
        Thing = thing;
        if (thing == null)
            return;
        _name.Value = OfferOf(thing) is { Length: > 0 } offer ? offer
            : thing is StageActor_Slime ? thing.ObjectName : thing.Data.GetObjectName();
        _keys.Value = GameLocalization.Get("Panel", thing switch
        {
            StageActor_Slime => "Keys.Slime",
            StagePropDecoration => "Keys.Decoration",
            _ when OfferOf(thing) != "" => "Keys.Buy",
            StagePropBuilding { BuildingType: not EBuildingType.Fence } => "Keys.Building",
            _ => "Keys.Thing",
        });
        Surround(thing);
        if (ShowsFocus)
            Dispatcher.PointByKey(thing);
    }

    public bool TryClose()
    {
        var wasSeen = ShowsFocus;
        DropFocus();
        return wasSeen;
    }

    public void Update()
    {
        Enabled = Cursor.IsFarmFree || Cursor.CursorInteraction.Type == CursorInteraction.EInteraction.DecorationChange;
        _label.Visible = ShowsFocus && IsInReach && Thing != null;
        if (!Ui.UsesKeys && Thing != null)
            return;
        if (Thing is { IsValid: true }) // what was carried away is looked for where it is now
            _place = Thing.GetPlaceInYard();
        if (Thing != null && CanChoose(Thing))
            Surround(Thing);
        else if (Enabled)
            Choose(Things.MinBy(thing => (OfferOf(thing) != "", Vector2.Distance(thing.GetPlaceInYard(), _place))));
        if (_label.Visible)
            _label.PushInside(UIWorldHudView.CornerRoom);
    }

    protected override void OnFocused() => Choose(Thing != null && CanChoose(Thing) ? Thing : null);

    protected override void OnFocusLost()
    {
        if (_ctx.Presenter.IsAlive())
            Dispatcher.PointByKey(null);
    }

    protected override bool OnKey(Key key)
    {
        if (key is not (Key.LeftArrow or Key.RightArrow or Key.UpArrow or Key.DownArrow or Key.Return or Key.KeypadEnter or Key.Space)
            || Thing == null)
            return false;
        Focus();
        if (key is Key.LeftArrow or Key.RightArrow)
            Step(key == Key.LeftArrow ? -1 : 1, Things);
        else if (key is Key.UpArrow or Key.DownArrow)
            Step(key == Key.UpArrow ? -1 : 1, Things.FindAll(thing => thing is StagePropBuilding || thing == Thing));
        else if (Input.WentDown(key) && CanChoose(Thing) && !Cursor.IsGlobalClickBlocked && !IsMeantForLast())
            Press(Thing, isLong: key == Key.Space);
        return true;
    }

    protected override void Draw(SKCanvas canvas)
    {
        if (_label.Visible)
            FocusRing.Draw(canvas, Size, Theme.CardCorner);
    }

    static bool CanChoose(StageObjectBase thing) =>
        GameStageMouseEventDispatcher.CanTouch(thing) && thing.Viewer.Renderer.IsRunning
        && thing is not (StageActor_Flyer or StagePropBuilding { BuildingType: EBuildingType.PreviewForInstall });

    /// <summary>The land behind an end of the yard.</summary>
    static string OfferOf(StageObjectBase thing) => thing.Get<StagePropBuilding_Fence>()?.Offer ?? "";

    void Press(StageObjectBase thing, bool isLong)
    {
        if (isLong && thing is StageActor_Slime slime)
            _ctx.Logic.LiftByKeys(slime);
        else
            Dispatcher.PressByKey(thing, isLong);
    }

    /// <summary>
    /// Who gathers with Enter after Enter means none of them for the building that is next: it would open, or take gems for water.
    /// </summary>
    bool IsMeantForLast()
    {
        var (last, now) = (_lastPress, Clocks.Real.Now);
        var isForLast = Thing is StagePropBuilding && last.On != Thing
            && now < Math.Min(last.At + Input.DoubleClick, last.Hit + Input.Impatience);
        _lastPress = isForLast ? last with { At = now } : (Thing, now, now);
        return isForLast;
    }

    void Step(int by, List<StageObjectBase> things)
    {
        _lastPress = default;
        if (things.Count > 0)
            Choose(things[Math.Clamp(things.IndexOf(Thing!) + by, 0, things.Count - 1)]);
    }

    void Surround(StageObjectBase thing)
    {
        var picture = thing.Viewer.Renderer;
        var body = (picture.Sprite?.OpaqueBounds ?? default).Through(picture.Transform.World);
        var start = Parent!.FromScreen(thing.MainCamera.WorldToScreen(new Vector2(body.Min.X, body.Max.Y)));
        var end = Parent.FromScreen(thing.MainCamera.WorldToScreen(new Vector2(body.Max.X, body.Min.Y)));
        Position = start - new Vector2(Room);
        Size = end - start + new Vector2(2 * Room);
        _label.Position = new Vector2(0, Ui.World.Size.Y - Room - Position.Y); // on the soil, below the guide's finger
    }
}
