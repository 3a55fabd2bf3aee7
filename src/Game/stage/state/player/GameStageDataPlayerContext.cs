namespace SlimeFarm;

/// <summary>Everything that a save keeps about the player. A record that an older save lacks begins anew.</summary>
public sealed class GameStageDataPlayerContext
{
    public string PlayerName { get; set; } = "";

    [Essential]
    public GameStageDataPlayer_Inventory Inventory { get; set; } = new();

    [Essential]
    public GameStageDataPlayer_SlimeBook SlimeBook { get; set; } = new();

    public GameStageDataPlayer_Setting Setting { get; set; } = new();

    public GameStageDataPlayer_Background Background { get; set; } = new();

    public GameStageDataPlayer_Tutorial Tutorial { get; set; } = new();

    public GameStageDataPlayer_Statistics Statistics { get; set; } = new();

    public GameStageDataPlayer_EventLog EventLog { get; set; } = new();

    public GameStageDataPlayer_InGameTime InGameTime { get; set; } = new();

    public GameStageDataPlayer_PlayTimeInterventionChecker PlayTimeChecker { get; set; } = new();

    public GameStageDataPlayer_Achievement Achievement { get; set; } = new();

    public GameStageDataPlayer_Gacha Gacha { get; set; } = new();

    public GameStageDataPlayer_SteamUGC SteamUGC { get; set; } = new();

    public GameStageDataPlayer_GameInfo GameInfo { get; set; } = new();

    /// <summary>The player of a new farm.</summary>
    public void Initialize(GameStageData parent)
    {
        var master = parent.MasterData;
        PlayerName = master.DefaultPlayerData.PlayerName;
        Inventory.Initialize(master.DefaultPlayerData.Inventory);
        SlimeBook.Initialize();
        Setting.Initialize();
        Background.Initialize(master);
        Tutorial.Initialize();
        Statistics.Initialize();
        EventLog.Initialize();
        InGameTime.Initialize(master.StageEnvData.Default.DayTimeSeconds);
    }
}
