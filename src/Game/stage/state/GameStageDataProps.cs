using System.Collections;
using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>Every thing that stands or lies on the farm, filed under its exact class in the order in which it came.</summary>
public sealed partial class GameStageDataProps(GameStageData parent)
{
    readonly List<StagePropBase> _props = [];

    /// <summary>For each class a list of exactly that class, so that nobody has to cast or copy.</summary>
    readonly Dictionary<Type, IList> _byType = [];

    /// <summary>Takes the place of a prop with the same id: a successor is there while the old one still sinks.</summary>
    public void Register(StagePropBase prop)
    {
        if (StageRegistry.Find(_props, prop.InstanceID) is { } before)
            Unregister(before);
        _props.Add(prop);
        ListOf(prop.GetType()).Add(prop);
    }

    public void Unregister(StagePropBase prop)
    {
        if (_props.Remove(prop))
            ListOf(prop.GetType()).Remove(prop);
    }

    public void RegisterTimeEvent()
    {
        UnregisterTimeEvent();
        Services.Get<ManagerTime>().SlowUpdateTicker.OnTickSec += OnTickSec_ForSlowUpdate;
    }

    public void UnregisterTimeEvent() => Services.Get<ManagerTime>().SlowUpdateTicker.OnTickSec -= OnTickSec_ForSlowUpdate;

    /// <summary>A copy, which may be walked while props come and go.</summary>
    public List<StagePropBase> GetAll() => [.. _props];

    /// <summary>The live list of exactly this class: copy it before anything comes or goes.</summary>
    public IReadOnlyList<T> GetPropsOfType<T>() where T : StagePropBase => (List<T>)ListOf(typeof(T));

    /// <summary>The same for a class that is only known at run time.</summary>
    public IEnumerable<StagePropBase> GetPropsOfType(Type type) => (IEnumerable<StagePropBase>)ListOf(type);

    /// <summary>The buildings of a kind, read from the live list, stored ones too.</summary>
    public bool TryGet(EBuildingType type, out IEnumerable<StagePropBuilding> buildings)
    {
        buildings = GetPropsOfType<StagePropBuilding>().Where(building => building.BuildingType == type);
        return TryGetFirst(type, out _);
    }

    public bool TryGetFirst(EBuildingType type, [NotNullWhen(true)] out StagePropBuilding? building)
    {
        var buildings = GetPropsOfType<StagePropBuilding>();
        for (var i = 0; i < buildings.Count; i++)
        {
            if (buildings[i].BuildingType != type)
                continue;
            building = buildings[i];
            return true;
        }
        building = null;
        return false;
    }

    public bool TryGet(int instanceId, [NotNullWhen(true)] out StagePropBuilding? building) =>
        TryGet<StagePropBuilding>(instanceId, out building);

    public bool TryGet<T>(int foundInstanceId, [NotNullWhen(true)] out T? obj) where T : StagePropBase
    {
        obj = StageRegistry.Find((List<T>)ListOf(typeof(T)), foundInstanceId);
        return obj != null;
    }

    /// <summary>The props of a class that stand for an item, read from the live list.</summary>
    public bool TryGet<T>(EItemType type, out IEnumerable<T> items) where T : StagePropBase
    {
        items = GetPropsOfType<T>().Where(prop => prop.Data is StagePropData data && data.ItemType == type);
        return items.Any();
    }

    public bool TryGetPropsReservedBy<T>(StageObjectBase reserver, out T[] props) where T : StagePropBase
    {
        props = [.. GetPropsOfType<T>().Where(prop => prop.ReservedBy == reserver)];
        return props.Length > 0;
    }

    /// <summary>Of several at the same distance the oldest one.</summary>
    public T? FindNearest<T>(Vector2 position, Func<T, bool>? filter = null) where T : StagePropBase => FindNearest(position, filter, null);

    /// <summary>The nearest prop that can be reached from here.</summary>
    public T? FindNearestInteractable<T>(Vector2 position, Func<T, bool>? filter = null) where T : StagePropBase =>
        FindNearest(position, filter, static prop => prop.GetInteractRange());

    /// <summary>Begins a prop. It is there, restored and registered, in the next frame.</summary>
    public StageObjectRoot? Create<T>(
        T? dataInitial, Transform parentTransform, NavMap navMap, Vector2 localPosition, Vector2? initialScale = null)
        where T : StageObjectData
    {
        if (dataInitial != null)
            return parent.CreateRoot(dataInitial, parentTransform, navMap, localPosition, initialScale ?? Vector2.One);
        Log.Error("데이터 없음");
        return null;
    }

    /// <summary>The props alone; a farm's own save holds them in its root.</summary>
    public void SaveToFile(SaveFile file) => file.Set(nameof(GameStageDataProps), BuildRestoreDataList());

    public static bool LoadToFile(SaveFile file, [NotNullWhen(true)] out List<StagePropRestoreData>? list) =>
        file.TryGet(nameof(GameStageDataProps), out list);

    /// <summary>Everything that can be made again from its record.</summary>
    public List<StagePropRestoreData> BuildRestoreDataList()
    {
        var saved = new List<StagePropRestoreData>(_props.Count);
        foreach (var prop in _props)
        {
            var data = new StagePropRestoreData();
            prop.GetDataForRestore(data);
            if (data.InitialStageObjectDataGuid.Length > 0 && !prop.IsCounted)
                saved.Add(data);
        }
        return saved;
    }

    /// <summary>After a load nothing may be claimed by somebody who did not come back, nor hang in the air.</summary>
    public void ValidateAllPropState(GameStageDataActors dataActors)
    {
        foreach (var prop in GetAll())
        {
            var isInTheAir = prop.GetLocalPosition().Y > Yard.Terrace;
            if (isInTheAir || (prop.ReservedBy is { } reserver && !Exists(reserver.InstanceID)))
                prop.ClearReserve();
            if (isInTheAir || (prop.HasOwner && !Exists(prop.OwnerInstanceId)))
                prop.ClearOwner();
        }

        bool Exists(int id) => dataActors.Get(id) != null || StageRegistry.Find(_props, id) != null;
    }

    void OnTickSec_ForSlowUpdate(float deltaTime) =>
        StageRegistry.Tick(_props, static (prop, delta) =>
        {
            prop.UpdateBuffs(delta);
            prop.OnTickSec_ForSlowUpdate(delta);
        }, deltaTime);

    T? FindNearest<T>(Vector2 position, Func<T, bool>? filter, Func<T, float>? reach) where T : StagePropBase
    {
        T? nearest = null;
        var shortest = float.MaxValue;
        var props = GetPropsOfType<T>();
        for (var i = 0; i < props.Count; i++)
        {
            var distance = Vector2.Distance(position, props[i].GetWorldPosition());
            if (distance >= shortest || distance > (reach?.Invoke(props[i]) ?? float.MaxValue) || filter?.Invoke(props[i]) == false)
                continue;
            (nearest, shortest) = (props[i], distance);
        }
        return nearest;
    }

    IList ListOf(Type type)
    {
        if (!_byType.TryGetValue(type, out var list))
            _byType[type] = list = (IList)Activator.CreateInstance(typeof(List<>).MakeGenericType(type))!;
        return list;
    }
}
