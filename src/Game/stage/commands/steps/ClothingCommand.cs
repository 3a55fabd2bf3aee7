namespace SlimeFarm;

/// <summary>Slimes have nothing to put on. It never begins and cannot be cancelled, so it holds its runner until that is flushed.</summary>
public sealed class ClothingCommand : CommandBase
{
    public override void Execute(StageObjectBase actor, float deltaTime) { }

    public override void Cancel() { }
}
