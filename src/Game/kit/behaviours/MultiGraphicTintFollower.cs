namespace SlimeFarm;

/// <summary>Lets the pictures on a button take the tint of its state.</summary>
public sealed class MultiGraphicTintFollower : ControlBehaviour, IUpdate
{
    Color _tint = Color.White;
    bool _wasEnabled = true;

    /// <summary>Without any, all the pictures that are on the button when it gets the follower.</summary>
    public Image[] Targets { get; set; } = [];

    /// <summary>The button's own picture, where it has one; it is tinted only with <see cref="IncludeTargetGraphic"/>.</summary>
    public Image? TargetGraphic { get; init; }

    public bool IncludeTargetGraphic { get; init; }

    public Color Normal { get; init; } = Color.White;

    public Color Highlighted { get; init; } = Color.White;

    public Color Pressed { get; init; } = new(0.88f, 0.86f, 0.9f);

    public Color Selected { get; init; } = Color.White;

    public Color Disabled { get; init; } = new(0.92f, 0.9f, 0.94f, 0.6f);

    public float FadeDuration { get; init; } = 0.09f;

    public void Apply(Color tint, bool instant)
    {
        if (tint == _tint && !instant)
            return;
        Tween.Kill(this);
        _tint = tint;
        foreach (var target in Targets)
        {
            if (instant)
                target.Tint = tint;
            else
                Tween.Value(this, target.Tint, tint, FadeDuration, (_, now) => target.Tint = now).Real();
        }
    }

    public void Update()
    {
        if (Control.IsEnabled != _wasEnabled)
            Apply(Control.IsEnabled ? Normal : Disabled, instant: false);
        _wasEnabled = Control.IsEnabled;
    }

    protected override void OnAttached()
    {
        var targets = Targets.Length > 0 ? Targets : Control.EnumerateAll().OfType<Image>();
        Targets = [.. targets.Where(target => target != TargetGraphic)];
        if (IncludeTargetGraphic && TargetGraphic != null)
            Targets = [TargetGraphic, .. Targets];
    }

    protected override void OnShown() => Apply(Control.IsEnabled ? Normal : Disabled, instant: true);

    protected override void OnHover(bool isOver) => Follow(isOver ? Highlighted : Normal);

    protected override void OnPress(bool isDown) => Follow(isDown ? Pressed : Highlighted);

    protected override void OnFocus(bool hasFocus) => Follow(hasFocus ? Selected : Normal);

    void Follow(Color tint)
    {
        if (Control.IsEnabled)
            Apply(tint, instant: false);
    }
}
