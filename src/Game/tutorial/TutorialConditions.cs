/*
 * Lets a lesson's step wait for the player: WaitAsync runs the condition's Watch and logs what
 * goes wrong there. Conditions on a state test the query or the presenter through Wait.Until, so
 * what was done beforehand counts. Those on an event hear the bus through WaitForEvent from the
 * moment Watch is called, so what was announced earlier is lost to them. Counters are locals of
 * Watch held by its predicate, so a repeated wait counts afresh.
 */
using System.Globalization;

namespace SlimeFarm;

public abstract partial class TutorialCondition
{
    /// <summary>Completes when the condition holds, and also when the wait is broken off or fails.</summary>
    public async Task WaitAsync(TutorialContext ctx, CancellationToken token)
    {
        try
        {
            await Watch(ctx, token);
        }
        catch (Exception e)
        {
            // A cancelled wait lands here as well, and the task still ends normally, so the caller
            // must look at the token itself, as TutorialRunner.PlayStep does.
            Log.Exception(e, $"{GetType().Name} of the lesson '{ctx.CurrentStep?.ProgressKey}' failed");
        }
    }

    protected abstract Task Watch(TutorialContext ctx, CancellationToken token);

    /// <summary>Completes inside the announcement of the first event that counts.</summary>
    protected static async Task WaitForEvent(TutorialContext ctx, CancellationToken token, Predicate<TutorialEvent> counts)
    {
        var met = new TaskCompletionSource();
        ctx.Bus.OnEvent += Hear;
        try
        {
            await met.Task.WaitAsync(token);
        }
        finally
        {
            ctx.Bus.OnEvent -= Hear;
        }

        void Hear(TutorialEvent e)
        {
            // The first test keeps a later event from calling SetResult again, which would throw,
            // and from running predicates that count as they test.
            if (!met.Task.IsCompleted && counts(e))
                met.SetResult();
        }
    }

    /// <summary>
    /// An empty partOfId is left out because every string contains the empty one, and any click
    /// would match.
    /// </summary>
    protected static Task WaitForClick(TutorialContext ctx, CancellationToken token, TutorialEventType type, string id, string partOfId) =>
        WaitForEvent(ctx, token, e => e.Type == type && e.Id.Length > 0
            && (e.Id == id || (partOfId.Length > 0 && e.Id.Contains(partOfId, StringComparison.Ordinal))));
}

public sealed partial class ImmediateCondition
{
    protected override Task Watch(TutorialContext ctx, CancellationToken token) => Task.CompletedTask;
}

public sealed partial class WaitBuildingPurchasedCondition
{
    /// <summary>The building counts when its placing has ended.</summary>
    protected override Task Watch(TutorialContext ctx, CancellationToken token) => Wait.Until(
        () => !ctx.Query.IsPlacing() && ctx.Query.HasBuilding(TargetBuildingType, RequireInstalled)
            && ctx.Query.GetBuildingCount(TargetBuildingType) >= RequireInstalledCount,
        token);
}

public sealed partial class WaitFarmFieldPlantedCondition
{
    protected override Task Watch(TutorialContext ctx, CancellationToken token) =>
        Wait.Until(() => ctx.Query.IsFarmFieldPlanted(TargetCrop), token);
}

public sealed partial class WaitFarmFieldWateredCondition
{
    protected override Task Watch(TutorialContext ctx, CancellationToken token) => Wait.Until(ctx.Query.IsAnyFarmFieldWatered, token);
}

public sealed partial class WaitFarmFieldGrowUpCompleteCondition
{
    /// <summary>There is no use in waiting for a field on which nothing grows.</summary>
    protected override Task Watch(TutorialContext ctx, CancellationToken token) => Wait.Until(
        () => !ctx.Query.IsFarmFieldPlanted(TargetCrop)
            || (TargetCrop == null ? ctx.Query.IsAnyFarmFieldCropGrown() : ctx.Query.IsFarmFieldCropGrown(TargetCrop)),
        token);
}

public sealed partial class WaitFarmFieldHarvestedCondition
{
    protected override Task Watch(TutorialContext ctx, CancellationToken token)
    {
        var harvestedCount = 0;
        // Food near the field ends the wait at the next event of any type. Otherwise harvests of
        // the wanted crop add up, as && stops before the addition for others: with a minimum of 5,
        // harvests of 2 and 3 give 2, then 5, which is enough. A harvest whose payload is not a
        // crop and a count suffices at once, whatever the minimum, if no crop is asked for.
        return WaitForEvent(ctx, token, e => ctx.Query.ExistsFoodNearField() || e switch
        {
            { Type: not TutorialEventType.FarmField_Harvested } => false,
            { Payload: (string crop, int count) } =>
                (TargetCrop == null || crop == TargetCrop.guid) && (harvestedCount += count) >= MinimumHarvestCount,
            _ => TargetCrop == null,
        });
    }
}

public sealed partial class WaitForUIPanelShowCondition
{
    protected override Task Watch(TutorialContext ctx, CancellationToken token) =>
        Wait.Until(() => ctx.Presenter.IsShowUI(PanelType), token);
}

public sealed partial class WaitItemPickupCondition
{
    protected override Task Watch(TutorialContext ctx, CancellationToken token)
    {
        var left = RequiredCount;
        // An id that is no EItemType passes as the wanted one. With 3 required, two pickups of 2
        // leave 1 and then -1, which ends the wait.
        return WaitForEvent(ctx, token, e =>
            e.Type == TutorialEventType.ItemPickup
            && (ItemType == EItemType.None || !Enum.TryParse<EItemType>(e.Id, out var picked) || picked == ItemType)
            && (!WaitForMultipleCount || (left -= CountOf(e.Payload)) <= 0));
    }

    static int CountOf(object? payload)
    {
        try
        {
            // Null converts to 0, so a pickup without payload brings a counted wait no nearer;
            // what can't be converted counts as 1.
            return Convert.ToInt32(payload, CultureInfo.InvariantCulture);
        }
        catch (Exception e) when (e is InvalidCastException or FormatException or OverflowException)
        {
            Log.Exception(e, "Counting what was picked up failed");
            return 1;
        }
    }
}

public sealed partial class WaitSlimeCommandCompleteCondition
{
    /// <summary>
    /// The command is known by its bare class name, so renaming a command class means changing the
    /// lessons that name it.
    /// </summary>
    protected override Task Watch(TutorialContext ctx, CancellationToken token) => WaitForEvent(ctx, token, e =>
        e.Type == TutorialEventType.SlimeCommand_Complete
        && (TargetSlimeInstanceID.Length == 0 || e.Id == TargetSlimeInstanceID)
        && (!CheckCommandType || TargetCommandType.Length == 0 || e.Payload?.GetType().Name == TargetCommandType));
}

public sealed partial class WaitSlimeCommandPetCondition
{
    protected override Task Watch(TutorialContext ctx, CancellationToken token)
    {
        var left = WaitForMultiplePets ? RequiredPetCount : 1;
        // Pets of other slimes don't lower the count, because the decrement comes last.
        return WaitForEvent(ctx, token, e =>
            e.Type == TutorialEventType.SlimeCommand_Pet
            && (TargetSlimeInstanceID.Length == 0 || e.Id == TargetSlimeInstanceID)
            && --left <= 0);
    }
}

public sealed partial class WaitUiClickCondition
{
    /// <summary>
    /// The condition's own target goes before that of the step, which is read once, when the wait
    /// begins; CurrentStep must be set by then.
    /// </summary>
    protected override Task Watch(TutorialContext ctx, CancellationToken token) =>
        WaitForClick(ctx, token, EventType, TargetUiId.Length > 0 ? TargetUiId : ctx.CurrentStep!.TargetUiId, IncludeTargetString);
}

public sealed partial class WaitWorldClickCondition
{
    protected override Task Watch(TutorialContext ctx, CancellationToken token) =>
        WaitForClick(ctx, token, EventType, TargetWorldId.Length > 0 ? TargetWorldId : ctx.CurrentStep!.TargetWorldId, IncludeTargetString);
}
