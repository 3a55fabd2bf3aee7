using R3;

namespace SlimeFarm;

/// <summary>
/// A card about the slime that the player has chosen on the farm. It follows the slime and goes with it, or when a window tells all that it
/// says, and more.
/// </summary>
public sealed class UICommonSlimeHud : UIComponentBase, IClosesWithEscape, IGivesWay, IUpdate
{
    const float RefreshSeconds = 2;
    const float PopFrom = 0.95f, PopSeconds = 0.25f;

    /// <summary>The slime looks at its name.</summary>
    static readonly Vector2 Mirrored = new(-1, 1);

    /// <summary>A long name passes below the close button.</summary>
    static readonly Edges BelowClose = new(0, 24, 0, 0);

    readonly SlimeWell _imageSlimeIcon = new(140);
    readonly GivenName _textName = new();
    readonly UISlimeStarGrade _starGrade = new(showsMissing: true);
    readonly Text _textLevelExp = new() { Style = Theme.Body, Color = Theme.SoftInk };
    readonly Text _textGrowth = new() { Style = Theme.Body, Color = Theme.SoftInk, Grow = 1 };
    readonly Text _textEvolveGuageProgress = new() { Style = Theme.Body with { Weight = FontWeight.ExtraBold }, Color = Theme.Ink };
    readonly Bar _evolveGuageSlider = new();
    readonly Column _evolveGuageWrap;
    readonly PanelText _textWishes = new("Evolve.Wishes", Theme.Body, Theme.SoftInk);
    readonly Column _needFoodWrap;
    readonly RowPool<FoodCard> _needFoods;
    readonly JellyButton _buttonShowDetail = new() { Name = "SlimeDetails", Height = 64, Grow = 1 };
    readonly JellyButton _buttonFusion = new(icon: "UI/merge") { Name = "SlimeMerge", Height = 64, Grow = 1 };

    StageActor_Slime? _target;
    IDisposable? _refresh;

    public UICommonSlimeHud()
    {
        var wishes = new Row { Spacing = Theme.CardGap };
        _needFoodWrap = new Column { Spacing = 6, Children = { _textWishes, wishes } };
        _needFoods = new RowPool<FoodCard>(wishes, static () => new FoodCard());
        _evolveGuageWrap = new Column
        {
            Spacing = 4, Align = Align.Stretch,
            Children = { new Row { Children = { _textGrowth, _textEvolveGuageProgress } }, _evolveGuageSlider },
        };
        Children.Add(Container = new DialogFrame
        {
            Width = 470, IsFocusScope = false, Visible = false,
            Closed = Close,
            Children =
            {
                new Column
                {
                    Anchors = Anchors.Fill, Padding = new Edges(24, 24, 24, 28), Spacing = 16, Align = Align.Stretch,
                    Children =
                    {
                        new Row
                        {
                            Spacing = 24, Align = Align.Center,
                            Children =
                            {
                                _imageSlimeIcon,
                                new Column
                                {
                                    Grow = 1, Spacing = 6, Padding = BelowClose, Children = { _textName, _starGrade, _textLevelExp },
                                },
                            },
                        },
                        _evolveGuageWrap, _needFoodWrap,
                        new Row { Spacing = Theme.ButtonGap, Children = { _buttonShowDetail, _buttonFusion } },
                    },
                },
            },
        });
        _buttonShowDetail.Clicked = () => WorldMessageBroker.Publish(new ShowStageActorStat(_target!, UseAnotherWindow: false));
        _buttonFusion.Clicked = () => Ctx?.UI.ShowOkMessage(GameLocalization.GetDefault("HowToMergeSlimes")).Forget("Explaining merges");
    }

    DialogFrame Container { get; }

    public override void Refresh()
    {
        _buttonShowDetail.Label = GameLocalization.Get("Panel", "Slime.Details");
        _buttonFusion.Label = GameLocalization.Get("Panel", "Slime.Merge");
        _textGrowth.Value = GameLocalization.GetDefault("Growth");
        _textWishes.Refresh();
    }

    public bool TryClose()
    {
        if (_target == null)
            return false;
        Close();
        return true;
    }

    public void GiveWay() => TryClose();

    /// <summary>Who has gone to bed is not on the farm any more.</summary>
    public void Update()
    {
        if (_target is { Context.IsInBungalow: true })
            Close();
    }

    protected override void OnShown()
    {
        base.OnShown();
        Disposable.Combine(
            WorldMessageBroker.Receive<ShowStageObjectHud>().Subscribe(message => Show(message.Actor as StageActor_Slime)),
            WorldMessageBroker.Receive<ShowStageActorStat>().Where(message => message.Actor == _target).Subscribe(_ => Close()),
            UIMessageBroker.Receive<UIMsgStageObjectNameChangedMessage>().Subscribe(_ => _textName.Value = _target?.ObjectName ?? ""))
            .RegisterTo(UntilHidden);
    }

    protected override void OnHidden() => Close();

    void Show(StageActor_Slime? slime)
    {
        Close();
        if (slime is not { IsValid: true } || IsInWindow(slime))
            return;
        (_target, Container.Visible) = (slime, true);
        slime.OnDespawnEvent += Close;
        SetupSlime(slime);
        this.StayClearOf(slime);
        _refresh = Clocks.Real.Every(RefreshSeconds, () => SetupSlime(slime));
        UIMessageBroker.Publish(new BM_UICommonSlimeHud(BM_UICommonSlimeHud.ECommand.ShowSlime, slime));
    }

    void Close()
    {
        _refresh?.Dispose();
        _target?.OnDespawnEvent -= Close;
        (_target, Container.Visible) = (null, false);
        UIMessageBroker.Publish(new BM_UICommonSlimeHud(BM_UICommonSlimeHud.ECommand.HideSlime));
    }

    static bool IsInWindow(StageActor_Slime slime) => Services.Get<ManagerUI>().GetShown(EUIPanel.StageActorSlimeViewer)
        .Any(window => ((UIPanelStageActorSlimeViewerPresenter)window).GetActor() == slime);

    void ShowIcon(StageActor_Slime slime)
    {
        _imageSlimeIcon.Show(slime);
        var icon = _imageSlimeIcon.Picture;
        AllInOneShaderUtil.OutlineBase(icon.Effects, Theme.Of(slime.Context.Rarity), alpha: 1, glow: 1, width: 1);
        Tween.Kill(icon);
        icon.Scale = Mirrored * PopFrom;
        icon.ScaleTo(Mirrored, PopSeconds).Ease(Ease.OutBack);
    }

    void SetupSlime(StageActor_Slime slime)
    {
        var (kind, life) = (slime.SlimeData, slime.Context);
        ShowIcon(slime);
        _textName.Value = slime.ObjectName;
        _starGrade.SetGrade(kind.StarGrade);
        var grown = life.GrowUpRemainTimeMax > 0 ? 1 - life.GrowUpRemainTime / life.GrowUpRemainTimeMax : 0;
        _textLevelExp.Value = $"{NumberUtils.ToLevel(slime.GetLevel())}  " +
            $"{GameLocalization.GetStatusType("EXP")} {NumberUtils.ToPercent(Math.Clamp(grown, 0, 1))}";
        ShowEvolution(slime, kind, life);
    }

    /// <summary>A final form has nothing left but to merge.</summary>
    void ShowEvolution(StageActor_Slime slime, SlimeData kind, StageActor_SlimeContext life)
    {
        var mayEvolve = kind.EvolveData != null && !slime.IsEvolved;
        var ratio = life.EvolveExp / (float)Math.Max(1, kind.EvolveExpMax);
        _evolveGuageWrap.Visible = mayEvolve && ratio < 1;
        _evolveGuageSlider.Value = ratio;
        _textEvolveGuageProgress.Value = NumberUtils.ToPercent(ratio);
        _buttonFusion.Visible = kind.IsMergeable;
        _needFoods.ReleaseAll();
        foreach (var food in slime.GetOpenWishes())
            _needFoods.Get().Setup(food);
        _needFoodWrap.Visible = _needFoods.Taken.Count > 0;
    }

    /// <summary>Something that the slime longs for.</summary>
    sealed class FoodCard : Card
    {
        readonly Image _icon = new() { Anchors = Anchors.Fill, Margin = 9 };

        public FoodCard()
        {
            Size = new Vector2(64);
            Children.Add(_icon);
        }

        public void Setup(FoodData food)
        {
            _icon.Sprite = food.icon;
            Tip = new UIToolTipTrigger("", food.GetObjectName());
        }
    }
}
