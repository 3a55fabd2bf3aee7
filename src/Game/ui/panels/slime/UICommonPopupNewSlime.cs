/*
 * Presents one slime on a card, either as a newcomer or as one that has grown up, with its looks,
 * earnings, price and favorite foods. Setup fills in what depends on the slime and ends with
 * Reveal, which plays the rarity label, the celebration, the picture's bounce and the sound.
 * Refresh() sets the texts that depend on the language alone. Both write the label of
 * Button_Confirm, and _greeting keeps its key between them, so a refresh doesn't turn one greeting
 * into the other.
 */
namespace SlimeFarm;

/// <summary>A newcomer's card of honour: who it is, how rare, what it earns and what may become of it.</summary>
public sealed class UICommonPopupNewSlime : UIComponentBase
{
    readonly Celebration _celebration = new();
    readonly Text _textTitle = new() { Style = Theme.Name, Color = Theme.SoftInk, OwnAlign = Align.Center, Height = 46 };
    readonly SlimeWell _imageSlime = new(260) { FrameWidth = 8, OwnAlign = Align.Center };
    readonly RarityLabel _imageRarity = new();
    readonly Text _textName = new() { Style = Theme.PanelTitle, Color = Theme.Ink };
    readonly Text _textDesc = new() { Style = Theme.Body, Color = Theme.SoftInk, Align = Align.Center, OwnAlign = Align.Center };
    readonly UISlimeStarGrade _starGrade = new(30);
    readonly Text _textGemProduce = new() { Style = Theme.Button, Color = Theme.Price };
    readonly Price _sellPrice = new(25);
    readonly Pill _oddColor = new(), _evolvable = new(), _evolved = new(), _fusionable = new();
    readonly FavoriteFoods _favoriteFoods = new();
    readonly Row _details;
    /// <summary>
    /// A localization key and not the text itself, so that Refresh() can look it up again.
    /// </summary>
    string _greeting = "NewSlime.Welcome";

    public UICommonPopupNewSlime()
    {
        Anchors = Anchors.Fill;
        _favoriteFoods.Add(new Image("UI/heart") { Size = new Vector2(36) }); // says without words what the foods after it are
        _details = Line(new PanelText("NewSlime.Price", Theme.Body, Theme.SoftInk), _sellPrice, new Control { Width = 16 }, _favoriteFoods);
        var gem = new Image("UI/gem") { Size = new Vector2(32) };
        var earnings = Line(gem, _textGemProduce);
        var buttons = new Row { Spacing = Theme.ButtonGap, Children = { Button_ShowLibrary, Button_ShowDetails, Button_Confirm } };
        Add(_celebration);
        Add(DialogFrame.Around(
            600, _textTitle, _imageSlime, _imageRarity, Line(_textName, _starGrade), _textDesc,
            Line(_oddColor, _evolvable, _evolved, _fusionable), earnings, _details, buttons));
        Button_ShowDetails.Clicked = () => _details.Visible = !_details.Visible;
        Button_ShowLibrary.Clicked = () =>
        {
            // The card is hidden in either case; the menu command follows only when the collection
            // isn't on show already.
            GetParentView()?.Hide();
            if (!Services.Get<ManagerUI>().IsShow(EUIPanel.MobileMainSlimeCollection))
                UIMessageBroker.Publish(new BM_WorldHudMenu(BM_WorldHudMenu.ECommandType.Collection));
        };
    }

    public IconButton Button_ShowLibrary { get; } = new("UI/collection", 70) { Name = "NewSlimeCollection" };

    public JellyButton Button_ShowDetails { get; } = new() { Name = "NewSlimeMore", Height = 70 };

    public JellyButton Button_Confirm { get; } = new()
    {
        Name = "Ok", Color = JellyColor.Leaf, Height = 70, LabelStyle = Theme.Name, Grow = 1, FocusRank = 1,
    };

    /// <summary>The numbers are those of this one slime, not of its kind: a rarer one earns and brings more.</summary>
    public void Setup(SlimeData slimeData, ERarity slimeRarity, NewSlimeOccasion occasion = default)
    {
        var ratios = Services.Get<MasterData>().StageEnvData.Current;
        // The details start closed for every slime, even if the player opened them for the one
        // before.
        _details.Visible = false;
        _greeting = occasion.IsGrownUp ? "NewSlime.WellDone" : "NewSlime.Welcome";
        Button_Confirm.Label = GameLocalization.Get("Panel", _greeting);
        // Growing up goes before rarity. Otherwise Legend and above take a key made from their own
        // name, such as "NewSlime.Legend", so a rarity added up there needs a text of its own; all
        // below share one title.
        _textTitle.Value = GameLocalization.Get("Panel", occasion.IsGrownUp
            ? "NewSlime.HasGrownUp"
            : slimeRarity >= ERarity.Legend ? $"NewSlime.{slimeRarity}" : "NewSlime.ANewFriend");
        _imageSlime.Show(slimeData, slimeRarity, occasion.OddColor);
        _oddColor.Visible = occasion.OddColor != null;
        (_textName.Value, _textDesc.Value) = (slimeData.GetObjectName(), slimeData.ActorDescriptionLocalized);
        _starGrade.SetGrade(slimeData.StarGrade);
        // Gems per minute, with the fraction cut off by the cast: 0.51 a second at a ratio of 1.5
        // is 45.9 and shows as 45.
        var gems = (long)(slimeData.ProduceAmountPerSecond * 60 * ratios.GetSlimeGemRatioByRarity(slimeRarity));
        _textGemProduce.Value =
            GameLocalization.Get("Panel", "NewSlime.WhenHappy", new TextArgs { ["gems"] = NumberUtils.ToWithComma(gems) });
        // Rounded and not cut like the gems above, with halves going to the even number: 100 at a
        // ratio of 1.125 is 112.5 and becomes 112.
        _sellPrice.Set((int)MathF.Round(slimeData.GetPriceSellByGem() * ratios.GetSellRatioBySlimeRarity(slimeRarity)));
        _evolvable.Visible = slimeData.EvolveData != null;
        // One flag drives both badges, so a slime that can be merged is also shown as fully
        // evolved.
        _evolved.Visible = _fusionable.Visible = slimeData.IsMergeable;
        _favoriteFoods.Show(slimeData.EvolveFavorieFoodExp.Keys);
        // Comes last, because it animates the picture that Show has put in place above.
        Reveal(slimeRarity);
    }

    public override void Refresh()
    {
        _oddColor.Value = GameLocalization.Get("Panel", "NewSlime.OddColor");
        _evolvable.Value = GameLocalization.Get("Panel", "NewSlime.CanEvolve");
        _evolved.Value = GameLocalization.GetDefault("Evolution Complete");
        _fusionable.Value = GameLocalization.Get("Panel", "NewSlime.CanMerge");
        Button_ShowLibrary.Tip = new UIToolTipTrigger("", GameLocalization.Get("Panel", "NewSlime.Collection"));
        Button_ShowDetails.Label = GameLocalization.Get("Panel", "NewSlime.More");
        Button_Confirm.Label = GameLocalization.Get("Panel", _greeting);
    }

    static Row Line(params ReadOnlySpan<Control> parts)
    {
        var row = new Row { OwnAlign = Align.Center, Spacing = 10, Align = Align.Center };
        foreach (var part in parts)
            row.Add(part);
        return row;
    }

    void Reveal(ERarity rarity)
    {
        _imageRarity.SetRarity(rarity);
        _imageRarity.Reveal();
        _celebration.Play(rarity);
        var slime = _imageSlime.Picture;
        // A second Setup may come while the picture still bounces; without the kill two tweens
        // would write its scale at once. The scale is then set by hand, so that the bounce starts
        // from 0.6 each time.
        Tween.Kill(slime);
        slime.Scale = new Vector2(0.6f);
        slime.ScaleTo(Vector2.One, 0.9f).Ease(Ease.OutElastic);
        // Everything up to Uncommon shares the sound "NewSlime/NewSlime"; a rarer one names its
        // own, such as "NewSlime/Epic".
        Services.Get<ManagerSound>().PlayUI($"NewSlime/{(rarity <= ERarity.Uncommon ? "NewSlime" : rarity)}", 0.5f);
    }
}
