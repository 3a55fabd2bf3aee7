namespace SlimeFarm;

/// <summary>The gifts of a day side by side, dealt one after the other.</summary>
public sealed class UICommonDailyGiftSelector : UIComponentBase
{
    const int Cards = 3;
    const float NextCard = 0.2f, CardSeconds = 0.5f;

    public const float DealSeconds = (Cards - 1) * NextCard + CardSeconds;

    public UICommonDailyGiftSelector()
    {
        var cards = Add(new Row { Spacing = 24, Align = Align.Stretch });
        Items = [.. Enumerable.Range(0, Cards).Select(_ => cards.Add(new UIComponentDailyGiftItem()))];
    }

    public UIComponentDailyGiftItem[] Items { get; }

    public void Setup(Data_DailyGift todayGift)
    {
        for (var i = 0; i < Items.Length; i++)
        {
            var card = Items[i];
            Tween.Kill(card);
            card.Visible = i < todayGift.Options.Count;
            if (!card.Visible)
                continue;
            card.Setup(i, todayGift.DayIndex, todayGift.Options[i]);
            card.Scale = Vector2.Zero;
            card.ScaleTo(Vector2.One, CardSeconds).Ease(Ease.OutBack).After(i * NextCard);
            Tween.Delay(card, i * NextCard, static () => Services.Get<ManagerSound>().PlayUI("DailyGiftCardShow")).Real();
        }
    }
}
