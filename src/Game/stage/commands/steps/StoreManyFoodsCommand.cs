namespace SlimeFarm;

/// <summary>Lets a load of foods hop into a building, one after another. It fails at the first one that the actor no longer holds.</summary>
public sealed class StoreManyFoodsCommand(StagePropFood[] founds, StagePropBuilding storage, float delayBetweenAnimations) : CommandBase
{
    int _storedCount;
    float _untilNext;

    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        if (_storedCount == founds.Length)
        {
            State = founds.Length == 0 ? EStageCommandState.Failed : EStageCommandState.Success;
            return;
        }
        State = EStageCommandState.Running;
        if ((_untilNext -= deltaTime) > 0)
            return;
        _untilNext = delayBetweenAnimations;
        var one = new StoreOneFoodCommand(founds[_storedCount++], storage);
        one.Execute(actor, deltaTime);
        if (one.State == EStageCommandState.Failed)
            State = EStageCommandState.Failed;
    }

    public override CommandData? GetSaveData() => null;
}
