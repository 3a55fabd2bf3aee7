namespace SlimeFarm;

/// <summary>One slime in detail, beside the farm on which it lives. Further windows step aside from those that are open.</summary>
public sealed class UIPanelStageActorSlimeViewerView : UIViewBase
{
    readonly SidePanel _frame;
    readonly UICommonManageSlimeDetail _detail = new() { Anchors = Anchors.Fill, Margin = new Edges(40, 130, 40, 36) };
    StageActorBase? _actor;
    StageActorBase? _placedFor;

    public UIPanelStageActorSlimeViewerView()
    {
        _detail.Gone = HideImmediately;
        _frame = Body.Add(new SidePanel("UI/slimes")
        {
            TitleKey = "Slime.Details", Width = 620, WantedHeight = 860, Closed = HideNormal, Children = { _detail },
        });
    }

    protected override PanelMotion Motion => PanelMotion.Side;

    Vector2 Middle => (_frame.Place + _frame.Offset + (_frame.Size - Size) / 2) * new Vector2(1, -1);

    public void SetActor(StageActorBase? actor) => _actor = actor;

    protected override void OnRefresh()
    {
        if (_actor == null)
            return;
        _detail.Setup(_actor as StageActor_Slime);
        if (IsShow && _placedFor != _actor)
            _frame.StayClearOf(_placedFor = _actor);
        StepAside();
    }

    protected override void OnHide() => (_frame.Offset, _placedFor) = (Vector2.Zero, null);

    void StepAside()
    {
        var others = Parent!.Children.OfType<UIPanelStageActorSlimeViewerView>().Where(view => view != this && view.IsShow).ToList();
        if (!IsShow || others.Count == 0)
            return;
        LayoutNow();
        var place = WindowPlacement.Find(Middle, _frame.Size, Size, others.ConvertAll(static view => view.Middle));
        _frame.Offset += (place - Middle) * new Vector2(1, -1);
    }
}

/// <summary>Binds a window to its slime for as long as both are there.</summary>
public sealed class UIPanelStageActorSlimeViewerPresenter : UIPresenterBase<UIPanelStageActorSlimeViewerView>
{
    StageActorBase? _actor;

    public StageActorBase? GetActor() => _actor;

    public void SetActor(StageActorBase actor)
    {
        Bind(actor);
        View.Refresh();
        Managers.Sound.PlayUI("Popup", 0.5f);
    }

    /// <summary>A window that is made ahead of time gets a slime to lay itself out with.</summary>
    protected override void OnSetupCustomParameters() => View.SetActor(TryGetParameter<StageActorBase>(out var actor) ? actor : null);

    protected override void OnHide() => Bind(null);

    void Bind(StageActorBase? actor)
    {
        _actor?.OnDespawnEvent -= View.HideNormal;
        _actor = actor;
        _actor?.OnDespawnEvent += View.HideNormal;
        View.SetActor(actor);
    }
}
