namespace SlimeFarm;

/// <summary>The robot that sweeps the yard and brings lost gems home.</summary>
public sealed class StageActor_RobotCleaner : StageActor_Helper
{
    protected override EBuildingType Home => EBuildingType.RobotCleaner;

    public override void Setup(StageObjectRoot root)
    {
        base.Setup(root);
        Interaction = new StageActor_RobotCleanerInteraction(this);
        NavAgent.SetAgentDistance(0.01f, 0.01f, isOriginal: true);
    }

    /// <summary>It leaves with empty pockets.</summary>
    public override void Despawn()
    {
        this.TransferItemsToPlayer();
        base.Despawn();
    }

    /// <summary>It doesn't care who points at it.</summary>
    public override void ApplyOutlineEffect(bool show) { }
}

/// <summary>How the robot gets on with a pile of dust.</summary>
public sealed class StageActor_RobotCleanerInteraction(StageActor_RobotCleaner owner) : StageActorInteraction(owner)
{
    const float SecondsPerPile = 3;

    StagePropBase? _pile;
    float _swept;

    public override void TryCleaningDust(StagePropBase prop, float deltaTime, out float progress)
    {
        if (_pile != prop)
            (_pile, _swept) = (prop, 0);
        _swept += deltaTime;
        progress = _swept / SecondsPerPile;
    }
}
