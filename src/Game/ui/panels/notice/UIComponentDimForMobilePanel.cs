using SkiaSharp;

namespace SlimeFarm;

/// <summary>Darkens what lies behind a panel and keeps the pointer away from it.</summary>
public sealed class UIComponentDimForMobilePanel : Pressable
{
    static readonly SKPaint Paint = new() { ColorF = Theme.Dim };

    /// <param name="closesParentView">A click beside the panel closes it.</param>
    public UIComponentDimForMobilePanel(bool closesParentView = false)
    {
        Anchors = Anchors.Fill;
        Focusable = false;
        if (closesParentView)
            OnEventClickedDim += () => FindParent<UIViewBase>()?.HideNormal();
    }

    /// <summary>Without a listener the dim takes a click in silence.</summary>
    public event Action? OnEventClickedDim
    {
        add => Clicked += value;
        remove => Clicked -= value;
    }

    protected override void OnClick()
    {
        if (FindParent<UIViewBase>() is not { IsNew: true })
            base.OnClick();
    }

    protected override void Draw(SKCanvas canvas) => canvas.DrawRect(0, 0, Size.X, Size.Y, Paint);
}
