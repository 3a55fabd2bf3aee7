namespace SlimeFarm;

/// <summary>Knows who sleeps: to lie down beside them, or to wake them up.</summary>
static class NearSleeper
{
    /// <summary>The nearest sleeping slime of a kind.</summary>
    public static StageActor_Slime? FindSleeper(this StageActorBase actor, StageObjectData kind) => actor.Actors.Slimes
        .Where(slime => slime != actor && slime.IsValid && slime.Data == kind && slime.IsAsleep())
        .MinBy(slime => Vector2.DistanceSquared(slime.GetLocalPosition(), actor.GetLocalPosition()));

    /// <summary>To either side of it.</summary>
    public static MoveToObjectCommand GoBeside(StageActor_Slime sleeper) =>
        new(sleeper, GameRandom.Direction1D(sleeper.Viewer.BodyWidth / 2));

    public static bool IsAsleep(this StageActor_Slime slime) =>
        slime.CommandRunner.CurrentCommand is SleepCommand or SleepCommandForDuration or SleepCommandNearSameSlime
        && !slime.Context.IsLeaved && !slime.Context.IsInBungalow;

    /// <summary>Does nothing to those who are up.</summary>
    public static void WakeUp(this StageActor_Slime slime)
    {
        if (slime.IsAsleep())
            slime.CommandRunner.Clear();
    }
}
