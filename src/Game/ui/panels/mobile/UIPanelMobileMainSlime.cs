namespace SlimeFarm;

/// <summary>All slimes on the left, the chosen one in detail on the right.</summary>
public sealed class UIPanelMobileMainSlimeView : UIViewBase
{
    readonly UICommonManageSlimeList _list = new() { Width = 604 };
    readonly UICommonManageSlimeDetail _detail = new() { Grow = 1 };

    public UIPanelMobileMainSlimeView()
    {
        AddDim();
        _list.Selected = _detail.Setup;
        Body.Add(new CenterPanel("UI/slimes")
        {
            TitleKey = "Hud.Slimes", Closed = HideNormal,
            Children =
            {
                new Row { Anchors = Anchors.Fill, Margin = new Edges(40, 134, 40, 36), Spacing = 24, Align = Align.Stretch, Children = { _list, _detail } },
            },
        }.With(static panel => panel.AddToCap(new UIHelperItemTypeCount { IsShort = true })));
    }
}

public sealed class UIPanelMobileMainSlimePresenter : SlimePagePresenter<UIPanelMobileMainSlimeView>;
