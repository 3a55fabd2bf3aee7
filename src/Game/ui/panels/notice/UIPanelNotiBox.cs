namespace SlimeFarm;

/// <summary>A short notice at the top of the screen, which goes by itself.</summary>
public abstract class UIPanelNoticeView : UIViewBase, IUpdate
{
    /// <summary>Over a page it stands as high as it can, to leave its title free.</summary>
    const float OverPage = -20;

    const float Stay = 3, BelowGuide = 104, Gap = 10, Nudge = 0.08f, NudgeSeconds = 0.25f;

    readonly NoticeStrip _strip;

    /// <summary>The notice that was there first.</summary>
    UIPanelNoticeView? _above;
    float _drop;

    /// <summary>What the guide says in a lesson, or has said: when her words go, it stays below their place.</summary>
    Bounds? _words;

    protected UIPanelNoticeView(Control? portrait = null)
    {
        Touchable = false;
        _strip = Body.Add(new NoticeStrip(portrait) { Anchors = Anchors.Top, Position = new Vector2(0, 26) });
    }

    protected override PanelMotion Motion => PanelMotion.Notice;

    /// <summary>A question stands lower, and covers nothing. While something is placed, the page that it came from can't be seen.</summary>
    static bool IsPageOpen =>
        Services.Get<ManagerUI>() is { IsFarmDimmed: true, IsAsking: false } panels && !panels.IsShow(EUIPanel.PreviewGuide);

    /// <summary>A new text replaces the old one and stays its full time. The strip stirs, so that even the same words are news.</summary>
    public void ShowNotification(string text)
    {
        if (!Visible)
            FindPlace();
        Tween.Kill(_strip);
        (_strip.Value, _strip.Scale) = (text, Vector2.One);
        if (IsShow)
            _strip.PunchScale(new Vector2(Nudge), NudgeSeconds, vibrato: 1);
        Show();
        Tween.Delay(_strip, Stay, HideNormal).Real();
    }

    /// <summary>While something is placed, the top of the screen tells how.</summary>
    public void Update()
    {
        var isPlacing = Services.Get<ManagerUI>().IsShow(EUIPanel.PreviewGuide);
        var row = IsPageOpen ? OverPage : isPlacing ? BelowGuide : 0;
        if (_above is { Visible: true })
            _drop = _above._strip.Offset.Y + _above._strip.Size.Y + Gap - row;
        var top = row + _drop;
        _strip.Offset = new Vector2(isPlacing ? FindWayPastGems(_strip.Position.Y + top) : FindWayAside(), top);
        StayBelowLesson();
    }

    /// <summary>What the guide says in a lesson stands in the sky, too, and stays there.</summary>
    void StayBelowLesson()
    {
        var panels = Services.Get<ManagerUI>();
        if (panels.IsShow(EUIPanel.TutorialFinger)
            && panels.TryGetView<UIPanelTutorialFingerView>(EUIPanel.TutorialFinger, out var guide))
            _words = guide.PlaceOfWords ?? _words;
        var place = _strip.Place + _strip.Offset;
        if (_words is { } words && words.Touches(new Bounds(place, place + _strip.Size)))
            _strip.Offset = _strip.Offset with { Y = words.Max.Y + Gap - _strip.Position.Y };
    }

    /// <summary>Who buys something watches his gems, and with a large interface their count reaches up to here.</summary>
    float FindWayPastGems(float top)
    {
        if (Ui.Find<UIWorldFarmhouseGemCounter>()?.Counter is not { IsShown: true } gems)
            return 0;
        var taken = new Bounds(Body.FromScreen(gems.ToScreen(Vector2.Zero)), Body.FromScreen(gems.ToScreen(gems.Size)));
        var left = (Body.Size.X - _strip.Size.X) / 2;
        if (!new Bounds(new Vector2(left, top), new Vector2(left, top) + _strip.Size).Touches(taken))
            return 0;
        return taken.Max.X < Body.Size.X / 2 ? taken.Max.X + Gap - left : taken.Min.X - Gap - _strip.Size.X - left;
    }

    /// <summary>With a large interface the menu bar reaches into the middle.</summary>
    float FindWayAside()
    {
        if (IsPageOpen || Ui.Find<UIWorldHudView>() is not { Menu: var menu })
            return 0;
        var end = (Body.Size.X + _strip.Size.X) / 2 + Gap;
        return Math.Min(0, Body.FromScreen(menu.ToScreen(Vector2.Zero)).X - end);
    }

    /// <summary>At the top, or below who is there; and it stays in its place when that one goes.</summary>
    void FindPlace()
    {
        _above = Parent!.Children.OfType<UIPanelNoticeView>().FirstOrDefault(static notice => notice is { Visible: true, _above: null });
        (_drop, _words) = (0, null);
    }
}

/// <summary>A notice of the game itself.</summary>
public sealed class UIPanelNotiBoxView : UIPanelNoticeView;

/// <summary>Passes notices on to their strip.</summary>
public sealed class UIPanelNotiBoxPresenter : UIPresenterBase<UIPanelNotiBoxView>
{
    public void EnqueueMessage(string noti) => View.ShowNotification(noti);
}
