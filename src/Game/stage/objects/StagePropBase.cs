namespace SlimeFarm;

/// <summary>A stage object without a mind: buildings, crops, food, gems, decorations.</summary>
public abstract class StagePropBase : StageObjectBase
{
    /// <summary>What every prop saves of its own.</summary>
    public abstract class PropInstancePropertiesBase
    {
        /// <summary>May be stored in a building.</summary>
        public bool IsPossibleToArchive { get; set; } = true;
    }

    /// <summary>Once a game second.</summary>
    public virtual void OnTickSec_ForSlowUpdate(float deltaTime) { }

    public override bool Interact(StageActorBase actor, float deltaTime, out float progress)
    {
        Log.Warning($"[StagePropBase] no managed Interact : {GetType().Name} {actor.ObjectName}");
        progress = 0;
        return false;
    }

    public override void OnMouseLeftUp() => WorldMessageBroker.Publish(new StagePropMouseUp(this));

    public override void GetDataForRestore(StageObjectRestoreDataBase? data)
    {
        if (data is StagePropRestoreData prop)
            Viewer.GetDataForRestore(prop);
        base.GetDataForRestore(data);
    }

    public override void Restore(StageObjectRestoreDataBase? data)
    {
        base.Restore(data);
        if (data is StagePropRestoreData prop)
            Viewer.Restore(prop);
    }
}
