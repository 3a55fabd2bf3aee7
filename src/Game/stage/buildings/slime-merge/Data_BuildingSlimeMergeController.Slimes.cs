namespace SlimeFarm;

/// <summary>The slimes in a merge: they come, stand still, and float until they are one.</summary>
public sealed partial class Data_BuildingSlimeMergeController
{
    const string MergeLock = nameof(StartMergeSlimeCommand);
    const float Surprise = 1;
    const float RoomAround = 1;
    const float FloatHeight = 0.2f, FloatRadius = 0.1f, ShortestDrift = 0.5f, LongestDrift = 1.2f;
    const float RockingDegrees = 25, RockingSeconds = 1;

    static readonly EBehaviorType[] FloatingEmotes =
        [EBehaviorType.Die, EBehaviorType.CarryCropToWindmill, EBehaviorType.Pet, EBehaviorType.Play, EBehaviorType.Question];

    /// <summary>The slime drops everything and walks to the machine.</summary>
    void StartMergeSlimeCommand(Data_BuildingSlimeMerge data, StageActor_Slime target)
    {
        _gameStageContext!.Logic.TryTakeOffAnySeat(target);
        TakeOver(target);
        target.BehaviorAI.StartAI(); // its mind is locked, but its legs are needed
        target.CommandRunner.SetActive(true);
        if (target.Perch != null) // it is just hopping down
            target.CommandRunner.Enqueue(new WaitCommand(0.5f));
        target.CommandRunner.Enqueue(new SlimeMergeCommand(data));
    }

    /// <summary>Each steps onto its plate; then both float between the tubes.</summary>
    async Task ShowMergeActorProcess(StagePropBuilding machine, Data_BuildingSlimeMerge data, StageActor_Slime left, StageActor_Slime right)
    {
        StageActor_Slime[] slimes = [left, right];
        var front = left.Object.Age > right.Object.Age ? left : right; // the younger is drawn before the other
        left.Perch = right.Perch = machine;
        foreach (var (slime, plate) in slimes.Zip(machine.Viewer.FindAnchors("seat")))
        {
            TakeOver(slime);
            slime.Interaction.ShowEmote(EBehaviorType.Pet);
            Tween.Jump(slime.Transform, slime.RootTransform.ToLocal(plate.Position), height: 0.1f, 0.3f);
        }
        await Clocks.Scaled.Delay(Surprise, CurrentStage!.StageCancellationToken);
        _gameStageContext!.Logic.EnqueueMoveOutAndWait(machine.GetPlaceInYard(), RoomAround);
        var center = machine.GetPlaceInYard().OffsetY(FloatHeight);
        foreach (var slime in slimes)
        {
            if (slime is { IsValid: true, Hold: EHold.Away }) // it may have been sold meanwhile
                ShowMergeActorProcessTween(slime, center, data.RemainTimeToMerge, talks: slime == front);
        }
    }

    static void ShowMergeActorProcessTween(StageActor_Slime actor, Vector2 center, float dataRemainTimeToMerge, bool talks)
    {
        Tween.Kill(actor.Transform);
        actor.MergeHandDrawnEffect(dataRemainTimeToMerge, 1.25f, 5);
        Tween.Jump(actor.Transform, center, height: 0.1f, 0.5f).OnComplete(() => StartZeroGravityFloat(actor, center, talks));
        actor.Interaction.HideEmoji();
        if (talks)
            actor.Interaction.ShowEmote(EBehaviorType.Question);
    }

    static void StartZeroGravityFloat(StageActor_Slime actor, Vector2 center, bool talks)
    {
        Tween.SpinBy(actor.Transform, RockingDegrees, RockingSeconds).Ease(Ease.InOutSine).BackAndForth();
        Drift(actor, center, talks);
    }

    /// <summary>From one place to the next, until somebody stops it or it is gone. Both are in the same spot, so only one talks.</summary>
    static void Drift(StageActor_Slime actor, Vector2 center, bool talks)
    {
        if (talks)
            actor.Interaction.ShowEmote(FloatingEmotes.RandomElement());
        var place = center + FloatRadius * Rng.Shared.InsideUnitCircle;
        Tween.Move(actor.Transform, place, Rng.Shared.Range(ShortestDrift, LongestDrift)).Ease(Ease.InOutSine)
            .OnComplete(() => Drift(actor, center, talks));
    }

    /// <summary>From now on nobody else tells the slime what to do.</summary>
    static void TakeOver(StageActor_Slime slime)
    {
        DropCommands(slime);
        slime.ClearOwner();
        slime.TakeOver(MergeLock, EHold.Away);
    }

    /// <summary>Sets it back on the ground, where it goes on with its life.</summary>
    static void Release(StageActor_Slime slime)
    {
        Tween.Kill(slime.Transform);
        slime.Transform.LocalRotation = 0;
        slime.SetLocalPosition(slime.GetGroundBelow());
        slime.Perch = null;
        DropCommands(slime);
        slime.ClearOwner();
        slime.FSMBehavior.Enter(EBehaviorType.Idle);
        slime.LetGo(MergeLock);
    }

    /// <summary>The walk to the machine begins anew when it is cancelled: it has to be forgotten.</summary>
    static void DropCommands(StageActor_Slime slime)
    {
        slime.CommandRunner.Clear();
        slime.CommandRunner.FlushQueueOnly();
    }
}
