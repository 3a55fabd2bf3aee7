namespace SlimeFarm.Game.Tests.Tutorial;

/// <summary>How long finger and boxes hold a step back.</summary>
[Collection("Loop")]
public sealed class LessonHintTests : IDisposable
{
    readonly WholeGame _game = new();
    readonly TutorialContext _ctx;

    public LessonHintTests()
    {
        var farm = _game.BeginFarm();
        using var loop = FrameLoop.Enter();
        _ctx = TutorialContext.For(farm);
    }

    static string? PointedTo =>
        Services.Get<ManagerUI>().TryGetView<UIPanelTutorialFingerView>(EUIPanel.TutorialFinger, out var view)
            ? view.Target?.Control?.Name
            : null;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void AMissingTargetHoldsTheStepOnlyForAWhileAndIsStillFoundLater()
    {
        var waiting = Begin(new ShowFingerAction { MaxWaitTime = 1 }, new TutorialStep { TargetUiId = "Late" });
        _game.Player.Wait(0.8f);
        Assert.False(waiting.IsCompleted);
        _game.Player.Wait(0.4f);
        Assert.True(waiting.IsCompleted);

        waiting = Begin(new ShowFingerAction(), _ctx.CurrentStep!);
        Ui.Main.Add(new Pressable { Name = "Late", Size = new Vector2(50) });
        _game.Player.Wait(0.3f);
        Assert.Equal((true, "Late"), (waiting.IsCompleted, PointedTo));
    }

    [Fact]
    public void ABoxThatIsWaitedForHasTheFingerOnItsButtonUntilItIsAnswered()
    {
        var waiting = Begin(
            new ShowDialogBoxAction(), new TutorialStep { TargetUiId = "Ok", CompleteCondition = new ImmediateCondition() });
        _game.Player.Wait(1);
        Assert.Equal((false, "Ok"), (waiting.IsCompleted, PointedTo));

        _game.Player.Press(Key.Return);
        _game.Player.Wait(0.3f);
        Assert.Equal((true, null), (waiting.IsCompleted, PointedTo));
    }

    [Fact]
    public void ABoxThatIsOnlyShownLetsTheStepListenBeforeItCanBeAnswered()
    {
        var showing = Begin(
            new ShowMessageBoxAction { Mode = ShowBoxAction.WaitMode.ShowOnly },
            new TutorialStep { TargetUiId = "Ok", CompleteCondition = new WaitUiClickCondition() });

        _game.Player.WaitUntil(static () => Ui.Find("Ok") != null);
        Assert.True(showing.IsCompleted);
        _game.Player.Wait(1);
        Assert.Equal("Ok", PointedTo);
    }

    Task Begin(TutorialAction action, TutorialStep step)
    {
        using var loop = FrameLoop.Enter();
        _ctx.CurrentStep = step;
        return action.RunAsync(_ctx, default);
    }
}
