using SkiaSharp;
using static SlimeFarm.EStatisticsType;

namespace SlimeFarm;

/// <summary>The farm's life in numbers.</summary>
public sealed class UIPanelFarmHouseStaticsticsView : UIViewBase
{
    static readonly EStatisticsType[] Shown =
    [
        SlimesCaptured, SlimesCapturedStarGrade1, SlimesCapturedStarGrade2, SlimesCapturedStarGrade3, SlimesCapturedStarGrade4,
        SlimesCapturedStarGrade5, SlimesRarityLegendCaptured, SlimesRarityMythicCaptured, SlimeMutationCount, SlimesSell,
        SlimesCapturedByTrap, SlimesFed, SlimesPetted, SlimesEvolved, SlimesFusion, SlimesLeaved, MaxActiveSlimeCount, FarmHouseUpgraded,
        BuildingsReinstall, BuildingsBuy, BuildingsPlaced, TotalResearchProgress, DecoBuy, DecoPlaced, DecoRemoved, ItemsGetGem,
        ItemsSpendGem, MaxGemOwned, ItemsGetFood, ItemsCookingComplete, ItemsCookingBonus, ItemsCookingSold, ItemsSoldFood, CropsPlanted,
        CropsWatered, CropsHarvested, ItemsGetCrop, TotalPlayTimeSeconds, GameStartCount,
    ];

    readonly Column _rows = new() { Align = Align.Stretch, Padding = new Edges(2, 6, 2, 30) };
    readonly RowPool<UIStatRow> _poolStatRow;

    public UIPanelFarmHouseStaticsticsView()
    {
        _poolStatRow = new RowPool<UIStatRow>(_rows, () => new UIStatRow(isShaded: _rows.Children.Count % 2 == 1));
        AddDim();
        Body.Add(new CenterPanel("UI/ranking")
        {
            TitleKey = "FarmHouse.Statistics", Width = 900, Closed = HideNormal,
            Children = { new ScrollPane(_rows) { Anchors = Anchors.Fill, Margin = new Edges(38, 134, 10, 4) } },
        });
    }

    public void ShowStats(GameStageDataPlayer_Statistics statistics)
    {
        _poolStatRow.ReleaseAll();
        foreach (var type in Shown)
            _poolStatRow.Get(asLast: false).Set(GameLocalization.Get("Statistics", type.ToString()), Describe(statistics, type));
    }

    /// <summary>The time of play is counted in thousandths of a second.</summary>
    static string Describe(GameStageDataPlayer_Statistics statistics, EStatisticsType type) => type == TotalPlayTimeSeconds
        ? TimeUtils.GetRemainTimeStringLocalized((int)(statistics.Get(type) / 1000))
        : NumberUtils.ToWithComma(statistics.Get(type));

    /// <summary>What is counted, and how much of it there was. Every other row is shaded, to lead the eye.</summary>
    sealed class UIStatRow : Row
    {
        static readonly SKPaint Shade = new() { IsAntialias = true, ColorF = Theme.Pill };

        readonly bool _isShaded;
        readonly Text _textTitle = new() { Style = Theme.Body, Color = Theme.SoftInk, Grow = 1 };
        readonly Text _textValue = new() { Style = Theme.Body with { Weight = FontWeight.ExtraBold }, Color = Theme.Ink };

        public UIStatRow(bool isShaded)
        {
            _isShaded = isShaded;
            (Height, Padding, Align) = (50, new Edges(24, 0), Align.Center);
            Children.Add(_textTitle);
            Children.Add(_textValue);
        }

        public void Set(string title, string value) => (_textTitle.Value, _textValue.Value) = (title, value);

        protected override void Draw(SKCanvas canvas)
        {
            if (_isShaded)
                canvas.DrawRoundRect(0, 0, Size.X, Size.Y, Theme.WellCorner, Theme.WellCorner, Shade);
        }
    }
}

public sealed class UIPanelFarmHouseStaticsticsPresenter : UIPresenterBase<UIPanelFarmHouseStaticsticsView>
{
    protected override void OnRefresh()
    {
        if (Ctx is { } ctx)
            View.ShowStats(ctx.Data.Player.Context.Statistics);
    }
}
