namespace SlimeFarm;

/// <summary>A sleep of a certain length; the less clever ones oversleep.</summary>
public sealed class SleepCommandForDuration(float duration) : StayCommand(EBehaviorType.Sleep)
{
    const float Oversleep = 3;

    float _left = duration;

    /// <summary>From a save: it was nearly over.</summary>
    public SleepCommandForDuration() : this(0) { }

    protected override bool IsOver(float deltaTime)
    {
        _left -= deltaTime;
        if (_left > 0)
            return false;
        if (!Actor.Status.IsDoingStupidThing())
            return true;
        _left += Oversleep;
        return false;
    }
}
