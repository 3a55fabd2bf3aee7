namespace SlimeFarm;

/// <summary>The thing that the next click puts down hangs from the pointer.</summary>
public sealed class UIPanelCursorView : UIViewBase, IUpdate
{
    const float FadeSeconds = 0.33f;

    readonly Control _pivot;
    readonly Image _imageCursor = new() { Size = new Vector2(84), OwnAlign = Align.Center };
    readonly Caption _textCursorInfo = new() { OwnAlign = Align.Center };

    public UIPanelCursorView()
    {
        Touchable = false;
        _pivot = Body.Add(new Column { Pivot = new Vector2(0.5f, 1), Children = { _textCursorInfo, _imageCursor } });
    }

    protected override PanelMotion Motion => PanelMotion.None;

    public void Setup(UIPanelCursorParams param)
    {
        if (_imageCursor.Sprite != param.Icon)
        {
            _imageCursor.Sprite = param.Icon;
            _imageCursor.Alpha = 0;
            Tween.Kill(_imageCursor);
            _imageCursor.FadeTo(1, FadeSeconds);
        }
        _textCursorInfo.Value = param.Text;
        _textCursorInfo.Visible = param.Text.Length > 0;
    }

    /// <summary>Over the hand, so that the place where the thing will lie stays in view.</summary>
    public void Update()
    {
        _pivot.MoveToScreen(Input.Pointer);
        _pivot.Position += new Vector2(12, -8);
    }
}

/// <summary>Shows what it is given; a new show replaces the old picture.</summary>
public sealed class UIPanelCursorPresenter : UIPresenterBase<UIPanelCursorView>
{
    protected override void OnSetupCustomParameters()
    {
        if (TryGetParameter<UIPanelCursorParams>(out var param))
            View.Setup(param);
    }
}
