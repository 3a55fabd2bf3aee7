namespace SlimeFarm;

/// <summary>How slimes spend their nights.</summary>
public sealed partial class GameStageLogic
{
    const string SpeedBuff = "MovingSpeedX2", SpeedModifier = "MoveSpeed";
    const float SleepyPace = 0.25f, ChanceOfSleep = 0.75f, ChanceOfWaking = 0.5f;

    void WakeSlimes()
    {
        foreach (var slime in GetSlimesOnStage())
        {
            if (Rng.Shared.Chance(ChanceOfWaking))
                slime.WakeUp();
        }
    }

    /// <summary>Most are slow and go to bed, some beside their like. A few kinds only come alive now.</summary>
    void SendSlimesToSleep()
    {
        foreach (var slime in GetSlimesOnStage())
        {
            if (slime.SlimeData.IsNightActive)
            {
                ChangePaceForNight(slime, 1 + 0.1f * Rng.Shared.Range(1, 6));
                continue;
            }
            ChangePaceForNight(slime, SleepyPace);
            // A sleep would become part of the emergency, and whoever waits for the work behind that would stand there all night.
            if (Rng.Shared.Chance(ChanceOfSleep) && !slime.CommandRunner.IsEmergencyMode)
                SendToSleep(slime);
        }
    }

    void ChangePaceForNight(StageActor_Slime slime, float factor)
    {
        if (Data.MasterData.BuffDataList.FirstOrDefault(static buff => buff.name == SpeedBuff) is not { } known)
            return;
        var buff = MasterData.Clone(known);
        buff.Duration = DayNightSystemInstance.RemainNightLength * Rng.Shared.Range(0.8f, 1.2f);
        buff.ContentModifiers = new Dictionary<string, float>(known.ContentModifiers) { [SpeedModifier] = factor };
        slime.BuffController.ApplyBuff(buff);
    }

    void SendToSleep(StageActor_Slime slime)
    {
        if (FindSleepingFriend(slime) is { } friend)
            slime.CommandRunner.Enqueue(new MoveToObjectCommand(friend, GameRandom.Direction1D(friend.Viewer.BodyWidth)));
        else
            slime.CommandRunner.Enqueue(new GoToLawnCommand());
        var night = DayNightSystemInstance.RemainNightLength;
        slime.CommandRunner.Enqueue(new SleepCommandForDuration(Rng.Shared.Range(0.7f * night, night)));
    }

    /// <summary>The nearest of its kind, for a slime that likes company at night.</summary>
    static StageActor_Slime? FindSleepingFriend(StageActor_Slime slime) =>
        slime.SlimeData.AIPlanner.plans.Exists(static plan => plan.targetEBehavior == EBehaviorType.SleepNearSameSlime)
            ? slime.FindSleeper(slime.Data)
            : null;

    /// <summary>Whatever else it is told waits until the night is over.</summary>
    static bool IsGoingToBed(StageActor_Slime slime) =>
        slime.Hold <= EHold.Expected && slime.CommandRunner.GetCommandsInQueue(typeof(SleepCommandForDuration)).Any();

    /// <summary>Those that can be seen: neither gone nor in a bungalow.</summary>
    /// <param name="slimes">A list to be filled anew, for those who ask in every second.</param>
    List<StageActor_Slime> GetSlimesOnStage(List<StageActor_Slime>? slimes = null)
    {
        slimes ??= new(Data.Actors.ActiveSlimeCount);
        slimes.Clear();
        foreach (var slime in Data.Actors.Slimes)
        {
            if (slime.IsValid && !slime.Context.IsLeaved && !slime.Context.IsInBungalow)
                slimes.Add(slime);
        }
        return slimes;
    }
}
