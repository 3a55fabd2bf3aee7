using R3;
using static SlimeFarm.CursorInteraction;

namespace SlimeFarm;

/// <summary>The pointer on the stage: its picture, the one interaction that is going on, and when clicks are not heard.</summary>
public sealed class ManagerCursor : IDisposable
{
    readonly IDisposable _frames;
    readonly HashSet<object> _blockers = new(ReferenceEqualityComparer.Instance);
    double _blockedUntil;

    public ManagerCursor()
    {
        _frames = FrameLoop.EveryFrame.Subscribe(_ => Update());
        Ui.KeysAreForStage = () => CursorInteraction is { IsWorking: true, Target: not null };
    }

    public CursorInteraction CursorInteraction { get; private set; } = new();

    /// <summary>Whatever hangs from the pointer is here.</summary>
    public PlayerHand Hand { get; } = new();

    /// <summary>The picture that the pointer shows now.</summary>
    public EInteraction Picture { get; private set; } = EInteraction.PickNormal;

    public bool IsWorking => CursorInteraction.IsWorking;

    public bool IsGlobalClickBlocked => _blockers.Count > 0 || Clocks.Scaled.Now < _blockedUntil;

    /// <summary>A click on the farm means what it always does: nothing is placed, and nothing must be left alone.</summary>
    public bool IsFarmTouchable => IsFarmFree && !IsGlobalClickBlocked;

    /// <summary>Nothing else is going on there, though for a moment it may still be deaf to clicks.</summary>
    public bool IsFarmFree => !IsWorking && _blockers.Count == 0;

    public void SetCursorInteraction(
        EInteraction type, object? target, Action? onComplete = null,
        Action? onCancelled = null, Action? onUpdate = null, Action? onError = null)
    {
        ClearCursorInteraction();
        CursorInteraction = new CursorInteraction
        {
            Type = type,
            Target = target,
            OnComplete = onComplete,
            OnCancelled = onCancelled,
            OnUpdate = onUpdate,
            OnError = onError,
        };
        if (IsWorking)
            Input.ConsumePresses(); // the press that takes something in hand neither puts it down nor gives it up
        UpdateCursorSpriteOnly(type == EInteraction.None ? EInteraction.PickNormal : type);
    }

    public void ClearCursorInteraction()
    {
        CursorInteraction = new CursorInteraction();
        UpdateCursorSpriteOnly(EInteraction.PickNormal);
        Services.Get<ManagerUI>().HideUI(EUIPanel.Cursor);
    }

    public void SetDefaultCursor() => ClearCursorInteraction();

    public void UpdateCursorSpriteOnly(EInteraction type) => Picture = type;

    public void InvokeComplete() => CursorInteraction.OnComplete?.Invoke();

    public void InvokeCancel() => CursorInteraction.OnCancelled?.Invoke();

    public void InvokeError() => CursorInteraction.OnError?.Invoke();

    /// <summary>
    /// Clicks on the stage are not heard until everybody who has blocked them has unblocked them again. That also ends a block for a time.
    /// </summary>
    public void BlockGlobalClick(bool isBlock, object? source = null)
    {
        if (isBlock)
        {
            _blockers.Add(source ?? this);
            return;
        }
        _blockers.Remove(source ?? this);
        _blockedUntil = 0;
    }

    public void BlockGlobalClickTemporarily(float duration) => _blockedUntil = Math.Max(_blockedUntil, Clocks.Scaled.Now + duration);

    /// <summary>The stage has ended.</summary>
    public void ClearEvent()
    {
        ClearCursorInteraction();
        _blockers.Clear();
        _blockedUntil = 0;
    }

    public void Dispose() => _frames.Dispose();

    void Update()
    {
        Hand.Update();
        PointerPicture.Show(Hand.IsLedByKeys ? EInteraction.PickNormal : Picture); // what keys carry is not at the pointer
        if (CursorInteraction.Type == EInteraction.None)
            return;
        CursorInteraction.OnUpdate?.Invoke();
        if (!IsGivenUp())
            return;
        var cancelled = CursorInteraction;
        cancelled.OnCancelled?.Invoke();
        if (CursorInteraction == cancelled)
            ClearCursorInteraction();
    }

    /// <summary>
    /// A question that is open hears Escape first, and takes the right button for itself. Other presses are used up only by work.
    /// </summary>
    bool IsGivenUp()
    {
        if (Services.Get<ManagerUI>().IsAsking)
            return false;
        return IsWorking
            ? Input.Take(PointerButton.Right) || Input.Take(Key.Escape)
            : Input.WentDown(PointerButton.Right) || Input.WentDown(Key.Escape);
    }
}
