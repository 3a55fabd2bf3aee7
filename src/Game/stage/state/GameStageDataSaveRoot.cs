/*
 * Gathers the actors, props, contents and player state of one farm in one object, whose parts
 * start out empty instead of null.
 */
namespace SlimeFarm;

/// <summary>A whole farm as it lies in its save file.</summary>
public sealed class GameStageDataSaveRoot
{
    public int Version { get; set; } = 1;

    [Essential]
    public List<StageActorRestoreData> Actors { get; set; } = [];

    [Essential]
    public GameStageDataContent Contents { get; set; } = new();

    [Essential]
    public GameStageDataPlayerContext Player { get; set; } = new();

    [Essential]
    public List<StagePropRestoreData> Props { get; set; } = [];

    /// <summary>
    /// Null unless something sets it.
    /// </summary>
    public UISettingContext? UISetting { get; set; }
}
