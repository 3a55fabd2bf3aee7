namespace SlimeFarm;

/// <summary>Shows whether a restaurant cooks, waits for orders, or is closed for the night.</summary>
public sealed class StagePropBuilding_Restaurant : StagePropBuilding_WithRecord<Data_BuildingRestaurant>
{
    const string Cooking = "Restaurant", Waiting = "Restaurant_Waiting", Closed = "Restaurant_Closed";
    const int PotFrames = 4;
    const float CalmPot = 5, BusyPot = 10;
    const float SwingDegrees = 6, SwingSeconds = 1.2f;
    const float ServingSeconds = 0.45f, ServedSeconds = 1, FadeSeconds = 0.3f;

    static readonly Vector2 OverTheRoof = new(0, 0.8f);

    public required UIWorldFeelIcon FeelIcon { get; init; }

    /// <summary>Steams on the stove.</summary>
    public required SheetPlayer Pot { get; init; }

    /// <summary>What has just been cooked.</summary>
    public required SpriteRenderer Dish { get; init; }

    /// <summary>Hangs out while the kitchen has nothing to do.</summary>
    public required SceneObject Sign { get; init; }

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer)
    {
        var pot = new SceneObject("Pot", viewer.Renderer.Object);
        pot.Add<SpriteRenderer>();
        var sign = new SceneObject("Sign", viewer.Renderer.Object);
        sign.Transform.LocalPosition = Assets.Sprite("Building/" + Waiting)?.AnchorAt("sign") ?? Vector2.Zero;
        sign.Add(new SpriteRenderer { Sprite = Assets.Sprite("Building/Restaurant_Sign") });
        thing.Add(new StagePropBuilding_Restaurant
        {
            FeelIcon = UIWorldFeelIcon.Build(thing),
            Pot = pot.Add(new SheetPlayer { Frames = [.. Enumerable.Range(0, PotFrames).Select(GetPotFrame).OfType<Sprite>()] }),
            Sign = sign,
            Dish = new SceneObject("Picture", ScreenSized.Hang(thing, "Dish", height: 0, share: 0.4f)).Add<SpriteRenderer>(),
        });
    }

    /// <summary>A dish is done: it jumps out of the window and can be seen over the roof for a moment, in the place of the sign.</summary>
    public void ShowDish(Sprite? dish)
    {
        FeelIcon.HideAll();
        PlaySFX("Cooking/DishDone", 0.3f);
        var place = Dish.Object.Parent!.Transform;
        Tween.Kill(Dish);
        Tween.Kill(place);
        (Dish.Sprite, Dish.Alpha) = (dish, 1);
        place.LocalPosition = BuildingProp.Viewer.Renderer.Sprite?.AnchorAt("light-0") ?? Vector2.Zero;
        Dish.Transform.LocalScale = new Vector2(0.3f);
        Tween.Jump(place, OverTheRoof, height: 0.3f, ServingSeconds);
        Tween.Scale(Dish.Transform, 1.25f, ServingSeconds).Ease(Ease.OutBack);
        Dish.Fade(FadeSeconds, delay: ServingSeconds + ServedSeconds).OnComplete(PutAway);
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        OnWorld<DayNightPhaseChangedMessage>(_ => Show());
        Pot.Play();
        Sign.Transform.LocalRotation = -SwingDegrees;
        Tween.Spin(Sign.Transform, SwingDegrees, SwingSeconds).Ease(Ease.InOutSine).BackAndForth();
    }

    protected override void Bind(Data_BuildingRestaurant data)
    {
        data.OnCookingStateChanged += OnCookingStateChanged;
        Show();
    }

    protected override void Unbind(Data_BuildingRestaurant data) => data.OnCookingStateChanged -= OnCookingStateChanged;

    void PutAway()
    {
        Dish.Sprite = null;
        Show();
    }

    static Sprite? GetPotFrame(int frame) => Assets.Sprite($"Building/Restaurant_Pot_{frame}");

    void OnCookingStateChanged(bool isCooking) => Show();

    void Show()
    {
        if (InstanceData == null)
            return;
        var phase = Stage.Data.Player.Context.InGameTime.GetPhase();
        var isClosed = phase == EDayPhase.Night;
        var isCooking = !isClosed && InstanceData.IsCooking();
        BuildingProp.Viewer.SetSprite("Building", isClosed ? Closed : isCooking ? Cooking : Waiting);
        Sign.SetActive(!isClosed && !isCooking);
        Pot.Object.SetActive(isCooking);
        Pot.FramesPerSecond = phase == EDayPhase.Evening ? BusyPot : CalmPot;
        foreach (var smoke in BuildingProp.Viewer.FindAnchors("smoke"))
            smoke.Object.SetActive(isCooking);
        EnableLights(!isClosed);
        if (isCooking && Dish.Sprite == null)
            FeelIcon.ShowMelody(0);
        else
            FeelIcon.HideAll();
    }
}
