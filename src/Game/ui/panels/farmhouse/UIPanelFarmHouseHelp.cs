using static SlimeFarm.GameStageDataPlayer_GameInfo;

namespace SlimeFarm;

/// <summary>What can be looked up about the farm: a picture each, which opens its page.</summary>
public sealed class UIPanelFarmHouseHelpView : UIViewBase
{
    const int Columns = 2, Side = 40;

    static readonly EGameInfo[] Pages =
        [EGameInfo.SlimeLimitInfo, EGameInfo.SlimeDragAndDropInfo, EGameInfo.DropFoodInfo, EGameInfo.BuildingMoveAndStore];

    readonly PageCard[] _cards = [.. Pages.Select(static page => new PageCard(page))];

    public UIPanelFarmHouseHelpView()
    {
        var grid = new Grid
        {
            Anchors = Anchors.Fill, Margin = new Edges(Side, 136, Side, 36), Columns = Columns, Cell = PageCard.CellSize,
            Spacing = new Vector2(Theme.CardGap),
        };
        foreach (var card in _cards)
            grid.Add(card);
        AddDim();
        Body.Add(new MilkPanel(icon: "UI/help")
        {
            TitleKey = "FarmHouse.Help", Anchors = Anchors.Center, Closed = HideNormal, Children = { grid },
            Width = 2 * Side + Columns * (PageCard.CellSize.X + Theme.CardGap) - Theme.CardGap,
        });
    }

    public Action<EGameInfo> Chosen
    {
        set
        {
            foreach (var card in _cards)
                card.Clicked = () => value(card.Page);
        }
    }

    protected override void OnRefresh()
    {
        foreach (var card in _cards)
            card.Refresh();
    }

    sealed class PageCard : Card
    {
        public static readonly Vector2 CellSize = new(404, 278);

        readonly Text _title = new() { Style = Theme.Button, Color = Theme.Ink, OwnAlign = Align.Center };

        public PageCard(EGameInfo page)
        {
            Page = page;
            Name = "Help" + page;
            Children.Add(new Column
            {
                Anchors = Anchors.Fill, Padding = Theme.CardPadding, Spacing = 8,
                Children =
                {
                    new StoryPicture(CellSize.X - 2 * Theme.CardPadding) { Sprite = UIPanelGameInfoView.FindPicture(page) }, _title,
                },
            });
        }

        public EGameInfo Page { get; }

        public void Refresh() => _title.Value = UIPanelGameInfoView.FindTitle(Page);
    }
}

public sealed class UIPanelFarmHouseHelpPresenter : UIPresenterBase<UIPanelFarmHouseHelpView>
{
    public UIPanelFarmHouseHelpPresenter() =>
        View.Chosen = static page => PublishButtonMethod(new BM_UIPanelOpen(UIPanelGameInfoPresenter.PanelOf(page)));
}
