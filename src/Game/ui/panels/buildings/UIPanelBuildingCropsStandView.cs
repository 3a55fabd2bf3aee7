namespace SlimeFarm;

/// <summary>The crops stand: who is there, who comes next, what he sells and what he wants. Others can be called in his place.</summary>
public sealed class UIPanelBuildingCropsStandView : UIViewBase
{
    const float ChangeSeconds = 1;

    readonly CenterPanel _panel;
    readonly Well _traderIcon = new() { Size = new Vector2(140, 116) };
    readonly Text _textTrader = new() { Style = Theme.Name, Color = Theme.Ink };
    readonly Text _textTraderDesc = new() { Style = Theme.Body, Color = Theme.SoftInk, MaxLines = 2 };
    readonly Image _nextTraderIcon = new() { Size = new Vector2(64) };
    readonly Text _textDealerArrivalRemainTime = new() { Style = Theme.Body, Color = Theme.SoftInk };
    readonly Bar _dealerArrivalRemains = new() { Height = 14 };
    readonly OfferList _selling = new("CropsStand.ForSale");
    readonly OfferList _buying = new("CropsStand.Wanted");
    readonly Row _goods;
    readonly Column _traderList = new() { Spacing = Theme.CardGap, Align = Align.Stretch, Padding = new Edges(2, 6, 2, 30) };
    readonly ScrollPane _traders;
    readonly RowPool<UICallOtherTraderItem> _selectTraderPool;

    public UIPanelBuildingCropsStandView()
    {
        AddDim();
        _selectTraderPool = new RowPool<UICallOtherTraderItem>(_traderList, static () => new UICallOtherTraderItem());
        _goods = new Row { Anchors = Anchors.Fill, Spacing = 10, Align = Align.Stretch, Children = { _selling, _buying } };
        _traders = new ScrollPane(_traderList) { Anchors = Anchors.Fill, Visible = false };
        _panel = Body.Add(new CenterPanel("UI/basket")
        {
            Closed = HideNormal, ShowsGems = true,
            Children =
            {
                new Column
                {
                    Anchors = Anchors.Fill, Margin = new Edges(38, 136, 10, 4), Spacing = 16, Align = Align.Stretch,
                    Children = { NewHead(), new Control { Grow = 1, Children = { _goods, _traders } } },
                },
            },
        });
    }

    public JellyButton Button_Call_Other_Trader { get; } = new() { Name = "CallMerchant" };

    /// <summary>The merchants who could be called lie over the goods.</summary>
    public bool ShowsTraders
    {
        get => _traders.Visible;
        set
        {
            (_traders.Visible, _goods.Visible) = (value, !value);
            Button_Call_Other_Trader.Color = value ? JellyColor.Leaf : JellyColor.Milk;
        }
    }

    public void RefreshArrivalTime(Data_BuildingCropsStand stand)
    {
        _dealerArrivalRemains.Value = 1 - stand.MarketOpenDurationRemainsRatio;
        var next = GameLocalization.GetProp_Building(
            "RemainTimeToNextTraderArrival", new TextArgs { ["TraderName"] = stand.NextTraderName });
        _textDealerArrivalRemainTime.Value = $"{next}\n{TimeUtils.GetRemainTimeStringLocalized((int)stand.MarketOpenDuration)}";
    }

    public void RefreshCropItem(Data_BuildingCropsStand stand, GameItemInventory? windmillInventory)
    {
        _nextTraderIcon.Sprite = stand.NextTraderIcon;
        _traderIcon.Picture.Sprite = stand.CurrentTraderIcon;
        _textTrader.Value = stand.CurrentTraderName;
        _textTraderDesc.Value = stand.CurrentTraderDescription;
        _selling.Show(stand.SellingGoodsList, (row, goods) => row.SetupSelling(goods, windmillInventory));
        _buying.Show(stand.BuyingGoodsList, (row, goods) => row.SetupBuying(goods, windmillInventory));
    }

    public void RefreshTraders(IEnumerable<MarketData> merchants, MarketData.MarketType present, int ownedGems)
    {
        _selectTraderPool.ReleaseAll();
        foreach (var merchant in merchants)
            _selectTraderPool.Get().Setup(merchant, merchant.Type == present, ownedGems, () => ShowsTraders = false);
    }

    /// <summary>The goods fade out, are changed, and come back; until then nobody can press them.</summary>
    public void ProcessRefreshCropItem(Action change)
    {
        IsChanging = true;
        Tween.Kill(_goods);
        _goods.FadeTo(0, ChangeSeconds).OnComplete(() =>
        {
            change();
            _goods.FadeTo(1, ChangeSeconds).OnComplete(() => IsChanging = false);
        });
    }

    /// <summary>The old merchant packs up, the new one is not ready yet.</summary>
    public bool IsChanging
    {
        get => !_goods.Touchable;
        private set => _goods.Touchable = !value;
    }

    protected override void OnHide()
    {
        Tween.Kill(_goods);
        (_goods.Alpha, IsChanging) = (1, false);
    }

    protected override void OnRefresh()
    {
        _panel.Title = GameLocalization.GetProp_Building("CropsStand");
        Button_Call_Other_Trader.Label = GameLocalization.Get("Panel", "CropsStand.CallMerchant");
    }

    Row NewHead() => new()
    {
        Spacing = 24, Align = Align.Center, Padding = new Edges(0, 0, 30, 0),
        Children =
        {
            _traderIcon, new Column { Grow = 1, Spacing = 4, Children = { _textTrader, _textTraderDesc } }, _nextTraderIcon,
            new Column
            {
                Width = 260, Spacing = 6, Align = Align.Stretch, Children = { _textDealerArrivalRemainTime, _dealerArrivalRemains },
            },
            Button_Call_Other_Trader,
        },
    };

    /// <summary>One side of the stand.</summary>
    sealed class OfferList : Column
    {
        readonly RowPool<UICropsStandItem> _rows;
        readonly PanelText _empty = new("CropsStand.NothingToday", Theme.Body, Theme.SoftInk);

        public OfferList(string title)
        {
            var list = new Column
            {
                Spacing = Theme.CardGap, Align = Align.Stretch, Padding = new Edges(2, 6, 2, 30), Children = { _empty },
            };
            _rows = new RowPool<UICropsStandItem>(list, static () => new UICropsStandItem());
            (Grow, Spacing, Align) = (1, 6, Align.Stretch);
            Children.Add(new PanelText(title, Theme.Name));
            Children.Add(new ScrollPane(list) { Grow = 1 });
        }

        public void Show(IReadOnlyList<CropsStandGoods> offers, Action<UICropsStandItem, CropsStandGoods> setup)
        {
            _empty.Visible = offers.Count == 0;
            _rows.ReleaseAll();
            foreach (var offer in offers)
                setup(_rows.Get(), offer);
        }
    }
}
