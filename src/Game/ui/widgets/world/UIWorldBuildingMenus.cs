using R3;

namespace SlimeFarm;

/// <summary>
/// What the buildings of a farm answer to the pointer: a click opens a building's page, its menu or the guide's mouth, a long press shows
/// what can be done with the building itself. <see cref="BuildingKinds"/> says which kind does what.
/// </summary>
public sealed class UIWorldBuildingMenus : GameStageBase
{
    readonly Lazy<UIWorldBuildingController> _controller = new(static () => Ui.World.Add(new UIWorldBuildingController()));
    readonly Lazy<UIWorldBuildingMenu_FarmField> _fieldMenu = new(static () => Ui.World.Add(new UIWorldBuildingMenu_FarmField()));
    readonly Lazy<UIWorldTrapFoodSelector> _trapMenu;

    StagePropBuilding? _underPointer;

    public UIWorldBuildingMenus(GameStage stage) : base(stage)
    {
        _trapMenu = new(CreateTrapMenu);
        FrameLoop.EveryFrame.Subscribe(_ => HearClickBeside()).AddTo(_disposables);
        Hear<UIViewEvent>(message =>
        {
            if (message is { PanelType: EUIPanel.PreviewGuide, EventType: EUIViewEventType.Show })
                HideMenus();
        });
        Hear<StagePropMouseUp>(message => OnStagePropMouseUp(message.Sender));
        Hear<ShowStageObjectHud>(_ => HideMenus());
        Hear<StageObjectMouseEnter>(message => SetUnderPointer(message.Sender as StagePropBuilding));
        Hear<StageObjectMouseExit>(_ => SetUnderPointer(null));
    }

    /// <summary>Those that a click on a building opens, even if nobody has opened them yet.</summary>
    public UIWorldMenuBase[] GetClickMenus() => [_fieldMenu.Value, _trapMenu.Value];

    public override void Dispose()
    {
        base.Dispose();
        SetUnderPointer(null);
        foreach (var menu in Menus)
            menu.Remove();
    }

    IEnumerable<UIWorldBuildingMenuBase> Menus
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
        if (prop is not StagePropBuilding { IsInstalled: true } building)
            return;
        var kind = BuildingKinds.Of(building.BuildingType);
        if ((kind.Page ?? kind.Click) is not { } answer)
            return;
        if (kind.Page != null || kind.Type is EBuildingType.FarmHouse or EBuildingType.FloweryPath)
            EventHandler.ClearUIPanelEvent();
        answer(UI, building);
        CurrentStage.Managers.Sound.PlayUI("BuildingClick");
    }

    public void ToggleFieldMenu(StagePropBuilding building)
    {
        if (building.Get<StagePropBuilding_FarmField>()?.FarmField is not { } field)
            return;
        _fieldMenu.Value.Setup(field, CurrentStage);
        _fieldMenu.Value.Toggle(building);
    }

    /// <summary>A trap that waits or has a guest needs no bait.</summary>
    public void ToggleTrapMenu(StagePropBuilding building)
    {
        if (building.Get<StagePropBuilding_SlimeTrap>() is { IsReadyForBait: true })
            _trapMenu.Value.Toggle(building);
    }

    UIWorldTrapFoodSelector CreateTrapMenu()
    {
        var menu = Ui.World.Add(new UIWorldTrapFoodSelector(GetContext()));
        menu.OnEventFoodSelected += (food, waited) => menu.Building?.Get<StagePropBuilding_SlimeTrap>()?.SetFoodInTrap(food, waited);
        return menu;
    }

    public void TouchCampfire(StagePropBuilding building)
    {
        if (building.Get<StagePropBuilding_Campfire>()?.InstanceData is { } fire)
            new BM_CampfireToggle(building, fire).Invoke();
    }

    public void TouchLuminarie(StagePropBuilding building)
    {
        if (building.Get<StagePropBuilding_Luminarie>()?.InstanceData is not { } show)
            return;
        if (show.EventType == Data_BuildingLuminarie.EEventType.Ready)
            StartQuestion(building.InstanceID, show).Forget("Asking whether to start a show");
        else if (!show.IsOpen)
            UI.NpcNoti.NotReadyWithRemainTime(TimeUtils.GetRemainTimeString((int)show.ElapsedTimeRemains));
    }

    async Task StartQuestion(int buildingId, Data_BuildingLuminarie show)
    {
        var question = GameLocalization.GetNpcNoti($"LuminarieStartQuestion{Rng.Shared.Range(0, 3)}");
        if (await UI.ShowOkCancelDialog(UINpcPortraitImage.EType.Smile, question))
            new BM_LuminarieStartEvent(buildingId, show).Invoke();
    }

    public void TouchMergeMachine(StagePropBuilding building)
    {
        switch (building.Get<StagePropBuilding_SlimeMerge>()?.InstanceData?.State)
        {
            case Data_BuildingSlimeMerge.ESlimeMergeState.None:
                EventHandler.ClearUIPanelEvent();
                UI.ShowSlimeMerge(building);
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
        _controller.Value.Setup(building);
        _controller.Value.Show();
    }

    /// <summary>The ground and the sky tell nobody that they were clicked.</summary>
    void HearClickBeside()
    {
        if (Input.WentDown(PointerButton.Left) && !Ui.IsPointerOver)
            HideMenus(except: _underPointer);
    }

    void HideMenus(StageObjectBase? except = null)
    {
        foreach (var menu in Menus)
        {
            if (except == null || menu.Building != except)
                menu.OnOtherObjectClicked();
        }
    }
}
