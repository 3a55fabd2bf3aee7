namespace SlimeFarm;

public sealed partial class AICondition
{
    const float Tolerance = 0.000001f;

    /// <summary>Whether it holds for an actor at this moment.</summary>
    public bool Evaluate(StageActorBase actor) => conditionType switch
    {
        ConditionType.Always => true,
        ConditionType.Energy => CompareStat(actor, EStatusType.Energy),
        ConditionType.Fullness => CompareStat(actor, EStatusType.Fullness),
        ConditionType.Health => CompareStat(actor, EStatusType.Health),
        ConditionType.Fatigue => CompareStat(actor, EStatusType.Fatigue),
        ConditionType.Mood => actor.Status.Mood.GetDominant() == eMoodType,
        ConditionType.DayPhase => actor.GetDayPhase() == eDayPhase,
        ConditionType.GemItemFull => actor is StageActor_Slime { IsValid: true } slime && slime.IsGemMax(),
        _ => false,
    };

    /// <summary>A prop has nothing that a condition could ask for.</summary>
    public bool Evaluate(StagePropBase prop) => false;

    public bool Compare(float value) => comparison switch
    {
        ComparisonType.Greater => value > thresholdValue,
        ComparisonType.Less => value < thresholdValue,
        ComparisonType.Equal => Math.Abs(value - thresholdValue) <= Tolerance * Math.Max(Math.Abs(value), Math.Abs(thresholdValue)),
        ComparisonType.Between => value >= thresholdMin && value <= thresholdMax,
        _ => false,
    };

    bool CompareStat(StageActorBase actor, EStatusType type) => Compare(actor.Status.GetStatWithBuffs(type));
}
