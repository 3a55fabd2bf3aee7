namespace SlimeFarm.Engine;

/// <summary>A number between two ends, set with the pointer or the arrow keys.</summary>
public class Slider : Pressable
{
    float _value;

    public Action<float>? Changed { get; set; }

    public float Min { get; set; }

    public float Max { get; set; } = 1;

    public bool WholeNumbers { get; set; }

    /// <summary>Room at both ends that the knob's middle never enters.</summary>
    public float KnobRadius { get; set; }

    public float Value
    {
        get => _value;
        set
        {
            if (SetSilently(value))
                Changed?.Invoke(_value);
        }
    }

    /// <summary>The value as a part of the way, 0 to 1.</summary>
    public float Part => Max > Min ? (_value - Min) / (Max - Min) : 0;

    /// <summary>Answers whether the value is another one now.</summary>
    public bool SetSilently(float value)
    {
        value = Math.Clamp(WholeNumbers ? MathF.Round(value) : value, Min, Max);
        if (value == _value)
            return false;
        _value = value;
        return true;
    }

    protected internal override bool IsButton => true;

    protected internal override bool HoldsPointer => true;

    protected internal override bool RepeatsKeys => true;

    protected override void OnPress(Vector2 point) => Follow(point);

    protected internal override void OnPressMove(Vector2 point) => Follow(point);

    protected internal override bool OnKey(Key key)
    {
        if (key is not (Key.LeftArrow or Key.RightArrow))
            return false;
        var step = WholeNumbers ? 1 : (Max - Min) / 20;
        Value += key == Key.RightArrow ? step : -step;
        return true;
    }

    void Follow(Vector2 point) => Value = Min + (Max - Min) * (point.X - KnobRadius) / Math.Max(1, Size.X - 2 * KnobRadius);
}
