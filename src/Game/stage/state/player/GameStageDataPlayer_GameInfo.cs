namespace SlimeFarm;

/// <summary>Remembers which explanations the player has seen.</summary>
public sealed class GameStageDataPlayer_GameInfo
{
    /// <summary>The explanations. Saves hold the numbers.</summary>
    public enum EGameInfo
    {
        None,
        SlimeLimitInfo,
        FrameModeInfo,
        ScreenScrollInfo,
        SlimeDragAndDropInfo,
        DropFoodInfo,
        BuildingMoveAndStore,
    }

    public Dictionary<EGameInfo, bool> GameInfoShown { get; set; } = [];

    public bool IsGameInfoShown(EGameInfo gameInfo) => GameInfoShown.GetValueOrDefault(gameInfo);

    public void SetGameInfoShown(EGameInfo gameInfo) => GameInfoShown[gameInfo] = true;
}
