/*
 * Looks at the pointer at short intervals and turns its place into enter, stay and exit calls for
 * four screen edges. SetCamera has to come before the first look; StartDetecting then subscribes
 * to the frame loop and StopDetecting ends it. DetectEdge works out which edges are touched, and
 * Handle compares that with the flags of the previous look. Deriving classes answer through the
 * overrides, others through the settable actions.
 */
namespace SlimeFarm;

/// <summary>Tells when the pointer, over something on the stage, comes to an edge of the screen, stays there, and leaves it.</summary>
public abstract class MouseEdgeScreenDetectorBase
{
    /// <summary>The bands along the edges, as shares of the screen's size.</summary>
    protected float edgeThresholdPercent = 0.03f;

    protected float checkIntervalSeconds = 1 / 30f;

    /// <summary>
    /// One place is enough, since the only question is whether anything was hit; the array is
    /// reused with each look.
    /// </summary>
    readonly BoxCollider[] _hits = new BoxCollider[1];
    IDisposable? _detectSubscription;
    Camera? _camera;
    float _timer;
    bool _wasInLeftEdge, _wasInRightEdge, _wasInTopEdge, _wasInBottomEdge;

    public Func<bool>? ShouldIgnoreEvents { get; set; }

    /// <summary>For those who derive from it to raise.</summary>
    public Action<float>? OnDetectLeftEdge { get; set; }

    public Action<float>? OnDetectRightEdge { get; set; }

    public Action<float>? OnDetectTopEdge { get; set; }

    public Action<float>? OnDetectBottomEdge { get; set; }

    public Action? OnEnterLeftEdge { get; set; }

    public Action? OnExitLeftEdge { get; set; }

    public Action? OnEnterRightEdge { get; set; }

    public Action? OnExitRightEdge { get; set; }

    public Action? OnEnterTopEdge { get; set; }

    public Action? OnExitTopEdge { get; set; }

    public Action? OnEnterBottomEdge { get; set; }

    public Action? OnExitBottomEdge { get; set; }

    public void SetCamera(Camera? camera) => _camera = camera;

    public void StartDetecting()
    {
        // Keeps a second start from running two subscriptions side by side. Edges still entered
        // get their exit calls first.
        StopDetecting();
        _timer = 0;
        _detectSubscription = FrameLoop.EveryFrame.Subscribe(_ =>
        {
            if ((_timer += Clocks.Real.Delta) < checkIntervalSeconds)
                return;
            // Set to 0 without carrying the rest over: with frames of 0.01 seconds a look comes at
            // every fourth frame, after 0.04 seconds.
            _timer = 0;
            DetectEdge();
        });
    }

    public void StopDetecting()
    {
        _detectSubscription?.Dispose();
        // Clears the flags as well, or an edge entered before the stop would bring no enter call
        // after the next start.
        ResetEdgeStates();
    }

    /// <summary>Leaves every edge that was entered.</summary>
    public void ResetEdgeStates() => Handle(left: false, right: false, top: false, bottom: false);

    /// <summary>
    /// Leaves the subscription, the edge flags and ShouldIgnoreEvents as they are, and the
    /// overrides are still called.
    /// </summary>
    public void ClearEvents()
    {
        OnDetectLeftEdge = OnDetectRightEdge = OnDetectTopEdge = OnDetectBottomEdge = null;
        OnEnterLeftEdge = OnEnterRightEdge = OnEnterTopEdge = OnEnterBottomEdge = null;
        OnExitLeftEdge = OnExitRightEdge = OnExitTopEdge = OnExitBottomEdge = null;
    }

    protected virtual void DetectEdge()
    {
        // Skips the look altogether, so an edge already entered stays entered and gets no exit
        // call meanwhile.
        if (ShouldIgnoreEvents?.Invoke() == true)
            return;
        if (_camera == null)
        {
            Log.Error("Set Camera");
            return;
        }
        if (StageHits.At(_camera.ScreenToWorld(Input.Pointer), _hits) == 0)
        {
            ResetEdgeStates();
            return;
        }
        // The share is held between 50 and 100 across and 10 and 20 down. At 1920 by 1080 it gives
        // 57.6 and 32.4, so the bands are 57.6 wide and 20 high.
        var band = Vector2.Clamp(edgeThresholdPercent * Screen.Size, new Vector2(50, 10), new Vector2(100, 20));
        var (fromStart, toEnd) = (Input.Pointer, Screen.Size - Input.Pointer);
        // Edges are judged independently, so a corner counts as two.
        Handle(fromStart.X <= band.X, toEnd.X <= band.X, fromStart.Y <= band.Y, toEnd.Y <= band.Y);
    }

    /// <summary>With every look while the pointer is there.</summary>
    protected abstract void OnDetectedLeftEdge();

    protected abstract void OnDetectedRightEdge();

    protected abstract void OnDetectedTopEdge();

    protected abstract void OnDetectedBottomEdge();

    protected virtual void OnEnteredLeftEdge() { }

    protected virtual void OnExitedLeftEdge() { }

    protected virtual void OnEnteredRightEdge() { }

    protected virtual void OnExitedRightEdge() { }

    protected virtual void OnEnteredTopEdge() { }

    protected virtual void OnExitedTopEdge() { }

    protected virtual void OnEnteredBottomEdge() { }

    protected virtual void OnExitedBottomEdge() { }

    /// <summary>
    /// On a change the action comes before the override, and an enter call comes before the first
    /// stay call. The flag is set last, so during the calls it still tells of the previous look.
    /// </summary>
    static void HandleEdgeState(
        bool isInEdge, ref bool wasInEdge, Action? onEnter, Action? onExit, Action onEntered, Action onExited, Action onDetected)
    {
        if (isInEdge != wasInEdge)
        {
            (isInEdge ? onEnter : onExit)?.Invoke();
            (isInEdge ? onEntered : onExited)();
        }
        if (isInEdge)
            onDetected();
        wasInEdge = isInEdge;
    }

    void Handle(bool left, bool right, bool top, bool bottom)
    {
        HandleEdgeState(
            left, ref _wasInLeftEdge, OnEnterLeftEdge, OnExitLeftEdge, OnEnteredLeftEdge, OnExitedLeftEdge, OnDetectedLeftEdge);
        HandleEdgeState(
            right, ref _wasInRightEdge, OnEnterRightEdge, OnExitRightEdge, OnEnteredRightEdge, OnExitedRightEdge, OnDetectedRightEdge);
        HandleEdgeState(
            top, ref _wasInTopEdge, OnEnterTopEdge, OnExitTopEdge, OnEnteredTopEdge, OnExitedTopEdge, OnDetectedTopEdge);
        HandleEdgeState(
            bottom, ref _wasInBottomEdge, OnEnterBottomEdge, OnExitBottomEdge,
            OnEnteredBottomEdge, OnExitedBottomEdge, OnDetectedBottomEdge);
    }
}
