namespace SlimeFarm;

/// <summary>A little one seeks the company of a sleeping grown-up of its family.</summary>
public sealed class FollowNearEvolvedSameSlime : CompositeCommand
{
    protected override void Begin()
    {
        var grownUp = (Actor as StageActor_Slime)?.SlimeData.EvolveData ?? Actor.Data;
        if (Actor.FindSleeper(grownUp) is { } sleeper)
            Steps.Enqueue(NearSleeper.GoBeside(sleeper));
    }
}
