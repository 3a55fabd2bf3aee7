namespace SlimeFarm.Engine;

/// <summary>
/// Plays the movements of one drawing by the names of its states, at once and from the start. Only the body takes a moment to settle into
/// its new shape.
/// </summary>
public sealed class SpriteAnimator : Component, IAnimated
{
    /// <summary>Another state this soon after the last change has to wait: it would only flicker.</summary>
    const float ShortestState = 0.05f;

    const float SettlingSeconds = 0.12f;

    const float BlinkSeconds = 0.12f, ShortestGaze = 2.5f, LongestGaze = 5;

    readonly float _ownMoment = Rng.Shared.Value;
    IReadOnlyDictionary<string, AnimationClip>? _clips;
    AnimationClip? _clip;
    Action? _finished;
    (string State, float Speed, Action? Finished)? _waiting;
    double? _lastChange;
    float _time;
    Pose _formerPose = Pose.Rest;
    float _sinceChange;
    int _rounds;
    int _change;
    bool _hasBegun;
    float _nextBlink = Rng.Shared.Range(ShortestGaze, LongestGaze);

    /// <summary>Raised at the start of every round of a clip, with the state's name.</summary>
    public event Action<string>? Began;

    /// <summary>Raised at the end of every round of a clip, with the state's name.</summary>
    public event Action<string>? Ended;

    /// <summary>What is moved; the first picture in or below the object when nobody sets it.</summary>
    public SpriteRenderer? Renderer { get; set; }

    /// <summary>The movements that it knows, from <see cref="Animations"/>. The first state is played right away.</summary>
    public IReadOnlyDictionary<string, AnimationClip>? Clips
    {
        get => _clips;
        set
        {
            _clips = value;
            Switch(Animations.Fallback);
        }
    }

    /// <summary>Empty without clips.</summary>
    public string State { get; private set; } = "";

    /// <summary>A state that was asked for too soon, and follows in a moment.</summary>
    public string? NextState => _waiting?.State;

    /// <summary>0 stands still.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>Rounds since the state began; from 1 on it has finished once.</summary>
    public float NormalizedTime => _clip == null ? 0 : _rounds + _time / _clip.Length;

    bool IsTooSoon => Clocks.Scaled.Now - _lastChange < ShortestState;

    /// <summary>
    /// The current state again changes speed and callback only. Another one too soon after the last change waits for a moment, and gives
    /// way to whatever is asked for meanwhile.
    /// </summary>
    /// <param name="state">A state without a movement of its own looks idle.</param>
    /// <param name="speed">1 is the clip's own.</param>
    /// <param name="finished">Called once, at the next end of the clip, unless it is replaced before.</param>
    public void Play(string state, float speed = 1, Action? finished = null)
    {
        var isNew = state != State;
        _waiting = isNew && IsTooSoon ? (state, speed, finished) : null;
        if (_waiting != null)
            return;
        Speed = speed;
        _finished = finished;
        if (!isNew)
            return;
        _lastChange = Clocks.Scaled.Now;
        Switch(state);
    }

    /// <summary>Seconds of one round; 0 without a clip.</summary>
    public float LengthOf(string state) => Find(state)?.Length ?? 0;

    public void Animate()
    {
        if (_waiting is { } next && !IsTooSoon)
            Play(next.State, next.Speed, next.Finished);
        if (_clip is not { } clip)
            return;
        var change = _change;
        if (!_hasBegun)
            Begin();
        _sinceChange += Clocks.Scaled.Delta;
        if (clip.Loops || _rounds == 0)
            _time += Clocks.Scaled.Delta * Speed;
        while (change == _change && _time >= clip.Length)
            EndRound(clip);
        if (Renderer.IsAlive())
            Show(_clip, Renderer);
    }

    protected override void OnAwake() => Renderer ??= Object.GetInChildren<SpriteRenderer>(includeInactive: true);

    AnimationClip? Find(string state) =>
        _clips == null ? null : _clips.GetValueOrDefault(state) ?? _clips.GetValueOrDefault(Animations.Fallback);

    void Switch(string state)
    {
        _clip = Find(state);
        State = _clip == null ? "" : state;
        (_time, _rounds, _hasBegun) = (0, 0, false);
        (_formerPose, _sinceChange) = (Renderer?.Pose ?? Pose.Rest, 0);
        _change++;
    }

    void Begin()
    {
        _hasBegun = true;
        Began?.Invoke(State);
    }

    void EndRound(AnimationClip clip)
    {
        var (change, state, finished) = (_change, State, _finished);
        _finished = null;
        _rounds++;
        _time = clip.Loops ? _time - clip.Length : 0;
        finished?.Invoke();
        Ended?.Invoke(state);
        if (clip.Loops && change == _change)
            Begin();
    }

    void Show(AnimationClip clip, SpriteRenderer renderer)
    {
        var time = clip.Loops || _rounds == 0 ? _time : clip.Length;
        if (clip.StartsAnywhere)
            time = (time + _ownMoment * clip.Length) % clip.Length;
        renderer.Pose = Pose.Lerp(_formerPose, clip.PoseAt(time), Ease.OutQuad.At(Math.Min(_sinceChange / SettlingSeconds, 1)));
        if (clip.FaceAt(time) is { } face)
            renderer.Face = clip.Blink != null && IsBlinking() ? clip.Blink : face;
    }

    bool IsBlinking()
    {
        _nextBlink -= Clocks.Scaled.Delta;
        if (_nextBlink < -BlinkSeconds)
            _nextBlink = Rng.Shared.Range(ShortestGaze, LongestGaze);
        return _nextBlink < 0;
    }
}
