namespace SlimeFarm;

/// <summary>A whole farm as it lies in its save file.</summary>
public sealed class GameStageDataSaveRoot
{
    public int Version { get; set; } = 1;

    public List<StageActorRestoreData> Actors { get; set; } = [];

    public GameStageDataContent? Contents { get; set; }

    public GameStageDataPlayerContext? Player { get; set; }

    public List<StagePropRestoreData> Props { get; set; } = [];

    public UISettingContext? UISetting { get; set; }
}
