namespace SlimeFarm;

/// <summary>The options by themselves, for the menu bar.</summary>
public sealed class UIPanelFarmHouseSettingView : UIViewBase
{
    public UIPanelFarmHouseSettingView()
    {
        AddDim();
        Body.Add(new CenterPanel("UI/settings")
        {
            TitleKey = "Title.Options", Closed = HideNormal,
            Children = { new UICommonSettingContainer { Anchors = Anchors.Fill, Margin = new Edges(48, 134, 48, 36) } },
        });
    }
}

public sealed class UIPanelFarmHouseSettingPresenter : UIPresenterBase<UIPanelFarmHouseSettingView>;
