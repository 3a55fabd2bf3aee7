using static SlimeFarm.EStatisticsType;

namespace SlimeFarm.Game.Tests.State;

public sealed class PlayerRecordsTests
{
    readonly GameStageDataPlayerContext _player = new();

    public PlayerRecordsTests() => _player.Inventory.SetPlayerContext(_player);

    [Fact]
    public void GemsAreCountedAndRemembered()
    {
        _player.Inventory.AddItem(EItemType.Gem, 1500);
        Assert.True(_player.Inventory.ConsumeItem(EItemType.Gem, 700));
        _player.Inventory.AddItem(EItemType.Gem, 100);
        Assert.False(_player.Inventory.ConsumeItem(EItemType.Gem, 5000));
        _player.Inventory.AddItem(EItemType.Gem, 0);
        _player.Inventory.AddItem(EItemType.Crop_Carrot, 3);

        Assert.Equal((1600, 700, 1500), (Count(ItemsGetGem), Count(ItemsSpendGem), Count(MaxGemOwned)));
        Assert.Equal([1500, 700, 100], _player.EventLog.Logs.Select(log => log.ItemCount));
    }

    [Fact]
    public void TheLogForgetsWhatIsOldAndStopsAfterADay()
    {
        var log = _player.EventLog;
        foreach (var time in new[] { 99.5f, 100, 500 })
        {
            log.CurrentTime = time;
            log.AddLog(new PlayerEvent(EPlayerEventType.SlimePetted));
        }
        log.CurrentTime = 700;
        log.AddLog(new PlayerEvent(EPlayerEventType.ItemAdd)); // there are too many of them

        log.PruneOldLogs(600);

        Assert.Equal([100, 500], log.Logs.Select(entry => entry.Time));
        Assert.Equal(1, log.CountEventInTime(EPlayerEventType.SlimePetted, 200));
        Assert.False(log.HasEventInTime(EPlayerEventType.SlimePetted, 199));

        log.CurrentTime = 86401;
        log.AddLog(new PlayerEvent(EPlayerEventType.SlimePetted));
        Assert.Equal(2, log.Logs.Count);
    }

    [Fact]
    public void SceneryThatTheGameNoLongerHasIsReplacedByThePlainOne()
    {
        var (sky, ground) = (new StageBackgroundData(), new StageBackgroundGroundData());
        (sky.guid, ground.guid) = (_player.Background.Context.BackgroundDataGuid, _player.Background.Context.BackgroundGroundDataGuid);
        _player.Background.OnAfterLoad(new MasterData(new GameDatabase([sky, ground])));
        (_player.Background.Context.BackgroundDataGuid, _player.Background.Context.BackgroundGroundDataGuid) = ("gone", "gone");

        Assert.Equal((sky, ground), (_player.Background.GetBackgroundData(), _player.Background.GetBackgroundGroundData()));
    }

    [Fact]
    public void ACaughtSlimeCountsByStarsAndRarity()
    {
        _player.Statistics.AddSlimesCapturedStarGrade(2, ERarity.Epic, 1);

        Assert.Equal((1, 1), (Count(SlimesCapturedStarGrade2), Count(SlimesRarityEpicCaptured)));
        Assert.Throws<ArgumentOutOfRangeException>(() => _player.Statistics.AddSlimesCapturedStarGrade(6, ERarity.Epic, 1));
        Assert.Equal(1, Count(SlimesRarityEpicCaptured));
    }

    [Fact]
    public void PlayTimeIsHeldInMillisecondsAndShownInHours()
    {
        _player.Statistics.AddPlayTime(90061);
        _player.Statistics.AddPlayTime(0.0004f);

        Assert.Equal(90_061_000, Count(TotalPlayTimeSeconds));
        Assert.Equal("25:01:01", _player.Statistics.GetFormattedPlayTime());
    }

    [Fact]
    public void OnlyARecordNumberOfSlimesIsTold()
    {
        _player.Statistics.SetMaxActiveSlimeCount(5);
        var told = new List<long>();
        _player.Statistics.OnStatisticChanged += (_, value) => told.Add(value);

        _player.Statistics.SetMaxActiveSlimeCount(3);
        _player.Statistics.SetMaxActiveSlimeCount(6);

        Assert.Equal([6], told);
    }

    long Count(EStatisticsType type) => _player.Statistics.Get(type);
}
