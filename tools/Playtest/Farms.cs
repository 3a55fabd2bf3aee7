namespace SlimeFarm.Playtest;

/// <summary>Goes from the title into a farm, as a player would.</summary>
public static class Farms
{
    const float Patience = 20;

    /// <summary>How large the interface is in every farm that is begun, in percent.</summary>
    public static int InterfaceSize { get; set; } = 100;

    static GameManagers Managers { get; } = new();

    /// <summary>The farm that is played.</summary>
    public static GameStage Current =>
        Managers.Stage.TryGetCurrent(out var stage) ? stage : throw new PlaytestException("no farm is played");

    /// <summary>Starts a new farm in the first free slot for a player who needs no lessons, and waits until it plays.</summary>
    public static void Begin(Player player)
    {
        player.WaitUntil(IsTitleShown);
        Load(player, FindFreeSlot());
        WelcomeNewSlimes(player);
    }

    /// <summary>Starts a new farm up to the first page of its opening; lessons follow.</summary>
    public static void BeginStory(Player player)
    {
        player.WaitUntil(IsTitleShown);
        Start(player, FindFreeSlot());
        if (!player.WaitUntil(IsStoryTold, Patience))
            throw new PlaytestException("the opening is not shown");
        ApplyInterfaceSize();
    }

    /// <summary>A new farm has just begun: its player knows everything.</summary>
    public static void SkipLessons()
    {
        if (!IsStoryTold())
            return;
        Current.Logic.TutorialSkip();
        Managers.UI.HideUI(EUIPanel.CutScene);
    }

    /// <summary>Puts the cards of newcomers away, which would catch the next click, and takes the gift of the day.</summary>
    public static void WelcomeNewSlimes()
    {
        (Ui.Find("Gift0") as Pressable)?.Click();
        if (!Managers.UI.TryGetView<UIPanelStageActorSlimeNewView>(EUIPanel.StageActorSlimeNew, out var card))
            return;
        card.HideImmediately();
    }

    /// <summary>The same once the cards have come, one after the other: they wait until the player's hand rests.</summary>
    public static void WelcomeNewSlimes(Player player)
    {
        for (var patience = 4; player.WaitUntil(static () => Managers.UI.IsShow(EUIPanel.StageActorSlimeNew), patience); patience = 1)
            WelcomeNewSlimes();
    }

    /// <summary>Starts the farm of a slot and waits until it plays; a new one begins without lessons.</summary>
    public static void Load(Player player, int slot)
    {
        Start(player, slot);
        player.WaitUntil(static () => IsPlaying() || IsStoryTold(), Patience);
        SkipLessons();
        if (!player.WaitUntil(IsPlaying, Patience))
            throw new PlaytestException($"the farm in slot {slot} does not begin to play");
        ApplyInterfaceSize();
    }

    /// <summary>Chooses a slot on the title and starts its farm; what happens then is not waited for.</summary>
    public static void Start(Player player, int slot)
    {
        if (!player.WaitUntil(IsTitleShown))
            throw new PlaytestException("the title is not shown");
        player.Wait(1);
        player.Click(Places.Find($"Slot{slot}"));
        player.Click(Places.Find("Start"));
    }

    /// <summary>Saves the farm and waits for the disk.</summary>
    public static void Save()
    {
        var saving = Current.Save(notiToUser: false);
        for (var frames = 0; !saving.IsCompleted && frames < 600; frames++)
            Services.Get<GameMain>().Step(Player.Frame);
        if (!saving.IsCompletedSuccessfully || !saving.Result)
            throw new PlaytestException("the farm was not saved: " + Current.GetSaveBlockedReason());
    }

    /// <summary>Saves the farm and goes back to the title.</summary>
    public static void Leave(Player player)
    {
        UIMessageBroker.Publish(new UIMsgGoToTitle());
        if (!player.WaitUntil(IsTitleShown))
            throw new PlaytestException("the farm cannot be left");
    }

    /// <summary>Goes to the title and into the same farm again.</summary>
    public static void ComeBack(Player player)
    {
        var slot = Managers.Stage.GetCurrentSaveSlot();
        Leave(player);
        Load(player, slot);
    }

    public static Vector2 ToScreen(Vector2 place) =>
        Managers.Camera.MainCamera.WorldToScreen(Current.View.GOObjectContainer.Transform.ToWorld(place));

    /// <summary>
    /// Where to click the building or decoration that stands at a place along the lane, however far back or forward that is.
    /// </summary>
    public static Vector2 ThingAt(float x) => ToScreen(Current.Data.Props.GetAll()
        .Where(static prop => prop is StagePropBuilding or StagePropDecoration)
        .MinBy(prop => prop.GetSideDistance(new Vector2(x, 0)))!.GetPlaceInYard().OffsetY(0.15f));

    public static void AddGems(int count) => Current.Data.Player.Context.Inventory.AddItem(EItemType.Gem, count);

    /// <summary>Lets a slime of any kind come, if there is room for it.</summary>
    public static void AddSlime()
    {
        var kinds = Current.Data.MasterData.ActorData.SlimeDataList.Where(static kind => kind.ShouldPersist).ToArray();
        if (Current.Logic.IsTakingNewActiveSlimeAvailable())
            Current.Logic.TrySpawnSlime(kinds.RandomElement()!, ERarity.Common, Vector2.Zero, Vector2.One, isIntroduced: false)
                .Forget("Adding a slime");
    }

    /// <summary>Takes a building out of the shop: the next click on the farm puts it down.</summary>
    public static void Choose(string kind) =>
        Send(KindOf(kind) == EBuildingType.FarmField ? new BM_FarmField_BuyPlot() : new BM_FacilityBuy(KindOf(kind)));

    public static void Buy(Player player, string kind, float x)
    {
        var type = KindOf(kind);
        var before = Current.Data.Props.GetBuildingCount(type);
        Choose(kind);
        PutDown(player, x);
        if (Current.Data.Props.GetBuildingCount(type) == before)
            throw new PlaytestException($"{kind} cannot be bought at {x}");
    }

    /// <summary>Buys it with gems that come for the purpose: a picture does not depend on the prices of the day.</summary>
    public static void Build(Player player, string kind, float x)
    {
        if (Current.Data.MasterData.PropData.TryGetBuildingData(KindOf(kind), 1, out var data))
            AddGems(data.GetPricePurhcaseByGem());
        Buy(player, kind, x);
    }

    /// <summary>Moves the first building of a kind, or brings it back from the store.</summary>
    public static void Move(Player player, string kind, float x)
    {
        var building = Find(kind);
        Send(new BM_FacilityMoveInstance(building));
        PutDown(player, x);
        if (!building.IsInstalled)
            throw new PlaytestException($"{kind} cannot be moved to {x}");
    }

    public static void Store(string kind) => Send(new BM_FacilityUninstallInstance(Find(kind)));

    public static void LevelUp(string kind) => Send(new BM_FacilityLevelUpInstance(Find(kind)));

    /// <summary>Plants a crop on every empty field.</summary>
    public static void Plant(string crop)
    {
        var data = Current.Data.MasterData.CropData.DataList.FirstOrDefault(data => data.name == crop);
        Current.Logic.FarmFieldPlantingProcess(null, data ?? throw new PlaytestException($"there is no crop '{crop}'"), msgIsBulk: true);
    }

    static void Send(IMethod command) => command.Invoke();

    /// <summary>Clicks a place along the lane with what hangs from the pointer.</summary>
    public static void PutDown(Player player, float x)
    {
        WelcomeNewSlimes();
        var place = ToScreen(new Vector2(x, 0));
        player.Point(place);
        player.Wait(0.5f);
        player.Click(place);
        player.Wait(1);
    }

    static EBuildingType KindOf(string name) =>
        Enum.TryParse<EBuildingType>(name, out var kind) ? kind : throw new PlaytestException($"there is no building '{name}'");

    public static StagePropBuilding Find(string kind) => Current.Data.Props.TryGetFirst(KindOf(kind), out var building)
        ? building
        : throw new PlaytestException($"no {kind} stands on the farm");

    static int FindFreeSlot() => Managers.Stage.GetSaveFileProperties().FindIndex(static slot => slot.FarmLevel == 0);

    /// <summary>The options offer 40 percent first, then steps of 20.</summary>
    static void ApplyInterfaceSize()
    {
        if (InterfaceSize != 100)
            Current.Logic.OnUISizeChanged((InterfaceSize - 40) / 20);
    }

    static bool IsStoryTold() => Managers.UI.IsShow(EUIPanel.CutScene);

    public static bool IsTitleShown() => Services.TryGet<ManagerUI>(out var ui) && ui.IsShow(EUIPanel.Title);

    public static bool IsPlaying() => Managers.Stage.TryGetCurrent(out var stage) && stage.CanSaveCurrentState();
}
