namespace SlimeFarm;

/// <summary>A nap: until the weariness is gone, for ten seconds at most.</summary>
public sealed class SleepCommand() : StayCommand(EBehaviorType.Sleep)
{
    const float WearinessPerSecond = 1;

    float _left = 10;

    protected override bool IsOver(float deltaTime)
    {
        _left -= deltaTime;
        if (!Actor.Status.Stats.TryGet(EStatusType.Fatigue, out var fatigue))
            return _left <= 0;
        fatigue.AdjustStatus(-WearinessPerSecond * deltaTime);
        return _left <= 0 || fatigue.IsEmpty;
    }
}
