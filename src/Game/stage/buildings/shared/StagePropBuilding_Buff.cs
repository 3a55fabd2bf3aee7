namespace SlimeFarm;

/// <summary>Shows what a building does for those who use it.</summary>
public abstract class StagePropBuilding_Buff<T> : StagePropBuilding_WithRecord<T> where T : Data_BuildingBase, new()
{
    protected override void OnAwake()
    {
        base.OnAwake();
        OnHover(Hover);
    }

    protected sealed override void Bind(T data)
    {
        OnBound(data);
        Controller.OnBuffed += HearBuffed;
        Controller.OnBuffUpdated += HearBuffUpdated;
    }

    protected sealed override void Unbind(T data)
    {
        Controller.OnBuffed -= HearBuffed;
        Controller.OnBuffUpdated -= HearBuffUpdated;
    }

    /// <summary>The building stands; it may have been doing something when the farm was left.</summary>
    protected virtual void OnBound(T data) { }

    /// <summary>It has done what it is there for, or has become another one.</summary>
    protected virtual void OnBuffed(T data) { }

    /// <summary>Its times have moved on.</summary>
    protected virtual void OnBuffUpdated(T data) { }

    protected virtual void Hover(bool isHovered) { }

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
