namespace SlimeFarm;

/// <summary>
/// Greys, disables or hides the control that it is put into while a content is locked. It takes no room; a target that is not named is
/// that control.
/// </summary>
public sealed class UIContentLockComponent : UIComponentBase
{
    ContentLockManager? _lockManager;
    UIToolTipTrigger? _lockTip;
    object? _usualTip;

    public string ContentId { get; set; } = "";

    public Pressable? TargetButton { get => field ?? Parent as Pressable; init; }

    public Pressable? TargetSelectable { get => field ?? Parent as Pressable; init; }

    /// <summary>What fades.</summary>
    public Control? TargetCanvasGroup { get => field ?? Parent; init; }

    public Control? LockIconObject { get; init; }

    public float LockedAlpha { get; init; } = 0.5f;

    /// <summary>The pointer goes through what has faded, so no tooltip comes there.</summary>
    public bool DisableInteraction { get; init; } = true;

    public bool SetTransformSiblingsToLastWhenDisabled { get; init; }

    public bool SetTransformSiblingsToFirstWhenDisabled { get; init; }

    /// <summary>While it is locked the tooltip says what opens it.</summary>
    public bool ShowToolTip { get; init; }

    public bool IsLocked { get; private set; }

    ContentLockManager? LockManager => _lockManager ??= Services.TryGet<ContentLockManager>(out var manager) ? manager : null;

    public override void Refresh()
    {
        var locks = LockManager;
        ListenWhileShown(
            () => locks?.OnContentLockStateChanged += OnLockStateChanged, () => locks?.OnContentLockStateChanged -= OnLockStateChanged);
        ForceUpdateLockState();
    }

    /// <summary>For rows of a list, which show something else each time.</summary>
    public void ResetContentId(string newContentId)
    {
        ContentId = newContentId;
        ForceUpdateLockState();
    }

    public void ForceUpdateLockState()
    {
        if (LockManager is not { } locks)
            return;
        IsLocked = locks.IsLocked(ContentId);
        var config = locks.GetConfig(ContentId);
        UpdateButton(TargetSelectable, config);
        UpdateButton(TargetButton, config);
        TargetCanvasGroup?.Alpha = IsLocked ? LockedAlpha : 1;
        if (DisableInteraction)
            TargetCanvasGroup?.Touchable = !IsLocked;
        if (config is { ShowLockIcon: false })
            LockIconObject?.Visible = IsLocked;
        UpdateTip(IsLocked && ShowToolTip ? locks.GetRequirementText(ContentId) : "");
        if (IsLocked && (SetTransformSiblingsToFirstWhenDisabled || SetTransformSiblingsToLastWhenDisabled))
        {
            MoveAside(TargetButton);
            MoveAside(TargetCanvasGroup);
        }
    }

    void OnLockStateChanged(string contentId, bool _)
    {
        if (contentId == ContentId)
            ForceUpdateLockState();
    }

    void UpdateButton(Pressable? button, ContentLockConfig? config)
    {
        button?.Enabled = !IsLocked;
        if (config is { InactiveButtonObjectWhenLocked: true })
            button?.Visible = !IsLocked;
    }

    /// <summary>The control gets its own tooltip back when the lock opens.</summary>
    void UpdateTip(string requirement)
    {
        if (Parent == null)
            return;
        if (_lockTip != null && ReferenceEquals(Parent.Tip, _lockTip))
            Parent.Tip = _usualTip;
        _lockTip = requirement.Length > 0 ? new UIToolTipTrigger("", requirement) : null;
        if (_lockTip != null)
            (_usualTip, Parent.Tip) = (Parent.Tip, _lockTip);
    }

    void MoveAside(Control? control) => control?.Parent?.Children.Move(control, SetTransformSiblingsToFirstWhenDisabled ? 0 : int.MaxValue);
}
