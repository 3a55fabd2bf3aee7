namespace SlimeFarm;

/// <summary>The thing that the next click puts down hangs from the pointer.</summary>
public sealed class UIPanelCursorView : UIViewBase, IUpdate
{
    const float FadeSeconds = 0.33f, IconWidth = 84;

    readonly Control _pivot;
    readonly Image _imageCursor = new() { OwnAlign = Align.Center };
    readonly Caption _textCursorInfo = new() { OwnAlign = Align.Center };

    public UIPanelCursorView()
    {
        Touchable = false;
        _pivot = Body.Add(new Column { Children = { _textCursorInfo, _imageCursor } });
    }

    protected override PanelMotion Motion => PanelMotion.None;

    /// <summary>The picture alone; only a new one fades in.</summary>
    public void Setup(Sprite? sprite, float fitWidth)
    {
        _textCursorInfo.Visible = false;
        _imageCursor.Size = new Vector2(fitWidth);
        if (_imageCursor.Sprite == sprite)
            return;
        (_imageCursor.Sprite, _imageCursor.Alpha) = (sprite, 0);
        Tween.Kill(_imageCursor);
        _imageCursor.FadeTo(1, FadeSeconds).Real();
    }

    public void Setup(UIPanelCursorParams param)
    {
        Setup(param.Icon, IconWidth);
        _textCursorInfo.Value = param.Text;
        _textCursorInfo.Visible = param.Text.Length > 0;
    }

    /// <summary>
    /// Over the hand, so that the place where the thing will lie stays in view. What comes without words shows itself there already: its
    /// picture hangs below, and where keys carry the thing it would only be in the way.
    /// </summary>
    public void Update()
    {
        var (hand, isOver) = (Services.Get<ManagerCursor>().Hand, _textCursorInfo.Visible);
        _pivot.Visible = isOver || !hand.IsLedByKeys;
        _pivot.Pivot = isOver ? new Vector2(0.5f, 1) : Vector2.Zero;
        _pivot.MoveToScreen(hand.Pixel);
        _pivot.Position += isOver ? new Vector2(12, -8) : new Vector2(28);
    }

    /// <summary>Whatever is taken up next is new.</summary>
    protected override void OnHide() => _imageCursor.Sprite = null;
}

/// <summary>Shows what it is given; a new show replaces the old picture.</summary>
public sealed class UIPanelCursorPresenter : UIPresenterBase<UIPanelCursorView>
{
    protected override void OnSetupCustomParameters()
    {
        if (Require<UIPanelCursorParams>(out var param))
            View.Setup(param);
    }
}
