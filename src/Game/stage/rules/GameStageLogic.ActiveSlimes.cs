namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>How many slimes the farm can hold.</summary>
    public int GetAvailableActiveSlimeCount() => throw new NotImplementedException();

    public int GetActiveSlimeCount() => throw new NotImplementedException();

    public bool IsTakingNewActiveSlimeAvailable() => throw new NotImplementedException();
}
