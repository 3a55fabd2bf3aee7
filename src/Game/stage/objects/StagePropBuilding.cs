namespace SlimeFarm;

/// <summary>
/// A building. While it is not installed it waits in the store: it keeps its id and its data, but nobody sees or touches it.
/// </summary>
public sealed class StagePropBuilding : StagePropBase
{
    /// <summary>So high every building can be clicked, and a higher one up to its roof.</summary>
    const float LeastClickHeight = 0.6f;

    PropInstanceProperties _properties = new();
    List<BuildingLight> _buildinglights = [];
    bool _isInHand;
    object _subject = new();

    public event Action? OnSetup;

    public event Action? OnReady;

    /// <summary>With every change between stage and store, and once after loading.</summary>
    public event Action<bool>? OnInstalled;

    /// <summary>The building is being saved: its view component may add what it keeps.</summary>
    public event Action<StagePropRestoreData>? OnGetDataForRestore;

    public event Action<StagePropRestoreData>? OnRestore;

    /// <summary>The player holds the pointer on it: the building's menu opens, unless he lets go soon.</summary>
    public event Action? OnLongPress;

    public BuildingData BuildingData => (BuildingData)Data;

    public EBuildingType BuildingType => BuildingData.eBuildingType;

    public bool IsInstalled => _properties.Installed;

    /// <summary>The hold has opened its menu: letting go is no click.</summary>
    public bool IsHeld { get; set; }

    /// <summary>A click may change all that the building has to offer.</summary>
    public override object Subject => _subject;

    /// <summary>The player may act on the building now; for keys it does not matter where the pointer rests.</summary>
    bool IsClickable => IsInstalled && IsInsideViewportMaskAPart() && (Ui.UsesKeys || !Ui.IsPointerOver) && !IsCursorWorking();

    /// <summary>Fences reach beyond the view and count everywhere.</summary>
    bool IsReachable => IsInsideViewportMask() || BuildingType == EBuildingType.Fence;

    public override void Setup(StageObjectRoot root)
    {
        base.Setup(root);
        SetLayer();
        FitClickHeight(Viewer.Collider);
        OnSetup?.Invoke();
    }

    public override void Ready()
    {
        base.Ready();
        OnScrolled();
        OnReady?.Invoke();
    }

    public void SetInstall(bool install)
    {
        _properties.Installed = install;
        _isInHand = false;
        Object.SetActive(install);
        Viewer.EnableCollider(install, EUntouched.Stored);
        OnInstalled?.Invoke(install);
    }

    /// <summary>It hangs from the pointer until it is set up again somewhere; a save has it where it stood.</summary>
    public void TakeInHand()
    {
        var isStanding = IsInstalled;
        SetInstall(false);
        _isInHand = isStanding;
    }

    /// <summary>The view has moved: only lamps that can be seen are lit.</summary>
    public void OnScrolled()
    {
        foreach (var light in _buildinglights)
            light.Object.SetActive(IsInsideViewportMask());
    }

    public override void OnMouseEnter()
    {
        if (!IsReachable)
            return;
        base.OnMouseEnter();
        WorldMessageBroker.Publish(new StageObjectMouseEnter(this));
    }

    public override void OnMouseExit()
    {
        if (!IsReachable)
            return;
        base.OnMouseExit();
        WorldMessageBroker.Publish(new StageObjectMouseExit(this));
    }

    public override void OnMouseLeftDown()
    {
        IsHeld = false;
        if (IsClickable)
            WorldMessageBroker.Publish(new StagePropMouseDown(this));
    }

    public override void OnMouseLeftUp()
    {
        if (!IsClickable || IsHeld)
            return;
        _subject = new object();
        base.OnMouseLeftUp();
    }

    public override void OnMouseLongPress()
    {
        if (IsReachable)
            OnLongPress?.Invoke();
    }

    public override void GetDataForRestore(StageObjectRestoreDataBase? data)
    {
        if (data is StagePropRestoreData prop)
        {
            prop.Payload = _isInHand ? new PropInstanceProperties() : _properties;
            OnGetDataForRestore?.Invoke(prop);
        }
        base.GetDataForRestore(data);
    }

    public override void Restore(StageObjectRestoreDataBase? data)
    {
        if (data is StagePropRestoreData { Payload: PropInstanceProperties properties })
            _properties = properties;
        base.Restore(data);
        if (data is StagePropRestoreData prop)
            OnRestore?.Invoke(prop);
        SetInstall(_properties.Installed);
    }

    protected override Perspective CreatePerspective() => new() { Owner = this };

    protected override void OnAwake() => _buildinglights = Object.GetAllInChildren<BuildingLight>(includeInactive: true);

    void SetLayer()
    {
        Viewer.SetCustonSortingOrder(StageObjectSortingGroup.BuildingOrder);
        try
        {
            var custom = BuildingData.CustomSortingLayerName;
            Viewer.SetSortingGroupOnly(custom.Length > 0 ? custom : StageObjectSortingGroup.Actor);
        }
        catch (ArgumentException e)
        {
            Log.Exception(e, $"The drawing layer of {Data} is unknown");
            Viewer.SetSortingGroupOnly(StageObjectSortingGroup.Actor);
        }
    }

    static bool IsCursorWorking() => Services.Get<ManagerCursor>().IsWorking;

    static void FitClickHeight(BoxCollider body)
    {
        var height = Math.Max(LeastClickHeight, body.Offset.Y + body.Size.Y / 2);
        (body.Size, body.Offset) = (body.Size with { Y = height }, body.Offset with { Y = height / 2 });
    }

    /// <summary>What a building saves of its own.</summary>
    [SaveName("StagePropBuilding")]
    public sealed class PropInstanceProperties : PropInstancePropertiesBase
    {
        public bool Installed { get; set; } = true;
    }
}
