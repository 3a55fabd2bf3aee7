/*
 * Checks the order in which a CommandRunner begins, ends, parks and resumes commands. Its four
 * events write into _heard, so a test can compare whole histories, and Tick moves the runner on in
 * steps of 0.1. TestCommand plays the work: it stays Running until its constructor argument or End
 * gives it another state, and it counts its steps and resumptions. The number of ticks is
 * therefore part of what a test expects.
 */
using SlimeFarm.Game.Tests.Actors;

namespace SlimeFarm.Game.Tests.Commands;

[Collection("Loop")]
public sealed class CommandRunnerTests
{
    readonly List<string> _heard = [];
    readonly CommandRunner _runner;

    public CommandRunnerTests()
    {
        _runner = new CommandRunner(new ActorYard().Create());
        _runner.OnCommandBegin += (command, _) => _heard.Add($"begin {command}");
        _runner.OnCommandSuccess += (command, _) => _heard.Add($"success {command}");
        _runner.OnCommandFailed += (command, _) => _heard.Add($"failed {command}");
        _runner.OnCommandCancelled += (command, _) => _heard.Add($"cancelled {command}");
    }

    /// <summary>
    /// The first tick begins and ends a, the second has time to begin b. After a plain Failed, b
    /// does not begin and a is also reported as cancelled; the two NextStep states report one end
    /// and let b follow.
    /// </summary>
    [Theory]
    [InlineData(EStageCommandState.Success, "begin a", "success a", "begin b")]
    [InlineData(EStageCommandState.Failed, "begin a", "failed a", "cancelled a")]
    [InlineData(EStageCommandState.CancelledAndNextStep, "begin a", "cancelled a", "begin b")]
    [InlineData(EStageCommandState.FailedAndNextStep, "begin a", "failed a", "begin b")]
    public void WhatFollowsDependsOnHowACommandEnds(EStageCommandState end, params string[] expected)
    {
        _runner.Enqueue(new TestCommand("a", end));
        _runner.Enqueue(new TestCommand("b"));

        Tick(2);

        Assert.Equal(expected, _heard);
    }

    [Fact]
    public void AnEmergencyPushesTheWorkAsideAndBringsItBack()
    {
        var (work, emergency) = (new TestCommand("work"), new TestCommand("emergency"));
        _runner.Enqueue(work);
        _runner.Enqueue(new TestCommand("next"));
        Tick();

        // This emergency never ends by itself. The next one takes its place, and the history below
        // shows no event for its end.
        _runner.PauseAndExecuteEmergency(new TestCommand("replaced"));
        Tick();
        _runner.PauseAndExecuteEmergency(emergency);
        Tick();
        Assert.Equal((EStageCommandState.Running, 1), (work.State, work.Steps));

        emergency.End(EStageCommandState.CancelledAndNextStep);
        // One tick ends the emergency and the next runs the work again, which makes its second
        // step; the history has no second begin for it.
        Tick(2);
        Assert.Equal((false, work, 2), (_runner.IsEmergencyMode, _runner.CurrentCommand, work.Steps));

        work.End(EStageCommandState.Success);
        Tick(2);
        Assert.Equal(
            ["begin work", "begin replaced", "begin emergency", "cancelled emergency", "success work", "begin next"], _heard);
    }

    [Fact]
    public void WhoWasTakenOverLooksAfterwardsAsItDidBefore()
    {
        var work = new TestCommand("sleep");
        _runner.Enqueue(work);
        Tick();
        // The runner is active already, so this must not count as a resumption.
        _runner.SetActive(true);
        Assert.Equal(0, work.Resumed);

        _runner.SetActive(false);
        Tick(5);
        _runner.SetActive(true);

        Assert.Equal((1, 1), (work.Resumed, work.Steps));
    }

    [Fact]
    public void WorkThatEndsInTheStepThatCallsForTheEmergencyIsNotRunAgain()
    {
        TestCommand work = null!;
        work = new TestCommand("work", act: () =>
        {
            // TestCommand calls act before it sets State, so the work is pushed aside first and
            // only then turns out to be finished. Its success is reported after the emergency,
            // without a second step.
            _runner.PauseAndExecuteEmergency(new TestCommand("emergency", EStageCommandState.Success));
            work.End(EStageCommandState.Success);
        });
        _runner.Enqueue(work);

        Tick(4);

        Assert.Equal(1, work.Steps);
        Assert.Equal(["begin work", "begin emergency", "success emergency", "success work"], _heard);
    }

    [Fact]
    public void ClearingGivesUpTheWorkBehindAnEmergencyToo()
    {
        var work = new TestCommand("work");
        _runner.Enqueue(work);
        Tick();
        _runner.PauseAndExecuteEmergency(new TestCommand("emergency"));
        Tick();

        _runner.Clear();

        Assert.Equal(EStageCommandState.Failed, work.State);
        Assert.True(_runner is { IsIdle: true, IsEmergencyMode: false });
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ACommandThatRefusesToBeCancelledStaysWithWhatFollowsIt(bool isParked)
    {
        // Its Cancel answers None instead of Failed, and the runner then has to keep it, whether
        // it is current or parked behind an emergency.
        var stubborn = new TestCommand("stubborn", isStubborn: true);
        _runner.Enqueue(stubborn);
        _runner.Enqueue(new TestCommand("next"));
        Tick();
        if (isParked)
            _runner.PauseAndExecuteEmergency(new TestCommand("emergency"));

        _runner.Clear();
        Assert.Same(stubborn, _runner.CurrentCommand);

        stubborn.End(EStageCommandState.Success);
        Tick(2);
        Assert.Equal("begin next", _heard[^1]);
    }

    [Fact]
    public void ACommandMayClearTheRunnerThatRunsIt()
    {
        _runner.Enqueue(new CallbackCommand(_runner.Clear));
        // This command would run forever once begun, so an idle runner proves that the queue was
        // emptied too.
        _runner.Enqueue(new TestCommand("next"));
        Tick(2);
        Assert.True(_runner.IsIdle);
    }

    [Fact]
    public void AnEndlessQueueStopsGrowing()
    {
        for (var i = 0; i < 200; i++)
            _runner.Enqueue(new CallbackCommand(() => _heard.Add("done")));
        // There are as many ticks as commands, so the count of 101 comes from the queue's limit
        // and not from a lack of time.
        Tick(200);
        Assert.Equal(101, _heard.Count(what => what == "done"));
    }

    [Fact]
    public void ASaveKnowsWhatWasMeantToGoOnButNotTheEmergency()
    {
        _runner.Enqueue(new RecoveryCommand());
        Tick();
        _runner.Enqueue(new WaitCommand(1));
        _runner.Enqueue(new IdleCommand());
        _runner.PauseAndExecuteEmergency(new SleepCommand());

        var data = new CommandRunnerSaveData();
        _runner.GetDataForRestore(data);
        // The parked work is saved as the current command in place of the emergency. Of the queue
        // only the idle command is saved, not the wait.
        Assert.Equal("GameMain.Command.RecoveryCommand", data.CurrentCommandData?.TypeName);
        Assert.Equal(["GameMain.Command.IdleCommand"], data.QueueData.Select(saved => saved.TypeName));

        // Put in front, so that a type name without a command would show if it kept the entry
        // behind it from being restored.
        data.QueueData.Insert(0, new CommandData { TypeName = "GameMain.Command.Forgotten" });
        _runner.Restore(data);
        Assert.IsType<RecoveryCommand>(_runner.CurrentCommand);
        Assert.False(_runner.IsQueueEmpty);
        Assert.False(_runner.IsEmergencyMode);
    }

    [Fact]
    public void TicksOfABusyRunnerLeaveNoGarbage()
    {
        _runner.Enqueue(new SleepCommandForDuration(1000));
        // Lets one-time allocations happen before measuring. All 1010 ticks make 101 seconds, far
        // from the command's 1000, so the same command runs throughout.
        Tick(10);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Tick(1000);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    void Tick(int times = 1)
    {
        for (var i = 0; i < times; i++)
            _runner.Tick(0.1f);
    }

    /// <summary>Does as it is told.</summary>
    sealed class TestCommand(
        string name, EStageCommandState end = EStageCommandState.Running, bool isStubborn = false, Action? act = null)
        : CommandBase, IPausableCommand
    {
        public int Steps { get; private set; }

        public int Resumed { get; private set; }

        public void OnResume() => Resumed++;

        /// <summary>
        /// Takes effect with the next Execute, not at once.
        /// </summary>
        public void End(EStageCommandState state) => end = state;

        public override void Execute(StageObjectBase actor, float deltaTime)
        {
            Steps++;
            act?.Invoke();
            State = end;
        }

        public override void Cancel() => State = isStubborn ? EStageCommandState.None : EStageCommandState.Failed;

        public override string ToString() => name;
    }
}
