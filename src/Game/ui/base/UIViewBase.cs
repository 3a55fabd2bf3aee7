namespace SlimeFarm;

/// <summary>
/// What a panel looks like. It fills its canvas; derived classes put their controls into <see cref="Body"/>, which comes and goes with
/// the panel's <see cref="Motion"/>. While it moves it covers what lies behind it, but nothing in it can be pressed.
/// </summary>
public abstract class UIViewBase : Control
{
    const float CoverSeconds = 0.16f;

    readonly UIComAnimationManager _entrances;
    UIComponentDimForMobilePanel? _dim;
    float _presence;
    double _shownAt;
    bool _isCovered;

    protected UIViewBase()
    {
        Anchors = Anchors.Fill;
        Visible = false;
        Body = Add(new Control { Anchors = Anchors.Fill });
        _entrances = new UIComAnimationManager(this);
    }

    public EUIPanel PanelType { get; internal set; }

    public UIPresenterBase Presenter { get; internal set; } = null!;

    /// <summary>Shown, and not on its way out.</summary>
    public bool IsShow { get; private set; }

    /// <summary>
    /// It can't have been seen yet: no click beside it and no second click on its button closes it, that one was meant for the farm or half
    /// of a double click.
    /// </summary>
    public bool IsNew => IsShow && (Clocks.Real.Now < _shownAt + Input.DoubleClick || Body.Children.Any(static part => part.Resting));

    /// <summary>The view went from hidden to shown.</summary>
    public event Action? OnEventShow;

    /// <summary>The view has left the screen, its fade included.</summary>
    public event Action? OnEventHide;

    /// <summary>Called once, at the next hide.</summary>
    public event Action? OnInstantEventHide;

    protected Control Body { get; }

    /// <summary>The farm that the panel was shown on; none at the title.</summary>
    protected GameStageContext? Ctx => Presenter.Ctx;

    protected virtual PanelMotion Motion => PanelMotion.Center;

    /// <summary>The farm behind the panel is darkened, and whatever else lies over it steps back.</summary>
    public bool DimsFarm
    {
        get => _dim is { Visible: true };
        protected set
        {
            _dim?.Visible = value;
            ShowForemostPage();
        }
    }

    /// <summary>A panel that is already there only comes to the front.</summary>
    public void Show()
    {
        BringToFront();
        if (!IsShow)
        {
            var wasHidden = !Visible;
            (IsShow, Visible, _shownAt) = (true, true, Clocks.Real.Now);
            Move(1, Motion.ShowSeconds, Motion.ShowEase, () => Resting = false);
            _entrances.Play();
            if (wasHidden)
            {
                Guard(OnShow);
                OnEventShow?.Invoke();
            }
        }
        ShowForemostPage();
        WorldMessageBroker.Publish(new UIViewEvent(PanelType, EUIViewEventType.Show));
    }

    public void Hide(bool immediately = false)
    {
        if (!Visible)
            return;
        IsShow = false;
        ShowForemostPage();
        WorldMessageBroker.Publish(new UIViewEvent(PanelType, EUIViewEventType.Hide));
        var isUnseen = Parent is { Alpha: 0 }; // after placing, panels fade in again: this one must not flash up with them
        if (immediately || isUnseen || Motion.HideSeconds <= 0)
            FinishHide();
        else
            Move(0, Motion.HideSeconds, Ease.InQuad, FinishHide);
    }

    public void HideNormal() => Hide();

    public void HideImmediately() => Hide(immediately: true);

    /// <summary>Completes when the view is hidden the next time.</summary>
    public Task OnHideAsync(CancellationToken token = default)
    {
        var hidden = new TaskCompletionSource();
        OnInstantEventHide += () => hidden.TrySetResult();
        return hidden.Task.WaitAsync(token);
    }

    /// <summary>Brings everything in the panel up to date, without hiding it or asking anything anew.</summary>
    public void Refresh()
    {
        RefreshBelow(this);
        Guard(OnRefresh);
    }

    /// <summary>Darkens what lies behind; a click there closes the panel, unless the player has to choose something.</summary>
    protected void AddDim(bool closes = true) => Children.Insert(0, _dim = new UIComponentDimForMobilePanel(closes));

    protected virtual void OnShow() { }

    protected virtual void OnHide() { }

    protected virtual void OnRefresh() { }

    /// <summary>Of pages that lie on each other only the foremost is seen: else halves of words peep out, and their dims add up.</summary>
    void ShowForemostPage()
    {
        var isCovered = false;
        for (var i = (Parent?.Children.Count ?? 0) - 1; i >= 0; i--)
        {
            if (Parent!.Children[i] is not UIViewBase { IsShow: true } view)
                continue;
            view.SetCovered(isCovered && view.DimsFarm);
            isCovered |= view.DimsFarm;
        }
    }

    void SetCovered(bool isCovered)
    {
        if (isCovered == _isCovered)
            return;
        _isCovered = isCovered;
        foreach (var part in (Control[])[Body, _dim!])
        {
            Tween.Kill(part);
            part.FadeTo(isCovered ? 0 : 1, CoverSeconds);
        }
    }

    void FinishHide()
    {
        if (!Visible)
            return;
        Tween.Kill(this);
        SetPresence(0);
        (IsShow, Visible) = (false, false);
        Guard(OnHide);
        OnEventHide?.Invoke();
        var once = OnInstantEventHide;
        OnInstantEventHide = null;
        once?.Invoke();
    }

    void Move(float to, float seconds, Ease ease, Action done)
    {
        Resting = true;
        Tween.Kill(this);
        if (seconds <= 0)
        {
            SetPresence(to);
            done();
            return;
        }
        SetPresence(_presence);
        Tween.Value(this, _presence, to, seconds, static (view, x) => view.SetPresence(x)).Ease(ease).Real().OnComplete(done);
    }

    /// <summary>0 is gone, 1 is there; a little more while it overshoots.</summary>
    void SetPresence(float presence)
    {
        _presence = presence;
        var small = IsShow ? Motion.ScaleFrom : Motion.ScaleTo;
        Alpha = Math.Clamp(presence, 0, 1);
        Body.Scale = new Vector2(small + (1 - small) * presence);
        Body.Offset = Motion.From * (1 - presence);
    }

    static void RefreshBelow(Control control)
    {
        foreach (var child in control.Children)
        {
            (child as UIComponentBase)?.RefreshForce();
            (child as PanelText)?.Refresh();
            (child as PageTabs)?.Refresh();
            RefreshBelow(child);
        }
    }

    void Guard(Action hook)
    {
        try
        {
            hook();
        }
        catch (Exception e)
        {
            Log.Exception(e, $"The panel {PanelType} failed");
        }
    }
}
