namespace SlimeFarm;

/// <summary>Tells a pile of dust how far the robot has got with it.</summary>
public sealed class StageActor_RobotCleanerInteraction(StageActor_RobotCleaner owner) : StageActorInteraction(owner)
{
    public override void TryCleaningDust(StagePropBase prop, float deltaTime, out float progress) =>
        progress = owner.Context.CleaningProgress;
}
