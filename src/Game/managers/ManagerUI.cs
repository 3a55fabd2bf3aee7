using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>Shows and hides panels by their number. A panel is made when it is first asked for and kept.</summary>
public sealed class ManagerUI : IDisposable
{
    const double EscapePause = 0.2;

    readonly Dictionary<EUIPanel, UIPresenterBase> _made = [];
    readonly List<UIPresenterBase> _dynamic = [];
    readonly IDisposable _frames;
    double _lastEscape = double.NegativeInfinity;
    bool _hearsEscape = true;
    bool _ignoresGroups;

    public ManagerUI()
    {
        Interactions = new UIInteractionService(this);
        Viewers = new UIViewerService(this);
        _frames = FrameLoop.EveryFrame.Subscribe(_ => HearEscape());
    }

    /// <summary>Questions and notices.</summary>
    public UIInteractionService Interactions { get; }

    public UIViewerService Viewers { get; }

    /// <summary>The player is asked something: pointer and keys belong to that.</summary>
    public bool IsAsking => IsShow(EUIPanel.MessageBox) || IsShow(EUIPanel.DialogBox);

    /// <summary>A panel in the middle of the screen wants the player's whole attention.</summary>
    public bool IsFarmDimmed => IsFarmDimmedBesides(null);

    public bool IsFarmDimmedBesides(UIViewBase? view)
    {
        foreach (var presenter in _made.Values)
        {
            if (presenter.View is { IsShow: true, DimsFarm: true } && presenter.View != view)
                return true;
        }
        return false;
    }

    /// <summary>Every panel that was made, further windows included; a copy, as hiding may end one.</summary>
    UIPresenterBase[] All => [.. _made.Values, .. _dynamic];

    public bool IsOverUI() => Ui.IsPointerOver;

    public bool IsShow(EUIPanel panel) => _made.TryGetValue(panel, out var presenter) && presenter.View.IsShow;

    /// <summary>Shows a panel with arguments, which its presenter picks by type. Others of its group are hidden.</summary>
    public UIPresenterBase? ShowUI(EUIPanel panel, params object[] parameters) => Show(panel, _ignoresGroups, parameters);

    /// <summary>Shows a panel and answers its presenter; others of its group are always hidden.</summary>
    public T? ShowUIPresenter<T>(EUIPanel panel, params object[] parameters) where T : UIPresenterBase =>
        Show(panel, ignoreGroup: false, parameters) as T;

    /// <summary>Shows one more window of a panel, which ends when it is hidden.</summary>
    public UIPresenterBase ShowDynamic(EUIPanel panel, params object[] parameters)
    {
        var presenter = Make(panel, PanelList.All[panel]);
        _dynamic.Add(presenter);
        presenter.View.OnEventHide += () =>
        {
            _dynamic.Remove(presenter);
            presenter.View.Remove();
        };
        return Present(presenter, parameters);
    }

    public IEnumerable<UIPresenterBase> GetShown(EUIPanel panel) => All.Where(p => p.View.IsShow && p.View.PanelType == panel);

    /// <summary>Makes a panel before the player asks for it: the first time takes longer than a frame.</summary>
    public void Prepare(EUIPanel panel, params object[] parameters)
    {
        if (Find(panel) is not { View.Visible: false } presenter)
            return;
        presenter.SetCustomParameter(parameters);
        if (parameters.Length > 0)
            presenter.Refresh();
        Ui.Prepare(presenter.View);
    }

    public void HideUI(params ReadOnlySpan<EUIPanel> panels)
    {
        foreach (var panel in panels)
        {
            if (_made.TryGetValue(panel, out var presenter))
                presenter.View.Hide();
        }
    }

    /// <summary>Clears the screen at once; tooltips and what else is named stay. Questions are answered no.</summary>
    public void HideAll(params EUIPanel[] except)
    {
        foreach (var presenter in All)
        {
            (presenter as IAsksPlayer)?.AnswerAllNo();
            if (!except.Contains(presenter.View.PanelType))
                presenter.View.HideImmediately();
        }
    }

    public bool TryGetPresenter<T>(EUIPanel panel, [NotNullWhen(true)] out T? presenter) where T : UIPresenterBase
    {
        presenter = Find(panel) as T;
        return presenter != null;
    }

    public bool TryGetView<T>(EUIPanel panel, [NotNullWhen(true)] out T? view) where T : UIViewBase
    {
        view = Find(panel)?.View as T;
        return view != null;
    }

    /// <summary>Brings the shown panels up to date, or all that were ever made.</summary>
    public void Refresh(bool includeInactive = false)
    {
        foreach (var presenter in All)
        {
            if (includeInactive || presenter.View.IsShow)
                presenter.Refresh();
        }
    }

    public int GetCountVisibleView(UiCanvas canvas) => _made.Values.Count(p => p.View.IsShow && p.View.Parent == canvas);

    public void SetLoadingFill(float progress) => UIPanelLoading.Instance?.SetFillAmount(Math.Clamp(progress, 0, 1));

    public void SetDefaultIgnorePanelGroup(bool ignore) => _ignoresGroups = ignore;

    public void SetCanvasScale(float factor)
    {
        foreach (var canvas in new[] { Ui.World, Ui.Main, Ui.Overlay, Ui.Top })
            canvas.SizeFactor = factor;
    }

    public void SetMainCanvasLock(bool isLock) => Ui.Main.Touchable = !isLock;

    public void SetAllCanvasLock(bool isLock)
    {
        foreach (var canvas in new[] { Ui.World, Ui.Main, Ui.Overlay })
            canvas.Touchable = !isLock;
    }

    public void SetMainCanvasAlpha(float alpha, float duration)
    {
        Tween.Kill(Ui.Main);
        Tween.To(Ui.Main, static c => c.Alpha, alpha, duration, static (c, x) => c.Alpha = x).Real();
    }

    public void ShowMainCanvas(bool show) => Ui.Main.Visible = show;

    public void ShowOverlayCanvas(bool show) => Ui.Overlay.Visible = show;

    /// <summary>Whether Escape closes panels. The press that has just ended something else closes none.</summary>
    public void WindowsEscapeKeySetup(bool enable)
    {
        if (enable && !_hearsEscape)
            _lastEscape = Clocks.Real.Now;
        _hearsEscape = enable;
    }

    public void Dispose() => _frames.Dispose();

    UIPresenterBase? Show(EUIPanel panel, bool ignoreGroup, object[] parameters)
    {
        if (Find(panel) is not { } presenter)
        {
            Log.Error($"Panel {panel} not found.");
            return null;
        }
        if (!ignoreGroup)
            HideGroupOf(panel);
        return Present(presenter, parameters);
    }

    static UIPresenterBase Present(UIPresenterBase presenter, object[] parameters)
    {
        presenter.SetCustomParameter(parameters);
        presenter.View.Show();
        presenter.Refresh();
        return presenter;
    }

    void HideGroupOf(EUIPanel panel)
    {
        var group = PanelList.All[panel].Group;
        foreach (var presenter in All)
        {
            var other = presenter.View.PanelType;
            if (group != EUIPanelGroup.None && other != panel && PanelList.All[other].Group == group)
                presenter.View.Hide();
        }
    }

    UIPresenterBase? Find(EUIPanel panel)
    {
        if (_made.TryGetValue(panel, out var presenter))
            return presenter;
        return PanelList.All.TryGetValue(panel, out var entry) ? _made[panel] = Make(panel, entry) : null;
    }

    static UIPresenterBase Make(EUIPanel panel, PanelEntry entry)
    {
        var presenter = entry.Create();
        presenter.View.PanelType = panel;
        entry.Canvas.Add(presenter.View);
        return presenter;
    }

    /// <summary>
    /// One press closes one thing: a question before any panel, the foremost panel first, then what is smaller than a panel. While
    /// something is placed, only questions hear it here.
    /// </summary>
    void HearEscape()
    {
        if (!(_hearsEscape || IsAsking) || Clocks.Real.Now - _lastEscape < EscapePause || !Input.Take(Key.Escape))
            return;
        _lastEscape = Clocks.Real.Now;
        var shown = All.Select(p => p.View).Where(v => v.IsShow && PanelList.All[v.PanelType].ClosesWithEscape).ToArray();
        if (!IsAsking && CloseSomethingSmall(IClosesWithEscape.OverPanels))
            return;
        var closing = shown.FirstOrDefault(v => v.PanelType is EUIPanel.MessageBox or EUIPanel.DialogBox)
            ?? shown.MaxBy(v => (v.Parent == Ui.Overlay, v.Parent?.Children.IndexOf(v)));
        if (closing == null)
            CloseSomethingSmall();
        else if (!closing.Children.Any(static popup => popup is IClosesWithEscape small && popup.Visible && small.TryClose()))
            closing.Hide();
    }

    static bool CloseSomethingSmall(int leastRank = int.MinValue) => Ui.EnumerateVisible().OfType<IClosesWithEscape>()
        .Where(small => small.EscapeRank >= leastRank)
        .OrderByDescending(static small => small.EscapeRank)
        .ToArray().Any(static small => small.TryClose());
}
