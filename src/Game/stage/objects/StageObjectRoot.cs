namespace SlimeFarm;

/// <summary>
/// The container of one stage object. It draws the object's id at once and creates it in its first frame, so that whoever asked for the
/// object can still hand in saved data or a reserver.
/// </summary>
public sealed class StageObjectRoot : Component
{
    /// <summary>Who uses an id now: a levelled-up building carries on that of the old one.</summary>
    static readonly Dictionary<int, StageObjectRoot> Carriers = [];

    Vector2 _initialLocalPos;
    Vector2 _initialScale;
    StageObjectBase? _reserver;
    StageObjectRestoreDataBase? _restoreData;

    /// <summary>Raised when the object is about to leave the stage: what shows it closes.</summary>
    public event Action? OnEventDespawn;

    /// <summary>The object is ready, and no save has seen it yet: the moment for what belongs into the same save.</summary>
    public event Action<StageObjectBase>? OnCreated;

    public StageObjectData StageObjectData { get; private set; } = null!;

    public GameStageData GameStageData { get; private set; } = null!;

    public GameStageDataContents GameStageDataContents => GameStageData.Contents;

    public NavMap NavMap { get; private set; } = null!;

    /// <summary>The container of all stage objects.</summary>
    public Transform Parent { get; private set; } = null!;

    /// <summary>Never 0.</summary>
    public int InstanceID { get; private set; }

    /// <summary>Something that the object itself reads while it is set up, such as the items of a pile.</summary>
    public object? CustomUserData { get; set; }

    /// <summary>None until the first frame.</summary>
    public StageObjectBase? ObjectBase { get; private set; }

    /// <summary>No object could be made; the root only waits to be despawned.</summary>
    public bool IsCreationFailed { get; private set; }

    /// <summary>Memory ran out while the object was made, which says nothing about the object.</summary>
    public Exception? Shortage { get; private set; }

    /// <summary>Ordered, and not made yet.</summary>
    internal bool IsComing => this.IsAlive() && ObjectBase == null && !IsCreationFailed;

    public void Init(
        StageObjectData initialData, Transform parent, NavMap navMap, GameStageData stageData, Vector2 initialLocalPos,
        Vector2 initialScale)
    {
        CarryId(Services.Get<StageObjectIDGen>().GetNextId(IdKey(initialData), initialData.ShouldPersist));
        (StageObjectData, Parent, NavMap, GameStageData) = (initialData, parent, navMap, stageData);
        (_initialLocalPos, _initialScale) = (initialLocalPos, initialScale);
        Transform.ResetUnder(parent.Object);
        StandIn(Services.Get<ManagerCamera>().Yard);
    }

    /// <summary>
    /// Goes to the depth of its kind. The object below keeps its local place on the lane, by which it is placed and saved.
    /// </summary>
    public void StandIn(Yard yard) => Transform.LocalPosition = new Vector2(0, (StageObjectData as StagePropData)?.GetDepth(yard) ?? 0);

    /// <summary>The object will come back as it was saved, under its old id.</summary>
    public void Restore(StageObjectRestoreDataBase restoreData)
    {
        FreeId();
        CarryId(restoreData.InstanceId);
        _restoreData = restoreData;
    }

    /// <summary>The object will be reserved before anybody else sees it.</summary>
    public void SetReserver(StageObjectBase? reserver) => _reserver = reserver;

    /// <summary>Takes the object off the stage. One that is not ready yet stays.</summary>
    public void Despawn()
    {
        if (ObjectBase is { IsInstanceReady: false } && !IsCreationFailed)
        {
            Log.Error($"{Object.Name} 인스턴스가 준비되기전에 디스폰이되었습니다. 디스폰 위치를 바꾸세요.");
            return;
        }
        var despawned = OnEventDespawn;
        OnEventDespawn = null;
        despawned?.Invoke();
        if (ObjectBase is StagePropBase prop)
            GameStageData.Props.Unregister(prop);
        if (ObjectBase is StageActorBase actor)
            GameStageData.Actors.Unregister(actor);
        ObjectBase?.Object.Despawn();
        FreeId();
        Object.Destroy();
    }

    /// <summary>A save does not wait for the first frame: the object may be paid for.</summary>
    internal void CreateNow()
    {
        if (!IsComing)
            return;
        try
        {
            CreateStageObject();
        }
        catch (Exception e) when (MemoryTrouble.Is(e))
        {
            Shortage = e;
            throw;
        }
        finally
        {
            IsCreationFailed = ObjectBase is not { IsInstanceReady: true };
        }
    }

    protected override void OnFirstFrame() => CreateNow();

    protected override void OnDestroyed() => Drop();

    void CreateStageObject()
    {
        if (StageObjectData.CreateObject(Object) is not { } made)
            return;
        ObjectBase = made.Get<StageObjectBase>()!;
        made.Transform.LocalPosition = _initialLocalPos;
        made.Transform.LocalScale = _initialScale;
        ObjectBase.Setup(this);
        RestoreObject(ObjectBase);
        if (ObjectBase is StagePropBase prop)
            GameStageData.Props.Register(prop);
        if (ObjectBase is StageActorBase actor)
            GameStageData.Actors.Register(actor);
        if (_reserver.IsAlive())
            ObjectBase.TryReserve(_reserver);
        ObjectBase.Ready();
        OnCreated?.Invoke(ObjectBase);
    }

    /// <summary>What can't be restored is lost, but not the whole object.</summary>
    void RestoreObject(StageObjectBase made)
    {
        if (_restoreData == null)
            return;
        try
        {
            made.Restore(_restoreData);
        }
        catch (Exception e) when (!MemoryTrouble.Is(e))
        {
            Log.Exception(e, $"Restoring {_restoreData.ObjectName} failed");
        }
        _restoreData = null;
    }

    void CarryId(int id)
    {
        InstanceID = id;
        Carriers[id] = this;
    }

    void FreeId()
    {
        if (Drop())
            Services.Get<StageObjectIDGen>().Delete(InstanceID);
    }

    /// <summary>False when a successor has taken the id over.</summary>
    bool Drop() => Carriers.GetValueOrDefault(InstanceID) == this && Carriers.Remove(InstanceID);

    static int IdKey(StageObjectData data) => data switch
    {
        { NeedManagedInstanceId: false } => StageObjectIDGen.Nomanaged,
        SlimeData => StageObjectIDGen.SlimeData,
        StagePropData => StageObjectIDGen.PropData,
        _ => StageObjectIDGen.Nomanaged,
    };
}
