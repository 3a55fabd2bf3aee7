namespace SlimeFarm;

/// <summary>The options of the device, which hold before any farm is loaded.</summary>
public sealed class UIPanelTitleSettingView : UIViewBase
{
    public UIPanelTitleSettingView()
    {
        AddDim();
        Body.Add(new MilkPanel(icon: "UI/settings")
        {
            TitleKey = "Title.Options", Anchors = Anchors.Center, Width = 820, Closed = HideNormal,
            Children = { new UICommonTitleSettingContainer { Anchors = Anchors.Fill, Margin = new Edges(56, 134, 56, 40) } },
        });
    }

    protected override void OnHide() => UICommonTitleSettingContainer.TakeBack();
}

public sealed class UIPanelTitleSettingPresenter : UIPresenterBase<UIPanelTitleSettingView>;
