namespace SlimeFarm;

/// <summary>Goes on only when the actor has all of these items. To ask for nothing is a failure.</summary>
public sealed class CheckItemCountInInventoryCommand(IReadOnlyDictionary<EItemType, int> dic) : CommandBase
{
    readonly IReadOnlyDictionary<EItemType, int> _required = dic ?? throw new ArgumentException("dic is null");

    public override void Execute(StageObjectBase actor, float deltaTime) =>
        State = _required.Count > 0 && _required.All(item => actor.Inventory.HasItem(item.Key, item.Value))
            ? EStageCommandState.Success
            : EStageCommandState.Failed;

    public override CommandData? GetSaveData() => null;
}
