namespace SlimeFarm;

/// <summary>Finds sleeping slimes to lie down beside.</summary>
static class NearSleeper
{
    /// <summary>The nearest sleeping slime of a kind.</summary>
    public static StageActor_Slime? FindSleeper(this StageActorBase actor, StageObjectData kind) => actor.Actors
        .GetActorsOfType<StageActor_Slime>()
        .Where(slime => slime != actor && slime.IsValid && slime.Data == kind && IsAsleep(slime))
        .MinBy(slime => Vector2.DistanceSquared(slime.GetLocalPosition(), actor.GetLocalPosition()));

    /// <summary>To either side of it.</summary>
    public static MoveToObjectCommand GoBeside(StageActor_Slime sleeper) =>
        new(sleeper, GameRandom.Direction1D(sleeper.Viewer.BodyWidth / 2));

    static bool IsAsleep(StageActor_Slime slime) =>
        slime.CommandRunner.CurrentCommand is SleepCommand or SleepCommandForDuration or SleepCommandNearSameSlime
        && !slime.Context.IsLeaved && !slime.Context.IsInBungalow;
}
