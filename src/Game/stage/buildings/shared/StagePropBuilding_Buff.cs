namespace SlimeFarm;

/// <summary>Shows what a building does for those who use it. It follows the building's record from the moment it stands.</summary>
public abstract class StagePropBuilding_Buff<T> : StageObjectComponent where T : Data_BuildingBase, new()
{
    Data_BuildingBuffControllerBase<T>? _controller;

    /// <summary>None until the building stands.</summary>
    public T? InstanceData { get; private set; }

    protected abstract Data_BuildingBuffControllerBase<T>? Controller { get; }

    protected override void OnAwake()
    {
        base.OnAwake();
        OnStanding(Init);
        OnHover(Hover);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Forget();
    }

    /// <summary>The building stands; it may have been doing something when the farm was left.</summary>
    protected virtual void OnBound(T data) { }

    /// <summary>It has done what it is there for, or has become another one.</summary>
    protected virtual void OnBuffed(T data) { }

    /// <summary>Its times have moved on.</summary>
    protected virtual void OnBuffUpdated(T data) { }

    protected virtual void Hover(bool isHovered) { }

    void Init()
    {
        Forget();
        _controller = Controller;
        InstanceData = _controller?.GetOrAddInstanceData(BuildingProp.InstanceID);
        if (_controller == null || InstanceData == null)
            return;
        OnBound(InstanceData);
        _controller.OnBuffed += HearBuffed;
        _controller.OnBuffUpdated += HearBuffUpdated;
    }

    void Forget()
    {
        if (_controller == null)
            return;
        _controller.OnBuffed -= HearBuffed;
        _controller.OnBuffUpdated -= HearBuffUpdated;
    }

    void HearBuffed(T data)
    {
        if (data == InstanceData)
            OnBuffed(data);
    }

    void HearBuffUpdated(T data)
    {
        if (data == InstanceData)
            OnBuffUpdated(data);
    }
}
