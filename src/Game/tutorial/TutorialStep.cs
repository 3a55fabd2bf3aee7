namespace SlimeFarm;

public sealed partial class TutorialStep
{
    /// <summary>Everything that may be clicked on the way and at its end.</summary>
    public IEnumerable<string> TargetIds =>
        [.. Way.Where(static point => !point.IsForWatching).Select(static point => point.TargetId), TargetUiId, TargetWorldId];

    public Task EnterAsync(TutorialContext ctx, CancellationToken token) => Guard("begin", () => Run(EnterActions, ctx, token));

    /// <summary>Completes when the player has done what the step asks for.</summary>
    public Task WaitCompleteAsync(TutorialContext ctx, CancellationToken token) => Guard("condition", () =>
        CompleteCondition?.WaitAsync(ctx, token)
        ?? throw new InvalidOperationException("CompleteCondition is null. ProcessKey=" + ProgressKey));

    public Task ExitAsync(TutorialContext ctx, CancellationToken token) => Guard("end", async () =>
    {
        await Run(ExitActions, ctx, token);
        ctx.CurrentStep = null;
    });

    /// <summary>The step to go back to, unless the rollback condition comes to hold before the token ends the wait.</summary>
    public async Task<TutorialStep?> GetRollbackStepIfNeededAsync(TutorialContext ctx, CancellationToken token)
    {
        if (RollbackStep == null || RollbackCondition == null)
            return RollbackStep;
        await Guard("rollback", () => RollbackCondition.WaitAsync(ctx, token));
        return token.IsCancellationRequested ? RollbackStep : null;
    }

    static async Task Run(List<TutorialAction> actions, TutorialContext ctx, CancellationToken token)
    {
        foreach (var action in actions)
        {
            token.ThrowIfCancellationRequested();
            await action.RunAsync(ctx, token);
        }
    }

    /// <summary>A broken record may cost a hint, but never the rest of the chapter.</summary>
    async Task Guard(string name, Func<Task> part)
    {
        try
        {
            await part();
        }
        catch (Exception e)
        {
            Log.Exception(e, $"The {name} of the lesson '{ProgressKey}' failed");
        }
    }
}
