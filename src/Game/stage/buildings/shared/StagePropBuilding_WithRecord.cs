namespace SlimeFarm;

/// <summary>Shows what a building remembers. It follows the building's record from the moment it stands.</summary>
public abstract class StagePropBuilding_WithRecord<T> : StageObjectComponent where T : Data_BuildingBase, new()
{
    /// <summary>None until the building stands.</summary>
    public T? InstanceData { get; private set; }

    /// <summary>The keeper of the record.</summary>
    protected Data_BuildingControllerBase<T> Controller { get; private set; } = null!;

    protected override void OnAwake()
    {
        base.OnAwake();
        OnStanding(FindRecord);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        LeaveRecord();
    }

    /// <summary>The building stands, for the first time or again: shows the record from the start and listens to it.</summary>
    protected abstract void Bind(T data);

    /// <summary>Stops listening.</summary>
    protected virtual void Unbind(T data) { }

    void FindRecord()
    {
        LeaveRecord();
        if (Contents is not { } farm)
            return;
        Controller = (Data_BuildingControllerBase<T>)BuildingKinds.Of(BuildingProp.BuildingType).Controller!(farm);
        InstanceData = Controller.GetOrAddInstanceData(BuildingProp.InstanceID);
        if (InstanceData != null)
            Bind(InstanceData);
    }

    void LeaveRecord()
    {
        if (InstanceData != null)
            Unbind(InstanceData);
    }
}
