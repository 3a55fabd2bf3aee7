namespace SlimeFarm;

/// <summary>How strongly an actor feels each mood, from 0 to 1. No mood is ever missing.</summary>
public sealed class StageActorMoodScore : Dictionary<EMoodType, StatUnitFloat>
{
    public StageActorMoodScore()
    {
        foreach (var mood in Enum.GetValues<EMoodType>())
            this[mood] = new StatUnitFloat(0, 0, 1);
    }
}
