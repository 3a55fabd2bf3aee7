namespace SlimeFarm.Game.Tests.Actors;

public sealed class MoodTests
{
    readonly StageEnv _env = new()
    {
        GameSecondsInADay = 1000,
        MoodDurationSeconds = { [EMoodType.Happy] = 100, [EMoodType.Sad] = 100, [EMoodType.Angry] = 0 },
        MoodAdjustWhenBehaviorRunning = { [EBehaviorType.Sleep] = new() { [EMoodType.Sad] = -0.05f } },
        MoodAdjustWhenBehaviorComplete = { [EBehaviorType.Eat] = new() { [EMoodType.Happy] = 0.9f } },
    };

    [Theory]
    [InlineData(EMoodType.Happy, EBehaviorType.Move, EHealthType.Normal, 0.49)]
    [InlineData(EMoodType.Happy, EBehaviorType.Move, EHealthType.SickMild, 0.486)]
    [InlineData(EMoodType.Sad, EBehaviorType.Idle, EHealthType.SickSevere, 0.49545)]
    [InlineData(EMoodType.Sad, EBehaviorType.Sleep, EHealthType.Normal, 0.44)]
    [InlineData(EMoodType.Angry, EBehaviorType.Move, EHealthType.Normal, 0.5)]
    public void MoodsFadeEachInItsTime(EMoodType mood, EBehaviorType behavior, EHealthType health, double after)
    {
        var moods = Create((mood, 0.5f));

        moods.Update(1, behavior, health);

        Assert.Equal(after, moods.Get(mood), 0.00001);
    }

    [Fact]
    public void NeutralSlowlyTakesTheRoomThatIsLeft()
    {
        var moods = Create((EMoodType.Neutral, 0.2f));
        moods.Update(1, EBehaviorType.Idle, EHealthType.Normal);
        Assert.Equal(0.201f, moods.Get(EMoodType.Neutral), 0.00001f);

        moods.Set(EMoodType.Angry, 0.9f);
        moods.Update(1, EBehaviorType.Idle, EHealthType.Normal);
        Assert.Equal(0.2f, moods.Get(EMoodType.Neutral), 0.00001f);
    }

    [Theory]
    [InlineData(0.05, EMoodType.Happy, 0.08, EMoodType.Empty)]
    [InlineData(0.2, EMoodType.Happy, 0.24, EMoodType.Void)]
    [InlineData(0.6, EMoodType.Happy, 0.55, EMoodType.Happy)]
    [InlineData(0.6, EMoodType.Happy, 0.45, EMoodType.Neutral)]
    [InlineData(0.3, EMoodType.Fearful, 0.3, EMoodType.Fearful)]
    public void TheStrongestFeelingShows(float neutral, EMoodType mood, float strength, EMoodType dominant) =>
        Assert.Equal(dominant, Create((EMoodType.Neutral, neutral), (mood, strength)).GetDominant());

    [Fact]
    public void OfEqualFeelingsTheEarlierOneShows() =>
        Assert.Equal(EMoodType.Angry, Create((EMoodType.Fearful, 0.3f), (EMoodType.Angry, 0.3f)).GetDominant());

    [Fact]
    public void NoMoodLeavesItsBounds()
    {
        var moods = Create((EMoodType.Happy, 0.5f));

        moods.OnCommandSuccess(EBehaviorType.Eat);

        Assert.Equal(1, moods.Get(EMoodType.Happy));
    }

    StageActorMoodController Create(params (EMoodType Mood, float Value)[] moods) =>
        new(new NpcData { InitialMood = moods.ToDictionary(m => m.Mood, m => m.Value) }, _env);
}
