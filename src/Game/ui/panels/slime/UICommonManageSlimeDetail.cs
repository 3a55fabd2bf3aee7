using R3;

namespace SlimeFarm;

/// <summary>
/// Everything about one slime: how it does, what it is like, what it remembers. Here it gets a name, a heart, or a new home. It shows the
/// slime as it is every second.
/// </summary>
public sealed partial class UICommonManageSlimeDetail : UIComponentBase
{
    const int Pages = 3;

    readonly Column _detail;
    readonly SlimeWell _imageSlimeIcon = new(150);
    readonly Image _mutant = new("UI/mutant") { Size = new Vector2(44), Anchors = Anchors.TopRight, Position = new Vector2(-4, 6) };
    readonly GivenName _textName = new() { Grow = 1 };
    readonly UISlimeStarGrade _starGrade = new(showsMissing: true);
    readonly IconButton _buttonRename = new("UI/glyph-edit", 48, 0.56f) { Name = "RenameSlime" };
    readonly IconButton _toggleFavorite = new("UI/heart", 48, 0.7f) { Name = "FavouriteSlime" };
    readonly JellyButton _buttonArchive = new() { Name = "SlimeToBungalow", Height = 48 };
    readonly TabBar _pageTabs = new("", "", "");
    readonly Control[] _pages;
    readonly Text _textGrowthTitle = new() { Style = Theme.Body, Color = Theme.SoftInk };
    readonly SlimeGauge _growth;
    readonly SlimeGauge _happiness = new(new PanelText("Slime.Happiness", Theme.Body, Theme.SoftInk));
    readonly SlimeGauge _health = new(new PanelText("Slime.Health", Theme.Body, Theme.SoftInk));
    readonly SlimeGauge _gems = new(new PanelText("Slime.Gems", Theme.Body, Theme.SoftInk));
    readonly Text _textGemSpeed = new() { Style = Theme.Button, Color = Theme.Price };
    readonly Column _stats = new() { Spacing = 10, Align = Align.Stretch };
    readonly RowPool<UIStatItem> _statRows;
    readonly Column _diary = new() { Spacing = 6, Align = Align.Stretch };
    readonly RowPool<UIMoodItem> _moodRows;
    readonly InkGlass _leave;
    readonly Text _textLeave = new() { Style = Theme.Body, Color = Theme.White };
    readonly Price _textSellPrice = new(25);
    readonly JellyButton _buttonSell = new() { Name = "SellSlime", Height = 64, MinWidth = 140 };
    readonly JellyButton _buttonEvolve = new() { Name = "SlimeEvolution", Height = 64, Sides = 24 };
    readonly JellyButton _buttonMerge = new(icon: "UI/merge") { Name = "MergeSlime", Height = 64, Sides = 20 };

    StageActor_Slime? _slime;

    public UICommonManageSlimeDetail()
    {
        _growth = new SlimeGauge(_textGrowthTitle);
        _statRows = new RowPool<UIStatItem>(_stats, static () => new UIStatItem());
        _moodRows = new RowPool<UIMoodItem>(_diary, static () => new UIMoodItem());
        _imageSlimeIcon.Add(_mutant);
        _leave = new InkGlass { Corner = Theme.WellCorner, Padding = new Edges(20, 10), Children = { _textLeave } };
        _pages =
        [
            new Column
            {
                Spacing = 16, Align = Align.Stretch,
                Children =
                {
                    _growth, _happiness, _health, _gems,
                    new Row
                    {
                        Spacing = 10, Align = Align.Center,
                        Children = { new Image("UI/gem") { Size = new Vector2(32) }, _textGemSpeed },
                    },
                },
            },
            _stats,
            _diary,
        ];
        var page = new ScrollPane(new Column { Align = Align.Stretch, Children = { _pages[0], _pages[1], _pages[2] } })
        {
            Anchors = Anchors.Fill, Margin = new Edges(0, 0, -30, 0), // its thumb stands beside everything else
        };
        _detail = Add(new Column
        {
            Anchors = Anchors.Fill, Spacing = 20, Align = Align.Stretch, Visible = false,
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
                            Grow = 1, Spacing = 10, Align = Align.Stretch,
                            Children =
                            {
                                _textName, _starGrade,
                                new Row { Spacing = 12, Children = { _buttonRename, _toggleFavorite, _buttonArchive } },
                            },
                        },
                    },
                },
                _pageTabs,
                new Control { Grow = 1, Children = { page } },
                _leave,
                new Row
                {
                    Spacing = 12, Align = Align.Center,
                    Children = { _buttonEvolve, _buttonMerge, new Control { Grow = 1 }, _textSellPrice, _buttonSell },
                },
            },
        });
        Add(NoSlime);
        _pageTabs.Changed = OpenPage;
        for (var i = 0; i < Pages; i++)
            _pageTabs.Tabs[i].Name = $"SlimePage{i}";
        OpenPage(0);
        HideAll();
        _buttonEvolve.Clicked = () => Act(OpenEvolution);
        _buttonMerge.Clicked = () => Act(OpenMerge);
        _buttonRename.Clicked = () => Act(Rename);
        _toggleFavorite.Clicked = () => Act(ToggleFavorite);
        _buttonArchive.Clicked = () => Act(Archive);
        _buttonSell.Clicked = () => Act(slime => Sell(slime).Forget("Selling a slime"));
    }

    /// <summary>The slime has gone: sold, to bed or on its own. A window that shows nothing else closes then.</summary>
    public Action? Gone { get; set; }

    EmptyPage NoSlime { get; } = new("UI/slimes", "SlimeList.ChooseOne", width: 400)
    {
        Anchors = Anchors.Center, Position = default, Padding = default,
    };

    /// <summary>Another slime begins on the first page; a mere refresh leaves the page alone.</summary>
    public void Setup(StageActor_Slime? slime)
    {
        if (slime != _slime)
            _pageTabs.Selected = 0;
        _slime = slime;
        (_detail.Visible, NoSlime.Visible) = (true, false);
        if (slime == null)
            Lose();
        else
            RefreshForce();
    }

    public void ShowNoSlime()
    {
        HideAll();
        (_slime, NoSlime.Visible) = (null, true);
    }

    public void HideAll() => NoSlime.Visible = _detail.Visible = _leave.Visible = false;

    public override void Refresh()
    {
        _pageTabs.Tabs[0].Label = GameLocalization.Get("Panel", "Slime.Details");
        _pageTabs.Tabs[1].Label = GameLocalization.Get("Panel", "Slime.Character");
        _pageTabs.Tabs[2].Label = GameLocalization.Get("Panel", "Slime.Diary");
        _buttonSell.Label = GameLocalization.Get("Panel", "Slime.Sell");
        _buttonEvolve.Label = GameLocalization.Get("Panel", "Slime.Evolution");
        _buttonMerge.Label = GameLocalization.Get("Panel", "Slime.Merge");
        _mutant.Tip = new UIToolTipTrigger("", GameLocalization.Get("Panel", "Slime.OddColours"));
        _buttonRename.Tip = new UIToolTipTrigger("", GameLocalization.Get("Panel", "Slime.Rename"));
        _toggleFavorite.Tip = new UIToolTipTrigger("", GameLocalization.Get("Panel", "Slime.Favourite"));
        ShowSlime();
    }

    protected override void OnShown()
    {
        base.OnShown();
        Disposable.Combine(
            Clocks.Real.Every(1, ShowSlime),
            UIMessageBroker.Receive<UIMsgStageActorSelect>().Subscribe(message => Setup(message.SelectedActor)),
            UIMessageBroker.Receive<UIMsgStageObjectNameChangedMessage>().Subscribe(_ => ShowSlime())).RegisterTo(UntilHidden);
    }

    protected override void OnHidden() => ShowNoSlime();

    void Lose()
    {
        ShowNoSlime();
        Gone?.Invoke();
    }

    void OpenPage(int index)
    {
        for (var i = 0; i < Pages; i++)
            _pages[i].Visible = i == index;
    }

    void ShowSlime()
    {
        if (_slime == null)
            return;
        if (!_slime.IsAlive() || !_slime.IsValid)
        {
            Lose();
            return;
        }
        _imageSlimeIcon.Show(_slime);
        _mutant.Visible = _slime.Context.IsColorMutation;
        _buttonEvolve.Visible = _slime.SlimeData.EvolveData != null;
        _buttonMerge.Visible = _slime.SlimeData.IsMergeable && !_slime.Context.IsInBungalow; // the machine calls nobody out of bed
        _textName.Value = _slime.ObjectName;
        _starGrade.SetGrade(_slime.SlimeData.StarGrade);
        _toggleFavorite.Color = _slime.Context.IsFavorite ? JellyColor.Leaf : JellyColor.Milk;
        _buttonArchive.Label = GameLocalization.Get("Panel", _slime.Context.IsInBungalow ? "Slime.TakeOut" : "Slime.ToBungalow");
        _buttonArchive.Subject = _slime.Context.IsInBungalow;
        _textSellPrice.Set(_slime.GetPriceSellByGem());
        _textLeave.Value = SlimeWords.DescribeLeaving(_slime);
        _leave.Visible = _textLeave.Value.Length > 0;
        ShowGauges(_slime);
        ShowWords(_slime);
        ShowDiary(_slime);
    }

    void ShowGauges(StageActor_Slime slime)
    {
        var (stats, life) = (slime.Status.Stats, slime.Context);
        var level = stats.Get(EStatusType.Level);
        _textGrowthTitle.Value = NumberUtils.ToLevel(slime.GetLevel());
        if (level?.IsFull != false)
            _growth.Set(1, GameLocalization.GetDefault("GrowComplete"));
        else
            _growth.Set(
                life.GrowUpRemainTimeMax > 0 ? 1 - life.GrowUpRemainTime / life.GrowUpRemainTimeMax : 0,
                life.GrowUpRemainTime >= 0 ? DescribeNextLevel(life.GrowUpRemainTime) : "");
        var happy = slime.Status.GetMoodWithBuffs(EMoodType.Happy);
        _happiness.Set(happy, $"{100 * happy:0}");
        if (stats.Get(EStatusType.Health) is { } health)
            _health.Set(
                slime.Status.GetStatWithBuffs(EStatusType.Health) / health.Max, DescribeShare((int)health.Current, (int)health.Max));
        var (gems, most) = (slime.Inventory.GetItemCount(EItemType.Gem), slime.GetMaxGemCount());
        _gems.Set(gems / (float)Math.Max(1, most), DescribeShare(gems, most));
        _textGemSpeed.Value = $"{DescribeSpeed((long)slime.GetProduceGemAmountPerSecond(60))}/{GameLocalization.GetDefault("PerMin")}";
    }

    static string DescribeNextLevel(float seconds) => GameLocalization.Get(
        "Panel", "Slime.NextLevelIn", new TextArgs { ["time"] = TimeUtils.GetRemainTimeString((int)seconds) });

    static string DescribeShare(long part, long whole) => $"{NumberUtils.ToWithComma(part)} / {NumberUtils.ToWithComma(whole)}";

    static string DescribeSpeed(long gems) => gems > 99999 ? NumberUtils.ToAbbreviatedString(gems) : NumberUtils.ToWithComma(gems);

    void ShowWords(StageActor_Slime slime)
    {
        _statRows.ReleaseAll();
        foreach (var (name, value) in SlimeWords.Describe(slime))
            _statRows.Get().Setup(name, value);
    }

    void ShowDiary(StageActor_Slime slime)
    {
        _moodRows.ReleaseAll();
        foreach (var (titleKey, lines) in SlimeDiary.Read(slime).Where(static chapter => chapter.Lines.Length > 0))
        {
            _moodRows.Get().Setup($"<b>{GameLocalization.Get("Panel", titleKey)}</b>");
            foreach (var line in lines)
                _moodRows.Get().Setup(line);
        }
        if (_moodRows.Taken.Count == 0)
            _moodRows.Get().Setup(GameLocalization.Get("Panel", "Slime.NothingYet"));
    }
}
