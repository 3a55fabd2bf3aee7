namespace SlimeFarm;

/// <summary>One slime in detail, beside the farm on which it lives.</summary>
public sealed class UIPanelStageActorSlimeViewerView : UIViewBase
{
    public UIPanelStageActorSlimeViewerView()
    {
        Detail.Gone = HideNormal;
        Body.Add(new SidePanel("UI/slimes")
        {
            TitleKey = "Slime.Details", Width = 620, WantedHeight = 860, Closed = HideNormal, Children = { Detail },
        });
    }

    public UICommonManageSlimeDetail Detail { get; } = new() { Anchors = Anchors.Fill, Margin = new Edges(40, 130, 40, 36) };

    protected override PanelMotion Motion => PanelMotion.Side;
}

public sealed class UIPanelStageActorSlimeViewerPresenter : UIPresenterBase<UIPanelStageActorSlimeViewerView>
{
    protected override void OnSetupCustomParameters()
    {
        TryGetParameter<StageActor_Slime>(out var slime);
        View.Detail.Setup(slime);
    }

    protected override void OnShow() => Managers.Sound.PlayUI("Popup", 0.5f);
}
