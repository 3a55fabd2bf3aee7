namespace SlimeFarm;

/// <summary>Plays an object's movements by name. A thing that doesn't move is asked like all others and does nothing.</summary>
public sealed class StageObjectAnimator(StageObjectBase owner)
{
    SpriteAnimator? Player => field ??= owner.Object.GetInChildren<SpriteAnimator>(includeInactive: true);

    /// <summary>
    /// Plays a movement at once, from its start. The current one only changes its speed and callback, and another one right after a change
    /// is ignored.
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
}
