namespace SlimeFarm;

/// <summary>The bungalow from inside: who rests in it, who could, and the chosen one in detail.</summary>
public sealed class UIPanelBuildingBungalowView : UIViewBase
{
    readonly CenterPanel _panel;
    readonly TabBar _tabs = new("", "");
    readonly UICommonManageSlimeList[] _lists = [new UICommonManageBungalowSlimeList(), new UICommonManageSlimeList()];
    readonly UICommonManageSlimeDetail _detail = new() { Grow = 1 };

    public UIPanelBuildingBungalowView()
    {
        AddDim();
        foreach (var list in _lists)
            (list.Grow, list.Selected) = (1, _detail.Setup);
        _panel = Body.Add(new CenterPanel("UI/bed")
        {
            Closed = HideNormal,
            Children =
            {
                new Row
                {
                    Anchors = Anchors.Fill, Margin = new Edges(40, 134, 40, 36), Spacing = 24, Align = Align.Stretch,
                    Children =
                    {
                        new Column { Width = 604, Spacing = 24, Align = Align.Stretch, Children = { _tabs, _lists[0], _lists[1] } },
                        _detail,
                    },
                },
            },
        });
        _panel.AddToCap(new UIHelperItemTypeCount { IsShort = true });
        _tabs.Changed = ShowList;
        ShowList(0);
    }

    protected override void OnRefresh()
    {
        _panel.Title = GameLocalization.GetProp_Building("SlimeBungalow");
        _tabs.Tabs[0].Label = GameLocalization.Get("Panel", "Bungalow.Resting");
        _tabs.Tabs[1].Label = GameLocalization.Get("Panel", "Bungalow.OnTheFarm");
    }

    void ShowList(int index)
    {
        for (var i = 0; i < _lists.Length; i++)
            _lists[i].Visible = i == index;
    }
}

public sealed class UIPanelBuildingBungalowPresenter : SlimePagePresenter<UIPanelBuildingBungalowView>;
