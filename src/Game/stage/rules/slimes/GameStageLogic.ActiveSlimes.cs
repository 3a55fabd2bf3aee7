namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>How many slimes the farm can hold: it grows with the farm house and with the ground.</summary>
    public int GetAvailableActiveSlimeCount() =>
        Data.MasterData.DefaultBuildingEnv.GetSlimeLimit(Data.Props.GetBuildingHighestLevel(EBuildingType.FarmHouse))
        + Data.Contents.Context.StageGroundSize / 2;

    /// <summary>How many live on it now; a record is remembered.</summary>
    public int GetActiveSlimeCount()
    {
        var count = Data.Actors.ActiveSlimeCount;
        Player.Statistics.SetMaxActiveSlimeCount(count);
        return count;
    }

    public bool IsTakingNewActiveSlimeAvailable() => GetActiveSlimeCount() < GetAvailableActiveSlimeCount();
}
