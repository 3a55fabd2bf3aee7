namespace SlimeFarm;

/// <summary>They bring all their gems to the farm house.</summary>
public sealed class CompanyAction_DropOwnGemsAtFarmHouse(Data_ContentSlimeCompany company) : CompanyAction(company, needsTime: true)
{
    readonly float _dir = GameRandom.Direction1D(1);

    protected override IEnumerable<IStageCommand> CreateCommandQueue(StageActorBase slime, int index) =>
        [new MoveToPositionCommand(PlaceInRow(Center, _dir, index)), new CallbackCommand(() => Drop(slime)), new IdleCommand(ActingTime)];

    static void Drop(StageActorBase slime)
    {
        slime.Interaction.ShowEmote(EBehaviorType.Pet);
        WorldMessageBroker.Publish(new StageDropItem(slime, slime.Inventory.Items, slime.GetGroundBelow()));
        foreach (var type in slime.Inventory.Items.Keys.ToArray())
            slime.Inventory.SetItemCount(type, 0);
    }
}
