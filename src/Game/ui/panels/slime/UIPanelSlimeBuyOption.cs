namespace SlimeFarm;

/// <summary>The window in which the player tries for a rare slime.</summary>
public sealed class UIPanelSlimeBuyOptionView : UIViewBase
{
    public UIPanelSlimeBuyOptionView()
    {
        AddDim();
        Body.Add(SlimeBuyOption);
    }

    public UICommonPopupSlimeBuyOption SlimeBuyOption { get; } = new();
}

/// <summary>Hands the window its kind of slime.</summary>
public sealed class UIPanelSlimeBuyOptionPresenter : UIPresenterBase<UIPanelSlimeBuyOptionView>
{
    public UIPanelSlimeBuyOptionParams? GetParams() => Require<UIPanelSlimeBuyOptionParams>(out var found) ? found : null;

    protected override void OnSetupCustomParameters()
    {
        if (GetParams() is { } wanted)
            View.SlimeBuyOption.Setup(wanted.TargetSlimeData, wanted.OwnedGemCount);
    }
}
