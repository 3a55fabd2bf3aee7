using System.Numerics;
using System.Text.Json.Serialization;

namespace SlimeFarm;

/// <summary>A number that every change keeps between its bounds; content may begin outside of them.</summary>
public abstract class StatUnit<T>(T status, T min, T max) : IStatUnit where T : struct, INumber<T>
{
    [Saved] T _buff;
    [Saved] T _debuff;
    [Saved] readonly T _max = max;
    [Saved] readonly T _min = min;
    [Saved] T _status = status;

    public T Min => _min;

    public T Max => _max;

    /// <summary>Its own value, without buff and debuff.</summary>
    public T BaseValue => _status;

    public T Current => KeepInBounds(_status + _buff - _debuff);

    public bool IsFull => Current >= _max;

    public bool IsEmpty => Current <= _min;

    public T DeltaToMax => _max - Current;

    public T DeltaToMin => Current - _min;

    /// <summary>The name of the value in saves of version 1.0.</summary>
    [Saved, JsonInclude, JsonIgnore(Condition = JsonIgnoreCondition.WhenWritingNull)]
    T? Status
    {
        get => null;
        set => _status = value ?? _status;
    }

    /// <summary>0 at the lower bound, 1 at the upper one.</summary>
    public T GetNormalized() => _max == _min ? T.Zero : DeltaToMin / (_max - _min);

    public void SetStatus(T value)
    {
        _status = value;
        Clamp();
    }

    public void AdjustStatus(T change) => SetStatus(_status + change);

    public void Clamp() => _status = KeepInBounds(_status);

    public void SetBuff(T value) => _buff = T.Max(T.Zero, value);

    public void SetDebuff(T value) => _debuff = T.Max(T.Zero, value);

    /// <summary>Adds to the buff, or below 0 to the debuff.</summary>
    public void ApplyModifier(T modifier)
    {
        if (modifier > T.Zero)
            _buff += modifier;
        else
            _debuff -= modifier;
    }

    public void ClearModifiers() => _buff = _debuff = T.Zero;

    /// <summary>A save may hold bounds that are turned round, at which <c>Clamp</c> would throw.</summary>
    T KeepInBounds(T value) => T.Max(_min, T.Min(_max, value));
}
