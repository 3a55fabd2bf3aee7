namespace SlimeFarm;

/// <summary>What a helper does for the player. Work that somebody else has taken off its hands counts as done.</summary>
public abstract class ChoreCommand : CompositeCommand
{
    protected override void OnStepFailed(IStageCommand step) =>
        End(step is IValidatableCommand aimed && !aimed.IsValid() ? EStageCommandState.Success : EStageCommandState.Failed);

    /// <summary>Slimes may have again what the helper has claimed and not stored.</summary>
    protected void ReleaseFoods(StagePropFood? except = null)
    {
        Actor.Props.TryGetPropsReservedBy<StagePropFood>(Actor, out var foods);
        foreach (var food in foods.Where(food => food != except && !food.IsCounted))
            food.ClearReserveSafe(Actor);
    }
}
