namespace SlimeFarm;

/// <summary>Turns drags and the wheel over the scenery into events. Only frame mode makes one.</summary>
public sealed class GameStageBackgroundDragDetector(SpriteRenderer? spriteRenderer, Camera? camera, SceneObject? goViewPort)
{
    IDisposable? _frames;
    PointerDrag? _drag;
    Vector2 _lastPosition;

    /// <summary>Each tells the way since the press, on the screen and in the world.</summary>
    public event Action<Vector2, Vector2>? OnDragStart;

    public event Action<Vector2, Vector2>? OnDrag;

    public event Action<Vector2, Vector2>? OnDragEnd;

    /// <summary>The way on the screen since the last frame, or the notches of the wheel.</summary>
    public event Action<Vector2>? OnDragDelta;

    public PointerButton MouseButton { get; set; } = PointerButton.Middle;

    bool IsOverScenery =>
        goViewPort != null && camera != null && !Ui.IsPointerOver
            && spriteRenderer?.Bounds.Contains(camera.ScreenToWorld(Input.Pointer)) == true;

    public void Start()
    {
        Stop();
        _frames = FrameLoop.EveryFrame.Subscribe(_ => Look());
    }

    public void Stop()
    {
        _frames?.Dispose();
        _drag = null;
    }

    void Look()
    {
        if (Input.WentDown(MouseButton) && IsOverScenery)
        {
            (_drag, _lastPosition) = (PointerDrag.Begin(camera!), Input.Pointer);
            OnDragStart?.Invoke(Vector2.Zero, Vector2.Zero);
        }
        if (_drag is { } drag)
            Follow(drag);
        if (Input.Wheel != 0 && IsOverScenery)
            OnDragDelta?.Invoke(new Vector2(0, Input.Wheel));
    }

    void Follow(PointerDrag drag)
    {
        if (!Input.IsHeld(MouseButton))
        {
            _drag = null;
            OnDragEnd?.Invoke(drag.ScreenWay, drag.WorldWay);
            return;
        }
        OnDrag?.Invoke(drag.ScreenWay, drag.WorldWay);
        OnDragDelta?.Invoke(Input.Pointer - _lastPosition);
        _lastPosition = Input.Pointer;
    }
}
