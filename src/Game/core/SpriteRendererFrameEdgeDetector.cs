namespace SlimeFarm;

/// <summary>Tells when the pointer is at an edge of a picture. The top edge is a handle: it can be dragged.</summary>
public class SpriteRendererFrameEdgeDetector(SpriteRenderer? spriteRenderer, Camera? camera, float edgeMargin = 0.1f)
{
    public enum EEdge { None, Left, Right, Top, Bottom }

    /// <summary>So many looks in a row must see a new edge before it counts.</summary>
    const int ConfirmThreshold = 2;

    const float CheckIntervalSeconds = 1 / 30f;

    /// <summary>The handle reaches so far above the picture.</summary>
    const float AboveTheTop = 0.075f;

    IDisposable? _polling;
    IDisposable? _frames;
    EEdge _lastDetectedEdge;
    (EEdge Edge, int Count) _candidate;
    PointerDrag? _drag;

    /// <summary>With every look that sees the confirmed edge.</summary>
    public event Action<EEdge>? OnEdge;

    public event Action<EEdge>? OnEdgeIn;

    public event Action<EEdge>? OnEdgeOut;

    /// <summary>The edge, the pointer on the screen, and no way yet.</summary>
    public event Action<EEdge, Vector2, Vector2>? OnEdgeDragStart;

    /// <summary>The edge, the way back to the start on the screen, and the way from it in the world.</summary>
    public event Action<EEdge, Vector2, Vector2>? OnEdgeDrag;

    public event Action<EEdge, Vector2, Vector2>? OnEdgeDragEnd;

    public virtual void Start()
    {
        Stop();
        _polling = Clocks.Real.Every(CheckIntervalSeconds, Poll);
        _frames = FrameLoop.EveryFrame.Subscribe(_ => FollowButton());
    }

    /// <summary>It also forgets who listens to drags.</summary>
    public virtual void Stop()
    {
        _polling?.Dispose();
        _frames?.Dispose();
        if (_lastDetectedEdge != EEdge.None)
            OnEdgeOut?.Invoke(_lastDetectedEdge);
        (_lastDetectedEdge, _candidate, _drag) = (EEdge.None, default, null);
        OnEdgeDragStart = OnEdgeDrag = OnEdgeDragEnd = null;
    }

    /// <summary>A corner belongs to its side.</summary>
    EEdge DetectEdge()
    {
        if (spriteRenderer == null || camera == null)
            return EEdge.None;
        var (box, point) = (spriteRenderer.Bounds, camera.ScreenToWorld(Input.Pointer));
        box = box with { Max = box.Max.OffsetY(AboveTheTop) };
        var (fromLow, fromHigh) = (point - box.Min, box.Max - point);
        var least = Math.Min(Math.Min(fromLow.X, fromLow.Y), Math.Min(fromHigh.X, fromHigh.Y));
        if (!box.Contains(point) || least > edgeMargin)
            return EEdge.None;
        return IsLeast(fromLow.X) ? EEdge.Left : IsLeast(fromHigh.X) ? EEdge.Right : IsLeast(fromLow.Y) ? EEdge.Bottom : EEdge.Top;

        bool IsLeast(float distance) => distance - least < 0.0001f;
    }

    void Poll()
    {
        var edge = Ui.IsPointerOver ? EEdge.None : DetectEdge();
        _candidate = (edge, edge == _candidate.Edge ? Math.Min(_candidate.Count + 1, ConfirmThreshold) : 1);
        if (edge != _lastDetectedEdge)
        {
            if (_candidate.Count < ConfirmThreshold)
                return;
            if (_lastDetectedEdge != EEdge.None)
                OnEdgeOut?.Invoke(_lastDetectedEdge);
            if (edge != EEdge.None)
                OnEdgeIn?.Invoke(edge);
            _lastDetectedEdge = edge;
        }
        OnEdge?.Invoke(edge);
    }

    void FollowButton()
    {
        if (Input.WentDown(PointerButton.Left) && _lastDetectedEdge == EEdge.Top && !Ui.IsPointerOver)
        {
            _drag = PointerDrag.Begin(camera!);
            OnEdgeDragStart?.Invoke(EEdge.Top, Input.Pointer, Vector2.Zero);
        }
        if (_drag is not { } drag)
            return;
        if (!Input.IsHeld(PointerButton.Left))
            _drag = null;
        (_drag == null ? OnEdgeDragEnd : OnEdgeDrag)?.Invoke(EEdge.Top, -drag.ScreenWay, drag.WorldWay);
    }
}
