/*
 * Lists the kinds of slimes in a grid of six columns under two gauges, one for kinds met and one
 * for rarities owned. Refresh takes the book and the kinds from the stage, computes both gauges
 * from them and then sets the grid's count. The grid's cells read _kinds and _book by index, so
 * both must be in place before SetCount.
 */
namespace SlimeFarm;

/// <summary>The book of all kinds of slimes, and how much of it is filled.</summary>
public sealed class UICommonSlimeCollectionContainer : UIComponentBase
{
    /// <summary>
    /// Taken from the enum, so a new rarity raises the goal of the second gauge by one for each
    /// kind.
    /// </summary>
    static readonly int RarityCount = Enum.GetValues<ERarity>().Length;

    readonly SlimeGauge _discovered = new(new PanelText("Collection.KindsMet", Theme.Body, Theme.SoftInk)) { Grow = 1 };
    readonly SlimeGauge _completion = new(new PanelText("Collection.InEveryRarity", Theme.Body, Theme.SoftInk)) { Grow = 1 };
    readonly LongList<UICollectionItem> _cells;
    SlimeData[] _kinds = [];
    GameStageDataPlayer_SlimeBook? _book;

    public UICommonSlimeCollectionContainer()
    {
        _cells = new LongList<UICollectionItem>(static () => new UICollectionItem(), (cell, index) => cell.Refresh(_kinds[index], _book!))
        {
            Columns = 6, CellWidth = UICollectionItem.CellSize.X, RowHeight = UICollectionItem.CellSize.Y,
            Spacing = new Vector2(Theme.CardGap), Padding = new Edges(2, 6, 2, 24),
        };
        Children.Add(new Column
        {
            Anchors = Anchors.Fill, Spacing = 12, Align = Align.Stretch,
            Children =
            {
                new Row { Spacing = 40, Padding = new Edges(2, 0, 32, 0), Children = { _discovered, _completion } },
                new ScrollPane(_cells) { Grow = 1 },
            },
        });
    }

    public override void Refresh(GameStage currentStage)
    {
        var book = _book = currentStage.Data.Player.Context.SlimeBook;
        // Only persistent kinds with an icon count, here and in both gauges. The sort is stable,
        // so kinds of equal grade keep the order of the master data.
        _kinds =
        [
            .. currentStage.Data.MasterData.ActorData.SlimeDataList
                .Where(static kind => kind is { ShouldPersist: true, icon: not null })
                .OrderBy(static kind => kind.StarGrade),
        ];
        Show(_discovered, _kinds.Count(kind => book.HasWithoutRarity(kind.guid)), _kinds.Length);
        // A kind owned in three rarities adds 3 here but only 1 to the gauge above.
        Show(_completion, _kinds.Sum(kind => book.GetOwnedRarities(kind.guid).Length), _kinds.Length * RarityCount);
        _cells.SetCount(_kinds.Length, toTop: false);
    }

    static void Show(SlimeGauge gauge, int held, int possible)
    {
        // Without kinds the ratio is 0 instead of a division by zero; 12 of 48 gives 0.25.
        var ratio = possible > 0 ? held / (float)possible : 0;
        gauge.Set(ratio, $"{held} / {possible}  ({NumberUtils.ToPercent(ratio)})");
    }
}
