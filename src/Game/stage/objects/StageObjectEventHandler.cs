using R3;

namespace SlimeFarm;

/// <summary>Holds an object's subscriptions, which end with it.</summary>
public class StageObjectEventHandler(StageObjectBase parent)
{
    protected StageObjectBase Parent => parent;

    protected CompositeDisposable Disposables { get; } = [];

    /// <summary>Ends all subscriptions; new ones may follow.</summary>
    public void Clear() => Disposables.Clear();
}
