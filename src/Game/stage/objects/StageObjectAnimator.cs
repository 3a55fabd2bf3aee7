namespace SlimeFarm;

/// <summary>Plays an object's movements by name. Things that don't move are asked like all others and do nothing.</summary>
public sealed class StageObjectAnimator(StageObjectBase owner)
{
    /// <summary>Plays a movement from its start, at once. The current one only changes its speed and callback.</summary>
    /// <param name="state">One of <see cref="AnimNamesHash"/>.</param>
    /// <param name="speed">1 is as authored.</param>
    /// <param name="onPlayFinish">Called once, at the end of the clip, unless another call to Play comes before.</param>
    public void Play(string state, float speed = 1, Action? onPlayFinish = null) => throw new NotImplementedException();

    /// <summary>Changes the speed of what is playing.</summary>
    public void PlayRepeatLastAnimation(float speed = 1) => SetSpeed(speed);

    public void SetSpeed(float speed) => throw new NotImplementedException();

    public void ResetSpeed() => SetSpeed(1);

    public void Pause() => SetSpeed(0);

    public void Resume() => SetSpeed(1);

    public string GetCurrentStateName() => throw new NotImplementedException();

    /// <summary>Seconds; 0 when the object has no such movement.</summary>
    public float GetAnimationClipLength(string state) => throw new NotImplementedException();
}
