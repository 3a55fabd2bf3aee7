/*
 * Measures how full the slime book is and shows it in two gauges: kinds met, and rarities owned
 * over all kinds. Refresh picks the kinds that count, lets the subclass draw them through
 * ShowSpecies, sets the gauges and reports both ratios to leaderboards. Subclasses add their
 * content to Page and fill their cells with Show.
 */
namespace SlimeFarm;

/// <summary>The book of all kinds of slimes, and how much of it is filled.</summary>
public abstract class SlimeBookSection : UIComponentBase
{
    protected const int Columns = 6;

    const float SpringFrom = 0.9f;

    static readonly int RarityCount = Enum.GetValues<ERarity>().Length;

    readonly SlimeGauge _discovered = new(new PanelText("Collection.KindsMet", Theme.Body, Theme.SoftInk)) { Grow = 1 };
    readonly SlimeGauge _completion = new(new PanelText("Collection.InEveryRarity", Theme.Body, Theme.SoftInk)) { Grow = 1 };
    GameStageDataPlayer_SlimeBook? _slimeBook;

    protected SlimeBookSection()
    {
        Head = new Row { Spacing = 40, Padding = new Edges(2, 0, 32, 0), Align = Align.Center, Children = { _discovered, _completion } };
        Page = Add(new Column { Anchors = Anchors.Fill, Spacing = 12, Align = Align.Stretch, Children = { Head } });
    }

    public Row Head { get; }

    protected Column Page { get; }

    /// <summary>Those with the fewest stars first.</summary>
    protected SlimeData[] Species { get; private set; } = [];

    public override void Refresh(GameStage currentStage)
    {
        var book = _slimeBook = currentStage.Data.Player.Context.SlimeBook;
        // Both gauges count over this list, so a kind that doesn't persist or has no icon changes
        // neither ratio.
        Species =
        [
            .. currentStage.Data.MasterData.ActorData.SlimeDataList
                .Where(static kind => kind is { ShouldPersist: true, icon: not null })
                .OrderBy(static kind => kind.StarGrade),
        ];
        // Comes after Species and _slimeBook are set, because the subclass reads the one and Show
        // needs the other.
        ShowSpecies();
        // With 10 kinds and, say, 6 rarities there are 60 places; 15 owned ones give 0.25.
        var completion = Show(_completion, Species.Sum(kind => book.GetOwnedRarities(kind.guid).Length), Species.Length * RarityCount);
        var discovered = Show(_discovered, Species.Count(kind => book.HasWithoutRarity(kind.guid)), Species.Length);
        // Starts at nine tenths of the value that was just set: 0.5 springs from 0.45 back to 0.5.
        _completion.Spring(SpringFrom * completion, completion, Ease.OutElastic, delay: 1);
        var settings = currentStage.Data.MasterData.DefaultSettings;
        Report(completion, settings.CollectionLeaderboardId);
        Report(discovered, settings.DiscoveredSlimeLeaderboardId);
    }

    protected abstract void ShowSpecies();

    protected void Show(UICollectionItem cell, SlimeData kind) =>
        cell.Refresh(kind, _slimeBook!.HasWithoutRarity(kind.guid), _slimeBook.GetOwnedRarities(kind.guid));

    /// <summary>
    /// Sends whole percents, so 0.256 becomes 26, and doesn't wait for the answer.
    /// </summary>
    static void Report(float ratio, string leaderboard) =>
        SocialPlatformHelper.ReportHighScoreAsync((long)MathF.Round(100 * ratio), leaderboard).Forget("Reporting the collection");

    static float Show(SlimeGauge gauge, int held, int possible)
    {
        // An empty list gives 0; dividing zero by zero would give NaN.
        var ratio = possible > 0 ? held / (float)possible : 0;
        gauge.Set(ratio, $"{held} / {possible}  ({NumberUtils.ToPercent(ratio)})");
        return ratio;
    }
}
