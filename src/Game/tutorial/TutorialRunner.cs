/*
 * Plays the steps of a chapter in order and records each one once it has ended unbroken. RunAsync
 * resumes at the saved index and passes over steps already marked; RunFromStepAsync starts at a
 * named step and repeats what was done. Both go through Play, which logs failure and cancellation
 * instead of throwing.
 */
namespace SlimeFarm;

public abstract partial class TutorialRunner
{
    /// <summary>Plays this chapter alone, from where the player has left it.</summary>
    public Task RunAsync(TutorialContext ctx, CancellationToken token) => ctx.Progress.IsRunnerCompleted(RunnerId, RunnerVersion)
        ? Task.CompletedTask
        : Play(ctx, Math.Max(0, ctx.Progress.LoadStepIndex(RunnerId, RunnerVersion)), skipsCompleted: true, token);

    /// <summary>Plays it from a step on, also what the player has done before.</summary>
    public Task RunFromStepAsync(TutorialContext ctx, string progressKey, CancellationToken token)
    {
        if (progressKey.Length == 0)
            return Task.CompletedTask;
        if (Steps.FindIndex(step => step?.ProgressKey == progressKey) is >= 0 and var first)
            return Play(ctx, first, skipsCompleted: false, token);
        Log.Error("[TutorialRunner] ProgressKey not found: " + progressKey);
        return Task.CompletedTask;
    }

    async Task Play(TutorialContext ctx, int first, bool skipsCompleted, CancellationToken token)
    {
        try
        {
            for (var i = first; i < Steps.Count; i++)
            {
                if (Steps[i] is null && skipsCompleted)
                    Log.Warning($"[TutorialRunner] Null step at index {i}");
                if (Steps[i] is not { } step || (skipsCompleted && ctx.Progress.IsStepCompleted(step.ProgressKey, step.Version)))
                    continue;
                await PlayStep(step, ctx, token);
                // Points to the step after this one: if the chapter breaks off during step 2, the
                // saved index is still 2 and that step is played again from its start.
                ctx.Progress.SaveStepIndex(RunnerId, RunnerVersion, i + 1);
                ctx.Progress.MarkStepCompleted(step.ProgressKey, step.Version);
            }
            ctx.Progress.MarkCompleted(RunnerId, RunnerVersion);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"The chapter '{RunnerId}' failed");
        }
    }

    /// <summary>A step that was broken off ends like one that was done, but must not count.</summary>
    static async Task PlayStep(TutorialStep step, TutorialContext ctx, CancellationToken token)
    {
        token.ThrowIfCancellationRequested();
        // Must come before EnterAsync, since actions and conditions read the step from the
        // context.
        ctx.CurrentStep = step;
        await step.EnterAsync(ctx, token);
        await step.WaitCompleteAsync(ctx, token);
        await step.ExitAsync(ctx, token);
        token.ThrowIfCancellationRequested();
    }
}
