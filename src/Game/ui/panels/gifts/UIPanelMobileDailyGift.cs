namespace SlimeFarm;

/// <summary>The gifts of the day side by side, dealt one after the other.</summary>
public sealed class UIPanelMobileDailyGiftView : UIViewBase
{
    const float NextCard = 0.2f, CardSeconds = 0.5f;

    readonly Row _cards = new() { Spacing = 24, Align = Align.Stretch, OwnAlign = Align.Center };
    readonly RowPool<UIComponentDailyGiftItem> _items;

    public UIPanelMobileDailyGiftView()
    {
        _items = new RowPool<UIComponentDailyGiftItem>(_cards, static () => new UIComponentDailyGiftItem());
        AddDim(closes: false);
        Body.Add(new Column
        {
            Anchors = Anchors.Center, Spacing = 28, Align = Align.Center, IsFocusScope = true,
            Children =
            {
                new InkGlass
                {
                    Padding = new Edges(44, 14),
                    Children =
                    {
                        new Column
                        {
                            Align = Align.Center,
                            Children =
                            {
                                new PanelText("Gift.AGiftForToday", Theme.PanelTitle, Theme.White),
                                new PanelText("Gift.ChooseOne", Theme.Notice, Theme.InkGlassText),
                            },
                        },
                    },
                },
                _cards,
                Button_Close,
            },
        });
    }

    /// <summary>Whoever has no room for any of the gifts must get on as well.</summary>
    public JellyButton Button_Close { get; } = new() { Name = "NoGift", MinWidth = 170, Height = 64 };

    public void Setup(Data_DailyGift gift)
    {
        Button_Close.Label = GameLocalization.Get("Panel", "Gift.NotNow");
        _items.ReleaseAll();
        for (var i = 0; i < gift.Options.Count; i++)
            _items.Get(asLast: false).Setup(gift.DayIndex, i, gift.Options[i]);
    }

    public void Deal()
    {
        for (var i = 0; i < _items.Taken.Count; i++)
        {
            var card = _items.Taken[i];
            card.Scale = Vector2.Zero;
            card.ScaleTo(Vector2.One, CardSeconds).Ease(Ease.OutBack).After(i * NextCard);
            Tween.Delay(card, i * NextCard, static () => Services.Get<ManagerSound>().PlayUI("DailyGiftCardShow")).Real();
        }
        _items.Taken[0].Button_Take.TakeFocus();
    }
}

/// <summary>The farm stands still while the player chooses, and goes on however the panel goes away.</summary>
public sealed class UIPanelMobileDailyGiftPresenter : UIPresenterBase<UIPanelMobileDailyGiftView>
{
    public UIPanelMobileDailyGiftPresenter() => View.Button_Close.Clicked = View.HideNormal;

    protected override void OnSetupCustomParameters()
    {
        if (TryGetParameter<Data_DailyGift>(out var gift))
            View.Setup(gift);
    }

    protected override void OnShow()
    {
        View.Deal();
        Ctx?.Presenter.StopTimer();
    }

    protected override void OnHide() => Ctx?.Presenter.ResumeTimer();
}
