namespace SlimeFarm;

/// <summary>The gift that is to be offered.</summary>
public sealed record UIPanelMobileDailyGiftParams(Data_DailyGift TodayGift);

/// <summary>The choice between the gifts of the day.</summary>
public sealed class UIPanelMobileDailyGiftView : UIViewBase
{
    readonly Control _choice = new() { Anchors = Anchors.Fill };

    public UIPanelMobileDailyGiftView()
    {
        AddDim(closes: false);
        Body.IsFocusScope = true;
        var heading = new Column
        {
            Align = Align.Center,
            Children =
            {
                new PanelText("Gift.AGiftForToday", Theme.PanelTitle, Theme.White),
                new PanelText("Gift.ChooseOne", Theme.Notice, Theme.InkGlassText),
            },
        };
        Body.Add(_choice);
        _choice.Add(new Column
        {
            Anchors = Anchors.Center, Spacing = 28, Align = Align.Center,
            Children = { new InkGlass { Padding = new Edges(44, 14), Children = { heading } }, UICommonDailyGiftSelector },
        });
        _choice.Add(Button_Close);
    }

    public UICommonDailyGiftSelector UICommonDailyGiftSelector { get; } = new();

    /// <summary>It gives the gift up, so it lies where no click that was meant for an earlier card can hit it.</summary>
    public JellyButton Button_Close { get; } = new()
    {
        Name = "NoGift", Height = 64, FocusRank = -1, Anchors = Anchors.BottomRight, Position = new Vector2(-Theme.ScreenMargin),
    };

    /// <summary>Until the cards lie there no key or click takes one, nor gives them all up: it was meant for the farm.</summary>
    public void Deal(Data_DailyGift gift)
    {
        UICommonDailyGiftSelector.Setup(gift);
        _choice.RestUntilSeen(UICommonDailyGiftSelector.DealSeconds, UICommonDailyGiftSelector.Items[0].Button_Select);
    }

    protected override void OnRefresh() => Button_Close.Label = GameLocalization.Get("Panel", "Gift.GiveUp");
}

/// <summary>The farm stands still while the player chooses, and goes on however the panel goes away.</summary>
public sealed class UIPanelMobileDailyGiftPresenter : UIPresenterBase<UIPanelMobileDailyGiftView>
{
    public UIPanelMobileDailyGiftPresenter() => View.Button_Close.Clicked = () => GiveUp().Forget("Giving up the gift of the day");

    public UIPanelMobileDailyGiftParams? GetParams() => Require<UIPanelMobileDailyGiftParams>(out var found) ? found : null;

    protected override void OnShow()
    {
        if (GetParams() is { } today)
            View.Deal(today.TodayGift);
        Ctx?.Presenter.StopTimer();
    }

    protected override void OnHide() => Ctx?.Presenter.ResumeTimer();

    /// <summary>It doesn't come again, and the arrows lead here from the cards.</summary>
    async Task GiveUp()
    {
        if (Ctx is { } ctx && await ctx.UI.ShowFinalMessage(GameLocalization.Get("Panel", "Gift.GiveUpConfirm")))
            View.Hide();
    }
}
