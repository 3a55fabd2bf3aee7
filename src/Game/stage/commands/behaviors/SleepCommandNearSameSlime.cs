namespace SlimeFarm;

/// <summary>Lies down beside a sleeping slime of its own kind, or else where it stands.</summary>
public sealed class SleepCommandNearSameSlime : CompositeCommand
{
    protected override void Begin()
    {
        if (Actor.FindSleeper(Actor.Data) is { } sleeper)
            Steps.Enqueue(NearSleeper.GoBeside(sleeper));
        Steps.Enqueue(new SleepCommand());
    }
}
