namespace SlimeFarm;

/// <summary>
/// What every object on the farm has, alive or not: an identity, a place, a picture, commands, buffs, and the rules by which others
/// claim it. It lives below a <see cref="StageObjectRoot"/>, which creates and removes it.
/// </summary>
public abstract class StageObjectBase : Component, IStageObject, IReservableObject, IOwnableObject, IInteractableObject, ISpawned
{
    StageObjectEventHandler? _eventHandler;
    CommandRunner? _commandRunner;
    BuffController? _buffController;
    bool _isMouseOver;
    string? _givenName;

    /// <summary>Raised once, when the object leaves the stage.</summary>
    public event Action? OnDespawnEvent;

    /// <summary>Somebody switched the outline off for good: what the object shows with it goes as well.</summary>
    public event Action? OnClearOutline;

    /// <summary>The player's name for it, or its kind's.</summary>
    public string ObjectName
    {
        get => _givenName ?? Data.GetObjectName();
        set => _givenName = Data.FindGivenName(value);
    }

    /// <summary>Its picture; the template sets it.</summary>
    public required StageObjectSpriteViewer Viewer { get; init; }

    /// <summary>The record it was created from.</summary>
    public StageObjectData Data { get; private set; } = null!;

    public int InstanceID { get; private set; }

    /// <summary>Set up, restored and registered.</summary>
    public bool IsInstanceReady { get; private set; }

    /// <summary>Its worth is counted somewhere else already. It is only still seen, and no longer saved.</summary>
    public bool IsCounted { get; set; }

    /// <summary>Like buffs and animator it is made when it is first asked for: most objects are gems, which need none of them.</summary>
    public CommandRunner CommandRunner => _commandRunner ??= CreateCommandRunner();

    public BuffController BuffController => _buffController ??= CreateBuffController();

    public StageObjectAnimator Animator => field ??= new StageObjectAnimator(this);

    /// <summary>Where it will lie when it has fallen; none for what stands or lies already.</summary>
    public Vector2? Landing { get; set; }

    /// <summary>A holder that has left the stage holds nothing any more.</summary>
    public StageObjectBase? ReservedBy
    {
        get => field.IsAlive() ? field : null;
        private set;
    }

    public bool IsReserved => ReservedBy != null;

    public int OwnerInstanceId { get; private set; }

    public bool HasOwner => OwnerInstanceId != 0;

    /// <summary>Previews and models of templates stand outside of a stage and have none.</summary>
    public StageObjectRoot RootObj
    {
        get => field ??= Object.GetInParent<StageObjectRoot>()!;
        private set;
    }

    public Transform RootTransform => RootObj.Transform;

    public virtual bool IsValid => this.IsAlive() && RootObj.IsAlive();

    public GameStageDataContents GameStageDataContents => RootObj.GameStageDataContents;

    public GameStageDataActors Actors => RootObj.GameStageData.Actors;

    public GameStageDataProps Props => RootObj.GameStageData.Props;

    /// <summary>The items that the stage keeps for this object.</summary>
    public virtual GameItemInventory Inventory => GameStageDataContents.GetInventory(InstanceID);

    public StageEnv ENV => Services.Get<MasterData>().StageEnvData.Current;

    public Camera MainCamera => Services.Get<ManagerCamera>().MainCamera;

    protected StageObjectOutlineEffect OutlineOption { get; } = new();

    public Vector2 GetLocalPosition() => Transform.LocalPosition;

    /// <summary>Where it is, or will be when it has fallen.</summary>
    public Vector2 GetRestingPlace() => Landing ?? GetLocalPosition();

    public void SetLocalPosition(Vector2 position) => (Transform.LocalPosition, Landing) = (position, null);

    /// <summary>
    /// Where it is seen to stand, in the frame of the actors' places. For a building that is its foot, not its place on the lane.
    /// </summary>
    public Vector2 GetPlaceInYard() => RootTransform.LocalPosition + Transform.LocalPosition;

    /// <summary>Whatever is noticed is noticed across the whole depth of the yard.</summary>
    public float GetSideDistance(Vector2 localPosition) => Math.Abs(GetLocalPosition().X - localPosition.X);

    public Vector2 GetWorldPosition() => Transform.Position;

    public void SetWorldPosition(Vector2 position) => Transform.Position = position;

    public float GetInteractRange() => Data.InteractRange;

    public float GetInteractRange(EBehaviorType type) => Data.GetInteractRange(type);

    /// <summary>The root has created the object and gives it its identity.</summary>
    public virtual void Setup(StageObjectRoot root)
    {
        RootObj = root; // soon somebody may carry it
        InstanceID = root.InstanceID;
        Data = root.StageObjectData;
    }

    /// <summary>The last step of its creation.</summary>
    public virtual void Ready()
    {
        IsInstanceReady = true;
        Object.Add(CreatePerspective());
    }

    public virtual void OnSpawn() => Viewer.OnChangedViewDirection += OnChangedViewDirection;

    public virtual void OnDespawn()
    {
        _commandRunner?.Clear();
        _buffController?.RemoveAllBuffs();
        ClearReserve();
    }

    /// <summary>Takes the object off the stage; its data can still be read.</summary>
    public virtual void Despawn()
    {
        OnClearOutline = null;
        ClearOwner();
        ClearReserve();
        if (RootObj.IsAlive())
            RootObj.Despawn();
        var despawned = OnDespawnEvent;
        OnDespawnEvent = null;
        despawned?.Invoke();
    }

    public void UpdateBuffs(float deltaTime) => _buffController?.Update(deltaTime);

    public bool TryReserve(StageObjectBase reserver)
    {
        if (ReservedBy != null && ReservedBy != reserver)
            return false;
        ReservedBy = reserver;
        OnReserved(reserver);
        return true;
    }

    public virtual void ClearReserve()
    {
        var old = ReservedBy;
        ReservedBy = null;
        OnClearReserved(old);
    }

    public virtual void ClearReserveSafe(StageObjectBase reservedBy)
    {
        if (ReservedBy == reservedBy)
            ReservedBy = null;
    }

    public bool SetOwner(StageObjectBase? owner) => owner != null && SetOwner(owner.InstanceID);

    public bool SetOwner(int ownerInstanceId)
    {
        if (ReservedBy?.InstanceID != ownerInstanceId)
            return false;
        OwnerInstanceId = ownerInstanceId;
        return true;
    }

    public void ClearOwner() => OwnerInstanceId = 0;

    public virtual bool Interact(StageActorBase actor, float deltaTime, out float progress)
    {
        progress = 0;
        return false;
    }

    public virtual float GetSpeedByBehaviorType() => 0;

    public virtual bool HasNaviPath() => false;

    public bool IsMouseOver() => _isMouseOver;

    public bool IsOverUI() => Ui.IsPointerOver;

    public void SetVisible(bool show) => Viewer.SetVisible(show);

    public Voice? PlaySFXSound(string soundKey, float volume = 1, float pitch = 1) =>
        Services.Get<ManagerSound>().PlaySFX(soundKey, volume, pitch);

    /// <summary>Subscriptions that end with the object.</summary>
    public void SetEventHandler(StageObjectEventHandler handler) => _eventHandler = handler;

    public void ClearEventHandler() => _eventHandler?.Clear();

    /// <summary>Shows or hides the line around the object; hiding forgets what was changed about it.</summary>
    public virtual void ApplyOutlineEffect(bool show)
    {
        if (!show)
            OutlineOption.SetDefault();
        Viewer.UpdateShader_Outline(OutlineOption.Color, show ? OutlineOption.Alpha : 0, OutlineOption.Glow, OutlineOption.Width);
    }

    public void ClearOutline()
    {
        ApplyOutlineEffect(false);
        OnClearOutline?.Invoke();
    }

    /// <summary>The whole object can be seen through the window on the farm.</summary>
    public bool IsInsideViewportMask() => CountSeenPoints() == 5;

    /// <summary>At least a part of it can be seen.</summary>
    public bool IsInsideViewportMaskAPart() => CountSeenPoints() > 0;

    /// <summary>The name by which a running tutorial knows this object.</summary>
    public string? GetTutorialTargetId() => TutorialGateRouter.Current == null ? null : Get<TutorialWorldId>()?.Id;

    /// <summary>Whether a running tutorial lets the player do this to the object. One that it doesn't know is left alone.</summary>
    public bool CheckTutorialInputGate(out string? tutorialTargetId, TutorialEventType type)
    {
        tutorialTargetId = GetTutorialTargetId();
        return string.IsNullOrEmpty(tutorialTargetId) || TutorialGateRouter.Current!.IsAllowed(tutorialTargetId, type);
    }

    public virtual void GetDataForRestore(StageObjectRestoreDataBase? data)
    {
        if (data == null || !Data.ShouldPersist)
            return;
        data.InitialStageObjectDataGuid = Data.guid;
        data.ObjectName = _givenName ?? "";
        data.InstanceId = InstanceID;
        data.WorldPosition = GetWorldPosition();
        data.LocalPosition = FindPlaceOnFarm();
        data.OwnerInstanceId = OwnerInstanceId;
        data.CommandRunner = new CommandRunnerSaveData();
        try
        {
            _commandRunner?.GetDataForRestore(data.CommandRunner);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"Saving what {ObjectName} is doing failed");
        }
    }

    public virtual void Restore(StageObjectRestoreDataBase? data)
    {
        if (data == null || !Data.ShouldPersist)
            return;
        ObjectName = data.ObjectName;
        SetLocalPosition(data.LocalPosition);
        OwnerInstanceId = data.OwnerInstanceId;
        CommandRunner.Restore(data.CommandRunner);
    }

    /// <summary>What a click on it is about, if a double click is meant only for the one that was seen.</summary>
    public virtual object? Subject => null;

    /// <summary>The pointer has come onto the object.</summary>
    public virtual void OnMouseEnter() => SetMouseOver(true);

    public virtual void OnMouseExit() => SetMouseOver(false);

    /// <summary>The pointer rests on the object.</summary>
    public virtual void OnMouseOver() { }

    public virtual void OnMouseRightDown() { }

    public virtual void OnMouseRightUp() { }

    public virtual void OnMouseLeftDown() { }

    /// <summary>Follows every press on the object, wherever the pointer is by then.</summary>
    public virtual void OnMouseLeftUp() { }

    public virtual void OnMouseLongPress() { }

    public virtual void OnDoubleClick(bool leftControl) { }

    public virtual void OnDragStart() { }

    /// <summary>In every frame of a drag; the distance from where it began is in screen pixels.</summary>
    public virtual void OnDragDirection(Vector2 direction, float distance) { }

    public virtual void OnDragEnd() { }

    /// <summary>Also when the whole farm is left, and nobody despawns.</summary>
    protected override void OnDestroyed() => ClearEventHandler();

    protected virtual Perspective CreatePerspective() => new() { Owner = this, LeastScale = Yard.LeastScale };

    protected virtual void OnReserved(StageObjectBase reservedBy) { }

    protected virtual void OnClearReserved(StageObjectBase? oldReserver) { }

    protected virtual void OnChangedViewDirection(bool isRight) { }

    protected virtual void OnInstantBuffApplied(BuffData buffData) { }

    protected virtual void OnBuffAdded(BuffInstance buff) { }

    protected virtual void OnBuffRemoved(BuffInstance buff) { }

    protected virtual void OnBuffStackChanged(BuffInstance buff) { }

    protected virtual void OnBuffExpired(BuffInstance buff) { }

    protected virtual void OnCommandBegin(IStageCommand cmd, float time) { }

    protected virtual void OnCommandFailed(IStageCommand cmd, float time) { }

    protected virtual void OnCommandCancelled(IStageCommand cmd, float time) { }

    protected virtual void OnCommandSuccess(IStageCommand cmd, float time) { }

    CommandRunner CreateCommandRunner()
    {
        var runner = new CommandRunner(this);
        runner.OnCommandBegin += OnCommandBegin;
        runner.OnCommandFailed += OnCommandFailed;
        runner.OnCommandCancelled += OnCommandCancelled;
        runner.OnCommandSuccess += OnCommandSuccess;
        return runner;
    }

    BuffController CreateBuffController()
    {
        var buffs = new BuffController(this);
        buffs.OnBuffAdded += OnBuffAdded;
        buffs.OnBuffRemoved += OnBuffRemoved;
        buffs.OnBuffExpired += OnBuffExpired;
        buffs.OnInstantBuffApplied += OnInstantBuffApplied;
        return buffs;
    }

    /// <summary>Where it will be after a load: what somebody carries lies on the ground below, and what falls has landed.</summary>
    Vector2 FindPlaceOnFarm() => Object.Parent == RootObj.Object
        ? GetRestingPlace()
        : RootTransform.ToLocal(GetWorldPosition()) with { Y = 0 };

    void SetMouseOver(bool isOver)
    {
        if (!IsInsideViewportMask())
            return;
        _isMouseOver = isOver;
        ApplyOutlineEffect(isOver);
    }

    int CountSeenPoints()
    {
        var mask = Services.Get<ManagerViewportMask>();
        if (!mask.IsGameObjectInsideViewportMask(Object))
            return 0;
        var box = Viewer.Collider.Bounds;
        ReadOnlySpan<Vector2> points = [box.Center, box.Min, box.Max, new(box.Min.X, box.Max.Y), new(box.Max.X, box.Min.Y)];
        var seen = 0;
        foreach (var point in points)
            seen += mask.IsInsideViewportMask(point) ? 1 : 0;
        return seen;
    }
}
