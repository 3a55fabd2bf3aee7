namespace SlimeFarm;

/// <summary>Everybody whom the player has ever met, and who is still missing.</summary>
public sealed class UIPanelMobileMainCollectView : UIViewBase
{
    public UIPanelMobileMainCollectView()
    {
        AddDim();
        Body.Add(new CenterPanel("UI/collection")
        {
            TitleKey = "Hud.Collection", Closed = HideNormal,
            Children = { new UICommonMoblieSlimeCollectionContainer { Anchors = Anchors.Fill, Margin = new Edges(38, 138, 10, 4) } },
        });
    }
}

public sealed class UIPanelMobileMainCollectPresenter : UIPresenterBase<UIPanelMobileMainCollectView>;
