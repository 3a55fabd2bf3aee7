namespace SlimeFarm;

/// <summary>How far a slime has come towards its next form, and what brings it there.</summary>
public sealed class UIPanelStageActorSlimeEvolveView : UIViewBase
{
    const int Hints = 3;
    const float BounceFrom = 0.95f, BounceSeconds = 1;

    readonly UISlimeItem _slimeLeft = new(new Vector2(170), 26);
    readonly UISlimeItem _slimeEvolve = new(new Vector2(170), 26);
    readonly Text _textGuage = new() { Style = Theme.Body with { Weight = FontWeight.ExtraBold }, Color = Theme.Ink };
    readonly Bar _guage = new();
    readonly Text _textNeeds = new() { Style = Theme.Body, Color = Theme.SoftInk, Align = Align.Center, OwnAlign = Align.Center };
    readonly Row _favoriteFoods = new() { Spacing = 10, Align = Align.Center, OwnAlign = Align.Center };

    public UIPanelStageActorSlimeEvolveView()
    {
        AddDim();
        Body.Add(new DialogFrame
        {
            Anchors = Anchors.Center, Width = 520,
            Children =
            {
                new Column
                {
                    Anchors = Anchors.Fill, Padding = new Edges(36, 32, 36, 36), Spacing = 20, Align = Align.Stretch,
                    Children =
                    {
                        new PanelText("Slime.Evolution", Theme.PanelTitle) { OwnAlign = Align.Center },
                        new Row
                        {
                            Spacing = 18, Align = Align.Center, OwnAlign = Align.Center,
                            Children =
                            {
                                _slimeLeft, new Image("UI/glyph-arrow") { Size = new Vector2(52), Silhouette = Theme.SoftInk },
                                _slimeEvolve,
                            },
                        },
                        new Column
                        {
                            Spacing = 4, Align = Align.Stretch,
                            Children =
                            {
                                new Row
                                {
                                    Children = { new PanelText("Evolve.Progress", Theme.Body, Theme.SoftInk) { Grow = 1 }, _textGuage },
                                },
                                _guage,
                            },
                        },
                        _textNeeds, _favoriteFoods, Button_Confirm,
                    },
                },
            },
        });
    }

    public JellyButton Button_Confirm { get; } = new() { Name = "Ok", Color = JellyColor.Leaf, Height = 70, LabelStyle = Theme.Name };

    public void Setup(StageActor_Slime slime, SlimeData next, GameStageDataPlayer_SlimeBook book)
    {
        var (kind, exp) = (slime.SlimeData, slime.Context.EvolveExp);
        _slimeLeft.Setup(kind, book);
        _slimeEvolve.Setup(next, book);
        ShowProgress(Math.Clamp(exp / (float)Math.Max(1, kind.EvolveExpMax), 0, 1));
        _textNeeds.Visible = exp > kind.GetEvolveExpLimitByStarGrade();
        _textNeeds.Value = GameLocalization.Get("Panel", $"Evolve.Hint{Rng.Shared.Range(0, Hints)}");
        Button_Confirm.Label = GameLocalization.GetDefault("ok");
        _favoriteFoods.Children.Clear();
        _favoriteFoods.Add(new Image("UI/heart") { Size = new Vector2(36) });
        foreach (var (food, bonus) in kind.EvolveFavorieFoodExp)
        {
            var tip = new UIToolTipTrigger(food.GetObjectName(), GameLocalization.GetDefault("Evolution Bonus", new TextArgs { ["ratio"] = bonus }));
            _favoriteFoods.Add(new Image { Sprite = food.icon, Size = new Vector2(52), Tip = tip });
        }
    }

    void ShowProgress(float ratio)
    {
        _textGuage.Value = NumberUtils.ToPercent(ratio);
        Tween.Kill(_guage);
        Tween.Value(_guage, BounceFrom * ratio, ratio, BounceSeconds, static (bar, part) => bar.Jump(part)).Ease(Ease.OutBounce).Real();
    }
}

/// <summary>Tells about the slime that it is given, as long as that one has a next form.</summary>
public sealed class UIPanelStageActorSlimeEvolvePresenter : UIPresenterBase<UIPanelStageActorSlimeEvolveView>
{
    StageActor_Slime? _slime;

    public UIPanelStageActorSlimeEvolvePresenter() => View.Button_Confirm.Clicked = View.HideNormal;

    protected override void OnSetupCustomParameters() => TryGetParameter(out _slime);

    protected override void OnShow() => View.Button_Confirm.TakeFocus();

    protected override void OnRefresh()
    {
        if (Ctx is { } ctx && _slime is { IsValid: true, SlimeData.EvolveData: { } next })
            View.Setup(_slime, next, ctx.Data.Player.Context.SlimeBook);
        else
            View.HideImmediately();
    }
}
