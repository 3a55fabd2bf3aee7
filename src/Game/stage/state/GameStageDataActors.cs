using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>Everybody who lives on the farm, in the order in which they came, and the pulse that moves them all.</summary>
public sealed class GameStageDataActors(GameStageData parent)
{
    const float SmallestScaleSquared = 1e-10f;

    readonly List<StageActorBase> _actors = [];

    /// <summary>Somebody came or left.</summary>
    public event Action? OnActorListChanged;

    /// <summary>All slimes, also those in a bungalow. Whoever comes or goes changes the next look, not this one.</summary>
    public StageActor_Slime[] Slimes { get; private set; } = [];

    /// <summary>Slimes on the farm, without those in a bungalow.</summary>
    public int ActiveSlimeCount => CountSlimes(inBungalow: false);

    public int BungalowSlimeCount => CountSlimes(inBungalow: true);

    public void RegisterTimeEvent()
    {
        var time = Services.Get<ManagerTime>();
        Unsubscribe(time);
        time.UpdateTicker.On10TickInOneSecond += On10TickInOneSecond;
        time.SlowUpdateTicker.OnTickSec += OnTickSec_ForSlowUpdate;
    }

    /// <summary>The farm is left: nobody lives on.</summary>
    public void UnregisterTimeEvent()
    {
        Unsubscribe(Services.Get<ManagerTime>());
        _actors.Clear();
        TellChange();
    }

    /// <summary>Takes the place of an actor with the same id: a successor is there while the old one still fades.</summary>
    public void Register(StageActorBase actor)
    {
        if (Get(actor.InstanceID) is { } before)
            _actors.Remove(before);
        _actors.Add(actor);
        TellChange();
    }

    public void Unregister(StageActorBase actor)
    {
        _actors.Remove(actor);
        TellChange();
    }

    public bool IsInActorList(StageActorBase actor) => _actors.Contains(actor);

    /// <summary>A copy, which may be walked while actors come and go.</summary>
    public StageActorBase[] GetAll() => [.. _actors];

    /// <summary>The slimes with these ids, in the order of the ids; who is gone is left out.</summary>
    public List<StageActor_Slime> GetAll(IReadOnlyCollection<int> instanceIds)
    {
        var slimes = new List<StageActor_Slime>(instanceIds.Count);
        foreach (var id in instanceIds)
        {
            if (Get(id) is StageActor_Slime slime)
                slimes.Add(slime);
        }
        return slimes;
    }

    public StageActorBase? Get(int instanceId) => StageRegistry.Find(_actors, instanceId);

    public bool TryGet(int id, [NotNullWhen(true)] out IStageObject? found)
    {
        found = Get(id);
        return found != null;
    }

    public bool TryGet<T>(out T[] actors) where T : StageActorBase
    {
        actors = [.. _actors.OfType<T>()];
        return actors.Length > 0;
    }

    /// <summary>Reads the live list: copy it before anybody comes or goes.</summary>
    public IEnumerable<T> GetActorsOfType<T>() where T : StageActorBase => _actors.OfType<T>();

    /// <summary>The type and all derived from it; reads the live list.</summary>
    public IEnumerable<StageActorBase> GetActorsOfType(Type type) => _actors.Where(type.IsInstanceOfType);

    /// <summary>Begins an actor. It is there, restored and registered, in the next frame.</summary>
    public StageObjectRoot? Create<T>(T? dataInitial, Transform parentTransform, NavMap navMap, Vector2 localPosition, Vector2 initialScale)
        where T : StageObjectData
    {
        if (dataInitial != null)
        {
            var scale = initialScale.LengthSquared() < SmallestScaleSquared ? Vector2.One : initialScale;
            return parent.CreateRoot(dataInitial, parentTransform, navMap, localPosition, scale);
        }
        Log.Error("data is null");
        return null;
    }

    /// <summary>Slimes and helpers as they are saved; butterflies and the like come anew each time.</summary>
    public List<StageActorRestoreData> BuildRestoreDataList()
    {
        var saved = new List<StageActorRestoreData>(_actors.Count);
        foreach (var actor in _actors)
        {
            if (!actor.Data.ShouldPersist || actor is not (StageActor_Slime or StageActor_Helper))
                continue;
            var data = new StageActorRestoreData();
            actor.GetDataForRestore(data);
            if (data.InitialStageObjectDataGuid.Length > 0 && !actor.IsCounted)
                saved.Add(data);
        }
        return saved;
    }

    void On10TickInOneSecond(float deltaTime) =>
        StageRegistry.Tick(_actors, static (actor, delta) => actor.On10TickInOneSecond(delta), deltaTime);

    void OnTickSec_ForSlowUpdate(float deltaTime) =>
        StageRegistry.Tick(_actors, static (actor, delta) => actor.OnTickSec_ForSlowUpdate(delta), deltaTime);

    void TellChange()
    {
        Slimes = [.. _actors.OfType<StageActor_Slime>()];
        OnActorListChanged?.Invoke();
    }

    void Unsubscribe(ManagerTime time)
    {
        time.UpdateTicker.On10TickInOneSecond -= On10TickInOneSecond;
        time.SlowUpdateTicker.OnTickSec -= OnTickSec_ForSlowUpdate;
    }

    int CountSlimes(bool inBungalow)
    {
        var count = 0;
        foreach (var slime in Slimes)
            count += slime.Context.IsInBungalow == inBungalow ? 1 : 0;
        return count;
    }
}
