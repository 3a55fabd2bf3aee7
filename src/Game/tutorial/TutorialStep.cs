namespace SlimeFarm;

public sealed partial class TutorialStep
{
    /// <summary>Everything that may be clicked on the way and at its end.</summary>
    public IEnumerable<string> TargetIds => [.. Way.Select(static point => point.TargetId), TargetUiId, TargetWorldId];

    /// <summary>Completes when the player has done what the step asks for and its last actions have run.</summary>
    public async Task PlayAsync(TutorialContext ctx, CancellationToken token)
    {
        ctx.CurrentStep = this;
        await Guard("begin", () => Run(EnterActions, ctx, token));
        await Guard("condition", () => CompleteCondition?.WaitAsync(ctx, token) ?? Task.CompletedTask);
        await Guard("end", () => Run(ExitActions, ctx, token));
    }

    static async Task Run(List<TutorialAction> actions, TutorialContext ctx, CancellationToken token)
    {
        foreach (var action in actions)
        {
            await action.RunAsync(ctx, token);
            token.ThrowIfCancellationRequested();
        }
    }

    /// <summary>A broken record may cost a hint, but never the rest of the chapter.</summary>
    async Task Guard(string name, Func<Task> part)
    {
        try
        {
            await part();
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Exception(e, $"The {name} of the lesson '{ProgressKey}' failed");
        }
    }
}
