namespace SlimeFarm;

/// <summary>All packs in the folder, and those that the player made himself.</summary>
public sealed class UIPanelContentsManagerView : UIViewBase
{
    readonly PageTabs _tabs = new("Packs.Browse", "Packs.Mine");
    readonly Control[] _pages = [CenterPanel.NewPage<UICommonWorkshopBrowser>(), CenterPanel.NewPage<UICommonMyContents>()];

    public UIPanelContentsManagerView()
    {
        AddDim();
        Body.Add(new CenterPanel("UI/pack")
        {
            TitleKey = "Packs.Manager", Closed = HideNormal, Children = { _tabs, _pages[0], _pages[1] },
        });
        _tabs.Turn(_pages);
    }
}

public sealed class UIPanelContentsManagerPresenter : UIPresenterBase<UIPanelContentsManagerView>;
