namespace SlimeFarm;

/// <summary>
/// Lets a load of foods hop into a building, one after another. It fails at the first one that the actor no longer holds.
/// </summary>
public sealed class StoreManyFoodsCommand(StagePropFood[] founds, StagePropBuilding storage, float delayBetweenAnimations) : CommandBase
{
    int _storedCount;
    float _untilNext;

    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        State = EStageCommandState.Running;
        if ((_untilNext -= deltaTime) > 0)
            return;
        if (_storedCount == founds.Length)
        {
            State = founds.Length == 0 ? EStageCommandState.Failed : EStageCommandState.Success;
            return;
        }
        var one = new StoreOneFoodCommand(founds[_storedCount++], storage);
        _untilNext = _storedCount < founds.Length ? delayBetweenAnimations : StoreOneFoodCommand.HopSeconds; // the last is seen to land
        one.Execute(actor, deltaTime);
        if (one.State == EStageCommandState.Failed)
            State = EStageCommandState.Failed;
    }

    public override CommandData? GetSaveData() => null;
}
