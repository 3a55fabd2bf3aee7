namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>Applies the seconds for which the farm was left alone.</summary>
    public void ProcessOfflineTime(double timeDifference) => throw new NotImplementedException();
}
