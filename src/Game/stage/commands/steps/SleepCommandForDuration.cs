namespace SlimeFarm;

/// <summary>A sleep of a certain length; the less clever ones oversleep.</summary>
public class SleepCommandForDuration(float duration) : StayCommand(EBehaviorType.Sleep)
{
    const float Oversleep = 3;

    /// <summary>Even the dullest wake up in the end, before they starve in their sleep.</summary>
    const float LongestOversleep = 30;

    float _left = duration;
    float _overslept;

    /// <summary>From a save: it was nearly over.</summary>
    public SleepCommandForDuration() : this(0) { }

    protected override bool IsOver(float deltaTime)
    {
        _left -= deltaTime;
        if (_left > 0)
            return false;
        if (_overslept >= LongestOversleep || !Actor.Status.IsDoingStupidThing())
            return true;
        _left += Oversleep;
        _overslept += Oversleep;
        return false;
    }
}
