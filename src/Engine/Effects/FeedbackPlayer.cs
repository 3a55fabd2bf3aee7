namespace SlimeFarm.Engine;

/// <summary>
/// Plays a list of feedbacks together, each after its own delay: a burst of stars, or a building at work. Disabling it stops everything.
/// </summary>
public sealed class FeedbackPlayer : Component
{
    readonly List<Feedback> _feedbacks = [];
    Action? _finish;

    /// <summary>All feedbacks have run to their end; not called when it is stopped.</summary>
    public event Action? Finished;

    public bool IsPlaying { get; private set; }

    /// <summary>Adds a feedback, for templates.</summary>
    public FeedbackPlayer With(Feedback feedback)
    {
        _feedbacks.Add(feedback);
        return this;
    }

    /// <summary>The first feedback of a kind, to be set up before playing; none when the effect does not have it.</summary>
    public T? First<T>() where T : Feedback => (T?)_feedbacks.Find(static feedback => feedback is T);

    public T? Last<T>() where T : Feedback => (T?)_feedbacks.FindLast(static feedback => feedback is T);

    /// <summary>Starts from the beginning. What has no delay happens within the call.</summary>
    public void Play()
    {
        Stop();
        IsPlaying = true;
        var length = 0f;
        foreach (var feedback in _feedbacks)
        {
            if (feedback.Delay <= 0)
                feedback.Start(this);
            else
                StartLater(feedback);
            length = Math.Max(length, feedback.Delay + feedback.Seconds);
        }
        if (!float.IsInfinity(length))
            Tween.Delay(this, length, _finish ??= Finish);
    }

    public void Stop()
    {
        if (!IsPlaying)
            return;
        IsPlaying = false;
        Tween.Kill(this);
        foreach (var feedback in _feedbacks)
            feedback.Stop(this);
    }

    protected override void OnDisabled() => Stop();

    void StartLater(Feedback feedback) => Tween.Delay(this, feedback.Delay, () => feedback.Start(this));

    void Finish()
    {
        IsPlaying = false;
        Finished?.Invoke();
    }
}
