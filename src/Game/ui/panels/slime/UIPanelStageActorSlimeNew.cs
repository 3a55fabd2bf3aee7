namespace SlimeFarm;

/// <summary>A newcomer of a kind that the player has never had: a card of honour, the grander the rarer the slime is.</summary>
public sealed class UIPanelStageActorSlimeNewView : UIViewBase
{
    const float PictureSize = 280;

    static readonly Dictionary<ERarity, (float Small, float Large, float Seconds, Ease Ease)> Reveals = new()
    {
        [ERarity.Common] = (1, 1, 0.2f, Ease.OutQuad),
        [ERarity.Uncommon] = (0.9f, 1, 0.5f, Ease.OutBack),
        [ERarity.Rare] = (0.85f, 1.1f, 0.6f, Ease.OutBack),
        [ERarity.Epic] = (0.8f, 1.15f, 0.7f, Ease.OutElastic),
        [ERarity.Legend] = (0.75f, 1.2f, 0.8f, Ease.OutElastic),
        [ERarity.Mythic] = (0.7f, 1.25f, 0.9f, Ease.OutElastic),
    };

    readonly Well _imageSlime = new(room: 30) { Size = new Vector2(PictureSize), FrameWidth = 8, OwnAlign = Align.Center };
    readonly UISlimeRarityImage _rarity = new(72) { Anchors = Anchors.TopLeft, Position = new Vector2(-20) };
    readonly Caption _textRarity = new() { OwnAlign = Align.Center };
    readonly Text _textName = new() { Style = Theme.PanelTitle, Color = Theme.Ink, OwnAlign = Align.Center };
    readonly Text _textDesc = new() { Style = Theme.Body, Color = Theme.SoftInk, Align = Align.Center, OwnAlign = Align.Center };
    readonly UISlimeStarGrade _starGrade = new(40, showsMissing: true) { OwnAlign = Align.Center };
    readonly Text _textGemProduce = new() { Style = Theme.Button, Color = Theme.Price };
    readonly Row _favoriteFoods = new() { Spacing = 8, OwnAlign = Align.Center };

    public UIPanelStageActorSlimeNewView()
    {
        AddDim();
        _imageSlime.Add(_rarity);
        Body.Add(new DialogFrame
        {
            Anchors = Anchors.Center, Width = 520,
            Children =
            {
                new Column
                {
                    Anchors = Anchors.Fill, Padding = new Edges(36, 32, 36, 36), Spacing = 14, Align = Align.Stretch,
                    Children =
                    {
                        new PanelText("NewSlime.ANewFriend", Theme.Name, Theme.SoftInk) { OwnAlign = Align.Center },
                        _imageSlime, _textRarity, _textName, _starGrade, _textDesc,
                        new Row
                        {
                            OwnAlign = Align.Center, Spacing = 10, Align = Align.Center,
                            Children = { new Image("UI/gem") { Size = new Vector2(32) }, _textGemProduce },
                        },
                        _favoriteFoods, Button_Confirm,
                    },
                },
            },
        });
    }

    public JellyButton Button_Confirm { get; } = new() { Name = "Ok", Color = JellyColor.Leaf, Height = 70, LabelStyle = Theme.Name };

    public void Setup(SlimeData slime, ERarity rarity)
    {
        _imageSlime.Picture.Sprite = slime.icon;
        _imageSlime.Frame = GameColors.GetRarityColor(rarity);
        _rarity.SetRarity(rarity);
        _textRarity.Value = GameLocalization.GetRarity(rarity.ToString());
        _textName.Value = slime.GetObjectName();
        _textDesc.Value = slime.ActorDescriptionLocalized;
        _starGrade.SetGrade(slime.StarGrade);
        _textGemProduce.Value = $"{NumberUtils.ToWithComma((long)(slime.ProduceAmountPerSecond * 60))} / {GameLocalization.GetDefault("PerMin")}";
        Button_Confirm.Label = GameLocalization.Get("Panel", "NewSlime.Welcome");
        ShowFavorites(slime);
    }

    /// <summary>The picture swells and settles.</summary>
    public void Reveal(ERarity rarity)
    {
        var (small, large, seconds, ease) = Reveals[rarity];
        Tween.Kill(_imageSlime);
        _imageSlime.Scale = new Vector2(small);
        _imageSlime.ScaleTo(new Vector2(large), seconds).Ease(ease).OnComplete(() => _imageSlime.ScaleTo(Vector2.One, 0.6f).Ease(Ease.InOutSine));
    }

    void ShowFavorites(SlimeData slime)
    {
        _favoriteFoods.Children.Clear();
        _favoriteFoods.Add(new Image("UI/heart") { Size = new Vector2(36) });
        foreach (var food in slime.EvolveFavorieFoodExp.Keys)
            _favoriteFoods.Add(new Image { Sprite = food.icon, Size = new Vector2(48), Tip = new UIToolTipTrigger("", food.GetObjectName()) });
        _favoriteFoods.Visible = slime.EvolveFavorieFoodExp.Count > 0;
    }
}

/// <summary>Greets the newcomer with a tune of its rarity. Several who come at once are greeted one after the other.</summary>
public sealed class UIPanelStageActorSlimeNewPresenter : UIPresenterBase<UIPanelStageActorSlimeNewView>
{
    readonly Queue<(SlimeData Slime, ERarity Rarity)> _waiting = new();

    public UIPanelStageActorSlimeNewPresenter() => View.Button_Confirm.Clicked = () =>
    {
        if (_waiting.Count > 0)
            GreetNext();
        else
            View.Hide();
    };

    protected override void OnSetupCustomParameters()
    {
        if (TryGetParameter<SlimeData>(out var slime) && TryGetParameter<ERarity>(out var rarity))
            _waiting.Enqueue((slime, rarity));
    }

    protected override void OnShow() => GreetNext();

    protected override void OnHide() => _waiting.Clear();

    void GreetNext()
    {
        var (slime, rarity) = _waiting.Dequeue();
        View.Setup(slime, rarity);
        View.Reveal(rarity);
        View.Button_Confirm.TakeFocus();
        Managers.Sound.PlayUI($"NewSlime/{(rarity <= ERarity.Uncommon ? "NewSlime" : rarity)}", 0.5f);
    }
}
