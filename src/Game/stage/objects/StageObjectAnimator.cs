namespace SlimeFarm;

/// <summary>Plays an object's movements by name. A thing that doesn't move is asked like all others and does nothing.</summary>
public sealed class StageObjectAnimator
{
    public StageObjectAnimator(StageObjectBase owner)
    {
        Player = owner.Object.GetInChildren<SpriteAnimator>(includeInactive: true);
        Player?.Began += state => OnAnimationBegin?.Invoke(state, 0);
        Player?.Ended += state => OnAnimationFinish?.Invoke(state, 1);
    }

    /// <summary>A round of a movement begins; with its name, and 0 for how far it has come.</summary>
    public event Action<string, float>? OnAnimationBegin;

    /// <summary>A round has ended; with its name, and 1.</summary>
    public event Action<string, float>? OnAnimationFinish;

    SpriteAnimator? Player { get; }

    /// <summary>
    /// Plays a movement at once, from its start. The current one only changes its speed and callback, and another one right after a change
    /// waits for a moment.
    /// </summary>
    /// <param name="state">One of <see cref="AnimNamesHash"/>.</param>
    /// <param name="speed">1 is as authored.</param>
    /// <param name="onPlayFinish">Called once, when the movement has ended, unless something else is played before.</param>
    public void Play(string state, float speed = 1, Action? onPlayFinish = null) => Player?.Play(state, speed, onPlayFinish);

    /// <summary>Goes on with what is playing, at another speed.</summary>
    public void PlayRepeatLastAnimation(float speed = 1) => SetSpeed(speed);

    /// <summary>0 stands still.</summary>
    public void SetSpeed(float speed)
    {
        if (Player != null)
            Player.Speed = speed;
    }

    public void ResetSpeed() => SetSpeed(1);

    /// <summary>Seconds; 0 for a thing that doesn't move.</summary>
    public float GetAnimationClipLength(string state) => Player?.LengthOf(state) ?? 0;

    public void Pause() => SetSpeed(0);

    public void Resume() => SetSpeed(1);

    public float GetSpeed() => Player?.Speed ?? 1;

    /// <summary>One of <see cref="AnimNamesHash"/>; empty for a thing that doesn't move.</summary>
    public string GetCurrentStateHash() => Player?.State ?? "";

    /// <summary>The movement that waits for its turn, or else the current one.</summary>
    public string GetCurrentOrRequestedStateHash() => Player?.NextState ?? GetCurrentStateHash();

    public bool IsCurrentOrNextState(string state) => Player != null && (Player.State == state || Player.NextState == state);

    /// <summary>It is the current movement, and has been played through once.</summary>
    public bool IsAnimationFinished(string state) => Player is { NormalizedTime: >= 1 } && Player.State == state;

    public string GetCurrentStateName() => AnimNamesHash.GetClipNameByStateHash(GetCurrentStateHash()) ?? "";
}
