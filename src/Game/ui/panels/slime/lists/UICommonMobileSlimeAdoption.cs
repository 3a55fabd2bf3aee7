using static SlimeFarm.UIComponentSlimeAdoptionItem;

namespace SlimeFarm;

/// <summary>The slimes that look for a home, and how long they still wait.</summary>
public sealed class UICommonMobileSlimeAdoption : Column
{
    const int Cards = 3;

    readonly UIComponentSlimeAdoptionItem[] _items =
        [.. Enumerable.Range(0, Cards).Select(static i => new UIComponentSlimeAdoptionItem($"Adopt{i}") { Size = new Vector2(176, 228) })];
    readonly Text _textTitle = new() { Style = Theme.Button, Color = Theme.Ink, Grow = 1 };
    readonly Pill _textRemains = new();
    IDisposable? _countdown;

    public UICommonMobileSlimeAdoption()
    {
        (Spacing, Align) = (8, Align.Stretch);
        var clock = new Image("UI/glyph-clock") { Size = new Vector2(26), Silhouette = Theme.SoftInk };
        Add(new Row { Spacing = 8, Align = Align.Center, Children = { _textTitle, clock, _textRemains } });
        var cards = Add(new Row { Spacing = Theme.CardGap });
        foreach (var item in _items)
            cards.Add(item);
    }

    public void SetupSpecial(AdoptionAdState offer) => Setup(offer, ESlimeAdoptionItemType.RewardedAd, "Adoption.LookingForAHome");

    public void SetupBasic(BasicAdoptionState offer) => Setup(offer, ESlimeAdoptionItemType.Basic, "Adoption.TakeOneHome");

    protected override void OnHidden() => _countdown?.Dispose();

    void Setup(AdoptionOffer offer, ESlimeAdoptionItemType type, string titleKey)
    {
        var isOpen = offer.CandidateSlimes.Exists(static candidate => !candidate.IsAdopted);
        _textTitle.Value = GameLocalization.Get("Panel", isOpen ? titleKey : "Adoption.NextVisitorsIn");
        _textRemains.Tip = new UIToolTipTrigger("", GameLocalization.Get("Panel", "Adoption.NewOnesEveryHour"));
        foreach (var item in _items)
            (item.Visible, item.SlimeAdoptionItemType) = (false, type);
        foreach (var (item, candidate) in _items.Zip(offer.CandidateSlimes))
            item.Setup(candidate);
        ShowRemains(offer);
        _countdown?.Dispose();
        _countdown = Clocks.Real.Every(1, () => ShowRemains(offer));
    }

    void ShowRemains(AdoptionOffer offer) =>
        _textRemains.Value = TimeUtils.GetRemainTimeStringLocalized((int)MathF.Ceiling(Math.Max(0, offer.RemainCandidateTime)));
}
