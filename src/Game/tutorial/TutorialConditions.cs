namespace SlimeFarm;

public abstract partial class TutorialCondition
{
    /// <summary>Completes when the condition holds.</summary>
    public abstract Task WaitAsync(TutorialContext ctx, CancellationToken token);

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
            if (!met.Task.IsCompleted && counts(e))
                met.SetResult();
        }
    }

    protected static Task WaitForClick(TutorialContext ctx, CancellationToken token, TutorialEventType type, string id, string partOfId) =>
        WaitForEvent(ctx, token, e => e.Type == type && e.Id.Length > 0
            && (e.Id == id || (partOfId.Length > 0 && e.Id.Contains(partOfId, StringComparison.Ordinal))));

    protected static Task WaitForField(TutorialContext ctx, CancellationToken token, Predicate<Data_FarmField> isMeant) =>
        Wait.Until(() => ctx.Stage.Data.Contents.Context.FarmFieldController.DataInstanceDic.Values.Any(field => isMeant(field)), token);
}

public sealed partial class ImmediateCondition
{
    public override Task WaitAsync(TutorialContext ctx, CancellationToken token) => Task.CompletedTask;
}

public sealed partial class WaitBuildingPurchasedCondition
{
    /// <summary>The building counts when its placing has ended.</summary>
    public override Task WaitAsync(TutorialContext ctx, CancellationToken token)
    {
        return Wait.Until(() => !ctx.Stage.Managers.Cursor.IsWorking && HasEnough(), token);

        bool HasEnough() =>
            ctx.Stage.Data.Props.TryGet(TargetBuildingType, out var buildings)
            && buildings.Count() >= RequireInstalledCount
            && (!RequireInstalled || buildings.Any(static building => building.IsInstalled));
    }
}

public sealed partial class WaitFarmFieldPlantedCondition
{
    public override Task WaitAsync(TutorialContext ctx, CancellationToken token) =>
        WaitForField(ctx, token, field => field.IsActive() && (TargetCrop == null || field.CropGuid == TargetCrop.guid));
}

public sealed partial class WaitFarmFieldWateredCondition
{
    public override Task WaitAsync(TutorialContext ctx, CancellationToken token) =>
        WaitForField(ctx, token, static field => field.IsActive() && (field.IsWatered || field.IsDone));
}

public sealed partial class WaitFarmFieldGrowUpCompleteCondition
{
    /// <summary>There is no use in waiting for a field on which nothing grows.</summary>
    public override Task WaitAsync(TutorialContext ctx, CancellationToken token)
    {
        var fields = ctx.Stage.Data.Contents.Context.FarmFieldController.DataInstanceDic.Values;
        return Wait.Until(() => !fields.Any(IsMeant) || fields.Any(field => IsMeant(field) && field.IsDone), token);

        bool IsMeant(Data_FarmField field) => field.IsActive() && (TargetCrop == null || field.CropGuid == TargetCrop.guid);
    }
}

public sealed partial class WaitFarmFieldHarvestedCondition
{
    public override Task WaitAsync(TutorialContext ctx, CancellationToken token)
    {
        var harvested = 0;
        if (ctx.Stage.Data.Props.GetPropsOfType<StagePropFood>().Count > 0)
            return Task.CompletedTask;
        return WaitForEvent(ctx, token, e =>
        {
            if (e is not { Type: TutorialEventType.FarmField_Harvested, Payload: (string crop, int count) })
                return false;
            if (TargetCrop != null && crop != TargetCrop.guid)
                return false;
            harvested += count;
            return harvested >= MinimumHarvestCount;
        });
    }
}

public sealed partial class WaitForUIPanelShowCondition
{
    public override Task WaitAsync(TutorialContext ctx, CancellationToken token) =>
        Wait.Until(() => ctx.Stage.Managers.UI.IsShow(PanelType), token);
}

public sealed partial class WaitItemPickupCondition
{
    public override Task WaitAsync(TutorialContext ctx, CancellationToken token)
    {
        var left = WaitForMultipleCount ? RequiredCount : 1;
        return WaitForEvent(ctx, token, e =>
            e is { Type: TutorialEventType.ItemPickup, Payload: int count }
            && (ItemType == EItemType.None || e.Id == ItemType.ToString())
            && (left -= count) <= 0);
    }
}

public sealed partial class WaitSlimeCommandCompleteCondition
{
    public override Task WaitAsync(TutorialContext ctx, CancellationToken token) => WaitForEvent(ctx, token, e =>
        e.Type == TutorialEventType.SlimeCommand_Complete
        && (TargetSlimeInstanceID.Length == 0 || e.Id == TargetSlimeInstanceID)
        && (!CheckCommandType || TargetCommandType.Length == 0 || e.Payload?.GetType().Name == TargetCommandType));
}

public sealed partial class WaitSlimeCommandPetCondition
{
    public override Task WaitAsync(TutorialContext ctx, CancellationToken token)
    {
        var left = WaitForMultiplePets ? RequiredPetCount : 1;
        return WaitForEvent(ctx, token, e =>
            e.Type == TutorialEventType.SlimeCommand_Pet
            && (TargetSlimeInstanceID.Length == 0 || e.Id == TargetSlimeInstanceID)
            && --left <= 0);
    }
}

public sealed partial class WaitUiClickCondition
{
    public override Task WaitAsync(TutorialContext ctx, CancellationToken token) =>
        WaitForClick(ctx, token, EventType, TargetUiId.Length > 0 ? TargetUiId : ctx.CurrentStep.TargetUiId, IncludeTargetString);
}

public sealed partial class WaitWorldClickCondition
{
    public override Task WaitAsync(TutorialContext ctx, CancellationToken token) =>
        WaitForClick(ctx, token, EventType, TargetWorldId.Length > 0 ? TargetWorldId : ctx.CurrentStep.TargetWorldId, IncludeTargetString);
}
