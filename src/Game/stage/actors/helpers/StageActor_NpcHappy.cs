namespace SlimeFarm;

/// <summary>A helper dog: it fetches, it serves, and it likes to be petted.</summary>
public sealed class StageActor_NpcHappy : StageActor_Helper
{
    const string SleepLock = "Sleep";

    /// <summary>So many barks there are; the last one may send a dog that was petted often to sleep.</summary>
    const int Barks = 11;

    const int TiringPats = 8;
    const float NapSeconds = 15;

    int _pats;
    Voice? _lastBark;

    /// <summary>The bubble over its head.</summary>
    public required EmojiController EmojiController { get; init; }

    protected override EBuildingType Home => EBuildingType.HappyHouse;

    public override void Setup(StageObjectRoot root)
    {
        base.Setup(root);
        NavAgent.SetAgentDistance(0.02f, 0.03f, isOriginal: true);
    }

    public override void OnTickSec_ForSlowUpdate(float deltaTime)
    {
        if (CommandRunner.IsIdle)
            BehaviorAI.UnlockBehavior(); // it has slept enough, or somebody woke it
        base.OnTickSec_ForSlowUpdate(deltaTime);
    }

    /// <summary>Sleeps after all else that it has to do; until then no click disturbs it.</summary>
    public void Sleep(float seconds)
    {
        BehaviorAI.LockBehavior(SleepLock);
        CommandRunner.Enqueue(new SleepCommandForDuration(seconds));
    }

    public override void OnMouseLeftDown()
    {
        if (!IsInsideViewportMask())
            return;
        if (BehaviorAI.IsBehaviorLocked)
            EmojiController.ShowEmoji(CommandRunner.CurrentCommand is SleepCommandForDuration ? EBehaviorType.Sleep : EBehaviorType.Work);
        else
            BePetted();
    }

    void BePetted()
    {
        CommandRunner.Clear();
        if (Bark() == Barks - 1 && _pats >= TiringPats)
        {
            Sleep(NapSeconds);
            return;
        }
        Animator.Play(AnimNamesHash.Pet);
        CommandRunner.Enqueue(new WaitCommand(Animator.GetAnimationClipLength(AnimNamesHash.Pet)));
        CommandRunner.Enqueue(new CallbackCommand(() => FSMBehavior.Enter(EBehaviorType.Idle)));
        CommandRunner.Enqueue(Rng.Shared.Chance(0.5f) ? new IdleLookAroundCommand() : new IdleCommand(3));
    }

    /// <summary>The better it knows the player, the more it has to say.</summary>
    int Bark()
    {
        var bark = _pats == 0 ? 0 : Rng.Shared.Range(0, 2 * _pats) % Barks;
        _pats++;
        _lastBark?.Stop();
        _lastBark = PlaySFXSound($"Happy/Bark{bark}", 0.5f);
        return bark;
    }
}
