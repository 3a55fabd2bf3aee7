namespace SlimeFarm;

/// <summary>The one tooltip, over everything else. It stays when a farm is left.</summary>
public sealed class UIPanelTooltipSimpleView : UIViewBase
{
    public UIPanelTooltipSimpleView() => Body.Add(ToolTipSimple);

    public UIToolTipSimple ToolTipSimple { get; } = new();

    protected override PanelMotion Motion => PanelMotion.None;
}

public sealed class UIPanelTooltipSimplePresenter : UIPresenterBase<UIPanelTooltipSimpleView>;
