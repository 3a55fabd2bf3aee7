namespace SlimeFarm.Engine;

/// <summary>
/// A number on its way to a goal in real time. It moves by being read, so it needs no updates and costs nothing at rest.
/// </summary>
public struct Glide(float value)
{
    float _from = value;
    double _start;
    float _seconds;
    Ease _ease;

    public float Goal { get; private set; } = value;

    public readonly bool IsMoving => Clocks.Real.Now < _start + _seconds;

    public readonly float Value =>
        IsMoving ? _from + (Goal - _from) * _ease.At((float)(Clocks.Real.Now - _start) / _seconds) : Goal;

    /// <summary>Sets out for a goal from wherever it is; the goal that it has already changes nothing.</summary>
    public void To(float goal, float seconds, Ease ease = Ease.OutQuad)
    {
        if (goal == Goal)
            return;
        _from = Value;
        (Goal, _start, _seconds, _ease) = (goal, Clocks.Real.Now, seconds, ease);
    }

    /// <summary>Is there at once.</summary>
    public void Jump(float value) => (Goal, _seconds) = (value, 0);
}
