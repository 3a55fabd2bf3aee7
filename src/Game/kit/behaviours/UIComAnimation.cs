namespace SlimeFarm;

/// <summary>Lets a part of a panel slide and fade in whenever it is shown.</summary>
public sealed class UIComAnimation : ControlBehaviour
{
    const float ResizeSeconds = 0.44f;

    Vector2? _originSize;

    public enum UIAnimMovingDirection { None, ToRight, ToLeft, ToUp, ToDown }

    public UIAnimMovingDirection Direction { get; init; } = UIAnimMovingDirection.ToRight;

    public Ease Ease { get; init; } = Ease.Linear;

    public float Amount { get; init; } = 30;

    public float Delay { get; init; }

    /// <summary>Where it comes to rest, from its place in the layout.</summary>
    public Vector2 Offset { get; init; }

    public float Duration { get; init; } = 0.44f;

    public float InitialDelay { get; init; } = 0.33f;

    public bool IgnoreTimescale { get; init; }

    public void Play() => ShowUIAnimation(Direction, Amount, Delay, Offset);

    public void ShowUIAnimation(UIAnimMovingDirection dir, float amount, float delay, Vector2 offset)
    {
        if (!Control.IsShown)
            return;
        Tween.Kill(this);
        if (dir != UIAnimMovingDirection.None)
            Move(offset - amount * Way(dir), offset, delay);
        Control.Alpha = 0;
        OnItsClock(Tween.Value(this, 0, 1, Duration * 0.75f, static (part, x) => part.Control.Alpha = x))
            .After(InitialDelay * 0.66f + delay);
    }

    /// <summary>For a part whose size is set by hand: each show brings it back to this one.</summary>
    public void SetOrignSizeDelta(Vector2 vec) => _originSize = vec;

    protected override void OnShown() => Play();

    void Move(Vector2 from, Vector2 to, float delay)
    {
        Control.Offset = from;
        OnItsClock(Tween.Value(this, from, to, Duration, static (part, v) => part.Control.Offset = v))
            .Ease(Ease).After(InitialDelay + delay);
        if (_originSize is { } size)
            OnItsClock(Tween.Value(this, Control.Size, size, ResizeSeconds, static (part, v) => part.Control.Size = v)).Ease(Ease);
    }

    Tween OnItsClock(Tween tween) => IgnoreTimescale ? tween.Real() : tween;

    static Vector2 Way(UIAnimMovingDirection dir) => dir switch
    {
        UIAnimMovingDirection.ToRight => Vector2.UnitX,
        UIAnimMovingDirection.ToLeft => -Vector2.UnitX,
        UIAnimMovingDirection.ToUp => -Vector2.UnitY,
        _ => Vector2.UnitY,
    };
}
