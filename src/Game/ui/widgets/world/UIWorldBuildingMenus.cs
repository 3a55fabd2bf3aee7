using R3;

namespace SlimeFarm;

/// <summary>
/// What the buildings of a farm answer to the pointer: a click opens a building's page, its menu or the guide's mouth, a long press shows
/// what can be done with the building itself. A new kind of building gets its line in <see cref="Pages"/> or <see cref="_clicks"/>.
/// </summary>
public sealed class UIWorldBuildingMenus : GameStageBase
{
    static readonly Dictionary<EBuildingType, EUIPanel> Pages = new()
    {
        [EBuildingType.Windmill] = EUIPanel.BuildingWindmill,
        [EBuildingType.Restaurant] = EUIPanel.BuildingRestaurant,
        [EBuildingType.HappyHouse] = EUIPanel.BuildingDogHouse,
        [EBuildingType.RobotCleaner] = EUIPanel.BuildingRobotCleaner,
        [EBuildingType.SlimeBungalow] = EUIPanel.BuildingBungalow,
        [EBuildingType.Decorations] = EUIPanel.BuildingDecoration,
        [EBuildingType.Library] = EUIPanel.MobileMainSlimeCollection,
        [EBuildingType.GreenHouse] = EUIPanel.BuildingGreenHouse,
        [EBuildingType.SlimeLaboratory] = EUIPanel.BuildingSlimeLaboratory,
        [EBuildingType.Garden] = EUIPanel.BuildingGarden,
        [EBuildingType.CropsStand] = EUIPanel.BuildingCropsStand,
    };

    readonly Dictionary<EBuildingType, Action<StagePropBuilding>> _clicks;
    readonly Lazy<UIWorldBuildingController> _controller = new(static () => Ui.World.Add(new UIWorldBuildingController()));
    readonly Lazy<UIWorldBuildingMenu_FarmField> _fieldMenu = new(static () => Ui.World.Add(new UIWorldBuildingMenu_FarmField()));
    readonly Lazy<UIWorldTrapFoodSelector> _trapMenu = new(static () => Ui.World.Add(new UIWorldTrapFoodSelector()));

    StagePropBuilding? _underPointer;

    public UIWorldBuildingMenus(GameStage stage) : base(stage)
    {
        _clicks = new()
        {
            [EBuildingType.FarmHouse] = _ => UI.ShowFarmHouse(UIPanelFarmHouseFacilityView.MyBuildings),
            [EBuildingType.FarmField] = ToggleFieldMenu,
            [EBuildingType.FloweryPath] = _ => UI.NpcNoti.FloweryPathStatus(),
            [EBuildingType.Fountain] = _ => UI.NpcNoti.FountainStatus(),
            [EBuildingType.LogBench] = _ => UI.NpcNoti.LogBenchStatus(),
            [EBuildingType.Scarecrow] = _ => UI.NpcNoti.ScarecrowStatus(),
            [EBuildingType.PinwheelGarden] = _ => UI.NpcNoti.PinwheelGardenStatus(),
            [EBuildingType.Playground] = _ => UI.NpcNoti.PlayGroundStatus(),
            [EBuildingType.SlimeTrap] = ToggleTrapMenu,
            [EBuildingType.SlimeMerge] = TouchMergeMachine,
            [EBuildingType.Campfire] = TouchCampfire,
            [EBuildingType.Luminarie] = TouchLuminarie,
        };
        foreach (var (kind, page) in Pages)
            _clicks[kind] = building => UI.TogglePanel(page, building);
        Hear<StagePropMouseUp>(message => OnStagePropMouseUp(message.Sender));
        Hear<ShowStageObjectHud>(_ => HideMenus());
        Hear<StageObjectMouseEnter>(message => SetUnderPointer(message.Sender as StagePropBuilding));
        Hear<StageObjectMouseExit>(_ => SetUnderPointer(null));
    }

    public static bool HasPage(EBuildingType kind) => Pages.ContainsKey(kind);

    public override void Dispose()
    {
        base.Dispose();
        SetUnderPointer(null);
        foreach (var menu in Menus)
            menu.Remove();
    }

    IEnumerable<UIWorldMenuBase> Menus
    {
        get
        {
            if (_controller.IsValueCreated)
                yield return _controller.Value;
            if (_fieldMenu.IsValueCreated)
                yield return _fieldMenu.Value;
            if (_trapMenu.IsValueCreated)
                yield return _trapMenu.Value;
        }
    }

    void Hear<T>(Action<T> handler) => WorldMessageBroker.Receive<T>().Subscribe(handler).AddTo(_disposables);

    void OnStagePropMouseUp(StagePropBase prop)
    {
        HideMenus(except: prop);
        if (prop is not StagePropBuilding { IsInstalled: true } building || !_clicks.TryGetValue(building.BuildingType, out var answer))
            return;
        answer(building);
        CurrentStage.Managers.Sound.PlayUI("BuildingClick");
    }

    void ToggleFieldMenu(StagePropBuilding building)
    {
        if (building.Get<StagePropBuilding_FarmField>()?.FarmField is not { } field)
            return;
        _fieldMenu.Value.Setup(field);
        _fieldMenu.Value.Toggle(building);
    }

    /// <summary>A trap that waits or has a guest needs no bait.</summary>
    void ToggleTrapMenu(StagePropBuilding building)
    {
        if (building.Get<StagePropBuilding_SlimeTrap>() is not { IsReadyForBait: true } trap)
            return;
        _trapMenu.Value.Setup(trap, GetContext());
        _trapMenu.Value.Toggle(building);
    }

    static void TouchCampfire(StagePropBuilding building)
    {
        if (building.Get<StagePropBuilding_Campfire>()?.InstanceData is { } fire)
            new BM_CampfireToggle(building, fire).Invoke();
    }

    void TouchLuminarie(StagePropBuilding building)
    {
        if (building.Get<StagePropBuilding_Luminarie>()?.InstanceData is not { } show)
            return;
        if (show.EventType == Data_BuildingLuminarie.EEventType.Ready)
            AskForShow(building.InstanceID, show).Forget("Asking whether to start a show");
        else if (!show.IsOpen)
            UI.NpcNoti.NotReadyWithRemainTime(TimeUtils.GetRemainTimeString((int)show.ElapsedTimeRemains));
    }

    async Task AskForShow(int buildingId, Data_BuildingLuminarie show)
    {
        var question = GameLocalization.GetNpcNoti($"LuminarieStartQuestion{Rng.Shared.Range(0, 3)}");
        if (await UI.ShowOkCancelDialog(UINpcPortraitImage.EType.Smile, question))
            new BM_LuminarieStartEvent(buildingId, show).Invoke();
    }

    void TouchMergeMachine(StagePropBuilding building)
    {
        switch (building.Get<StagePropBuilding_SlimeMerge>()?.InstanceData?.State)
        {
            case Data_BuildingSlimeMerge.ESlimeMergeState.None:
                UI.TogglePanel(EUIPanel.StageActorSlimeMerge);
                break;
            case Data_BuildingSlimeMerge.ESlimeMergeState.MergeCompleted:
                Data.Contents.Context.SlimeMergeController.ClaimReward(building.InstanceID);
                break;
            default:
                UI.NpcNoti.WaitAMonent();
                break;
        }
    }

    /// <summary>Only what lies under the pointer can be held.</summary>
    void SetUnderPointer(StagePropBuilding? building)
    {
        if (_underPointer != null)
            _underPointer.OnLongPress -= ShowController;
        _underPointer = building;
        if (building != null)
            building.OnLongPress += ShowController;
    }

    void ShowController()
    {
        if (_underPointer is not { BuildingType: not EBuildingType.Fence } building || CurrentStage.Managers.Cursor.IsWorking)
            return;
        HideMenus();
        CurrentStage.Managers.Cursor.SetDefaultCursor(); // the hand is still closed
        building.ClearOutline(); // and with it the note that would peep out behind the buttons
        _controller.Value.Lift = building.BuildingType == EBuildingType.FarmHouse ? 64 : 0;
        _controller.Value.Show(building);
    }

    void HideMenus(StageObjectBase? except = null)
    {
        foreach (var menu in Menus)
        {
            if (except == null || menu.Owner != except)
                menu.Hide();
        }
    }
}
