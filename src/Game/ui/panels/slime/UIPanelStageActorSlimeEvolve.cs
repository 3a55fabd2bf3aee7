/*
 * Shows a slime's next form in a small dialog, which the confirm button merely closes. Setup
 * stores the slime, and each refresh checks it again before it fills the popup from the slime and
 * the player's slime book. When the check fails, the view hides at once.
 */
namespace SlimeFarm;

/// <summary>A small window about a slime's next form.</summary>
public sealed class UIPanelStageActorSlimeEvolveView : UIViewBase
{
    public UIPanelStageActorSlimeEvolveView()
    {
        AddDim();
        var title = new PanelText("Slime.Evolution", Theme.PanelTitle) { OwnAlign = Align.Center };
        Body.Add(DialogFrame.Around(520, title, uiCommonPopupSlimeEvolve, Button_Confirm));
    }

    public UICommonPopupSlimeEvolve uiCommonPopupSlimeEvolve { get; } = new();

    public JellyButton Button_Confirm { get; } = new() { Name = "Ok", Color = JellyColor.Leaf, Height = 70, LabelStyle = Theme.Name };

    protected override void OnRefresh() => Button_Confirm.Label = GameLocalization.GetDefault("ok");
}

/// <summary>Tells about the slime that it is given, as long as that one has a next form.</summary>
public sealed class UIPanelStageActorSlimeEvolvePresenter : UIPresenterBase<UIPanelStageActorSlimeEvolveView>
{
    StageActor_Slime? _slime;

    public UIPanelStageActorSlimeEvolvePresenter() => View.Button_Confirm.Clicked = View.HideNormal;

    protected override void OnSetupCustomParameters() => Require(out _slime);

    protected override void OnShow() => View.Button_Confirm.TakeFocus();

    protected override void OnRefresh()
    {
        // Tested at each refresh because the slime can change while the window is open. A missing
        // slime, an invalid one and one without EvolveData all end in the else branch.
        if (Ctx is { } ctx && _slime is { IsValid: true, SlimeData.EvolveData: not null })
            View.uiCommonPopupSlimeEvolve.Setup(_slime, ctx.Data.Player.Context.SlimeBook);
        else
            View.HideImmediately();
    }
}
