namespace SlimeFarm;

/// <summary>
/// Leads a new player through the chapters, step by step. Whenever the farm comes back into play, the step that is due is taken up anew:
/// it finds for itself what has been done meanwhile.
/// </summary>
public sealed class GameStageTutorialController(GameStage owner) : IDisposable
{
    const float Breath = 0.5f;

    CancellationTokenSource? _run;

    public bool IsRunning => _run != null;

    GameStageDataPlayer_Tutorial Record => owner.Data.Player.Context.Tutorial;

    public void Start()
    {
        Stop();
        var ctx = new TutorialContext(owner);
        TutorialBusRouter.SetCurrent(ctx.Bus);
        TutorialGateRouter.SetCurrent(ctx.InputGate);
        _run = new CancellationTokenSource();
        Play(ctx, _run.Token).Forget("Playing the lessons");
    }

    /// <summary>The player is free; what he has learnt stays marked.</summary>
    public void Stop()
    {
        if (_run == null)
            return;
        _run.Cancel();
        _run = null;
        TutorialBusRouter.Clear();
        TutorialGateRouter.Clear();
        owner.UI.HideFinger();
    }

    public void Dispose() => Stop();

    async Task Play(TutorialContext ctx, CancellationToken token)
    {
        try
        {
            var chapter = FindNextChapter();
            while (chapter != null)
            {
                await PlayChapter(chapter, ctx, token);
                chapter = FindNextChapter(); // and begins its record: a save without that would look as if all were done
                if (chapter == null)
                    Finish();
                await owner.Save(notiToUser: false);
                if (chapter != null)
                    await Clocks.Scaled.Delay(Breath, token);
            }
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Exception(e, "The lessons failed");
            Stop();
        }
    }

    void Finish()
    {
        Stop();
        owner.Logic.OnTutorialAllFinish();
    }

    TutorialRunnerMobile? FindNextChapter() => Record.FindNextRunner(owner.Data.MasterData.DataTutorialRunners);

    async Task PlayChapter(TutorialRunnerMobile chapter, TutorialContext ctx, CancellationToken token)
    {
        var progress = Record.GetOrCreateProgress(chapter.RunnerId, chapter.RunnerVersion);
        (Record.CurrentRunnerId, Record.CurrentRunnerVersion) = (chapter.RunnerId, chapter.RunnerVersion);
        for (var i = Math.Max(0, progress.NextStepIndex); i < chapter.Steps.Count; i++)
        {
            progress.NextStepIndex = i;
            if (chapter.Steps[i] is not { } step || progress.IsStepCompleted(step))
                continue;
            await step.PlayAsync(ctx, token);
            token.ThrowIfCancellationRequested();
            progress.MarkStepCompleted(step);
        }
        progress.IsCompleted = true;
        (Record.CurrentRunnerId, Record.CurrentRunnerVersion) = ("", 0);
    }
}
