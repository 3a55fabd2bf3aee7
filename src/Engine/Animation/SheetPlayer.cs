namespace SlimeFarm.Engine;

/// <summary>Shows pictures one after the other on the object's renderer.</summary>
public sealed class SheetPlayer : Component, IAnimated
{
    float _time;
    float _speed = 12;
    Action? _finished;

    public IReadOnlyList<Sprite> Frames { get; set; } = [];

    /// <summary>From 1 to 60.</summary>
    public float FramesPerSecond
    {
        get => _speed;
        set => _speed = Math.Clamp(value, 1, 60);
    }

    /// <summary>Otherwise the last picture stays.</summary>
    public bool Loops { get; set; } = true;

    public bool IsPlaying { get; private set; }

    /// <summary>Starts with the first picture; <paramref name="finished"/> is called after the last one, unless it loops.</summary>
    public void Play(Action? finished = null)
    {
        _time = 0;
        _finished = finished;
        IsPlaying = true;
        Show();
    }

    /// <summary>Keeps the picture that is shown.</summary>
    public void Stop()
    {
        IsPlaying = false;
        _finished = null;
    }

    public void Animate()
    {
        if (!IsPlaying || Frames.Count == 0)
            return;
        _time += Clocks.Scaled.Delta;
        Show();
        if (Loops || _time * _speed < Frames.Count)
            return;
        var finished = _finished;
        Stop();
        finished?.Invoke();
    }

    void Show()
    {
        var frame = (int)(_time * _speed);
        if (Frames.Count > 0 && Get<SpriteRenderer>() is { } renderer)
            renderer.Sprite = Frames[Loops ? frame % Frames.Count : Math.Min(frame, Frames.Count - 1)];
    }
}
