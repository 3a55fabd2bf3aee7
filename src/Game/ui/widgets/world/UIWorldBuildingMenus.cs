using R3;

namespace SlimeFarm;

/// <summary>
/// What the buildings of a farm answer to the pointer: a click opens a building's page, its menu or the guide's mouth, a long press shows
/// what can be done with the building itself. <see cref="BuildingKinds"/> says which kind does what.
/// </summary>
public sealed class UIWorldBuildingMenus : GameStageBase
{
    /// <summary>Who lets go earlier has only clicked slowly.</summary>
    const double CertainHold = 0.2;

    readonly Lazy<UIWorldBuildingController> _controller = new(static () => Ui.World.Add(new UIWorldBuildingController()));
    readonly Lazy<UIWorldBuildingMenu_FarmField> _fieldMenu = new(static () => Ui.World.Add(new UIWorldBuildingMenu_FarmField()));
    readonly Lazy<UIWorldTrapFoodSelector> _trapMenu;

    StagePropBuilding? _underPointer;

    /// <summary>The building that is being held, and since when that is more than a slow click.</summary>
    (StagePropBuilding? Building, double From) _held;

    public UIWorldBuildingMenus(GameStage stage) : base(stage)
    {
        _trapMenu = new(CreateTrapMenu);
        FrameLoop.EveryFrame.Subscribe(_ => Update()).AddTo(_disposables);
        Hear<UIViewEvent>(message =>
        {
            if (message.EventType == EUIViewEventType.Show && TakesOver(message.PanelType))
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

    /// <summary>The click does what the field needs, and the menu goes on showing what it needs next.</summary>
    public void TouchField(StagePropBuilding building)
    {
        ToggleFieldMenu(building);
        building.Get<StagePropBuilding_FarmField>()?.Touch();
    }

    public void ToggleFieldMenu(StagePropBuilding building)
    {
        if (building.Get<StagePropBuilding_FarmField>()?.FarmField is not { } field)
            return;
        _fieldMenu.Value.Setup(field, CurrentStage);
        _fieldMenu.Value.Toggle(building);
    }

    /// <summary>Lets a guest out, or offers the baits. A trap that waits needs neither.</summary>
    public void TouchTrap(StagePropBuilding building)
    {
        if (building.Get<StagePropBuilding_SlimeTrap>() is { } trap && !trap.TryLetOut() && trap.IsReadyForBait)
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
            Logic.AskForLanternShow(building.InstanceID, show).Forget("Asking whether to start a show");
        else if (!show.IsOpen)
            UI.NpcNoti.NotReadyWithRemainTime(TimeUtils.GetRemainTimeString((int)show.ElapsedTimeRemains));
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
            _underPointer.OnLongPress -= Hold;
        (_underPointer, _held) = (building, default);
        if (building != null)
            building.OnLongPress += Hold;
    }

    /// <summary>A key that means a long press leaves no doubt.</summary>
    void Hold()
    {
        _held = (_underPointer, Ui.UsesKeys ? 0 : Clocks.Real.Now + CertainHold);
        ShowControllerWhenCertain();
    }

    void ShowControllerWhenCertain()
    {
        if (_held.Building is not { } building || Clocks.Real.Now < _held.From)
            return;
        _held = default;
        if (building.BuildingType != EBuildingType.Fence && !CurrentStage.Managers.Cursor.IsWorking)
            ShowController(building);
    }

    void ShowController(StagePropBuilding building)
    {
        building.IsHeld = true;
        HideMenus();
        CurrentStage.Managers.Cursor.SetDefaultCursor(); // the hand is still closed
        building.ClearOutline(); // and with it the note that would peep out behind the buttons
        _controller.Value.Setup(building);
        _controller.Value.Show();
    }

    /// <summary>
    /// A notice, a tooltip or the pointer's picture may come up beside a menu; everything else wants the player's attention.
    /// </summary>
    static bool TakesOver(EUIPanel panel) =>
        panel is EUIPanel.PreviewGuide or EUIPanel.CutScene or EUIPanel.FarmHouseLevelUpCutScene
            or EUIPanel.MessageBox or EUIPanel.DialogBox
        || (PanelList.All[panel].Canvas == Ui.Main && panel != EUIPanel.WorldHUD);

    /// <summary>The ground and the sky tell nobody that they were clicked.</summary>
    void Update()
    {
        if (!Input.IsHeld(PointerButton.Left))
            _held = default;
        ShowControllerWhenCertain();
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
