namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>Some field waits to be harvested.</summary>
    public bool HasFarmFieldHarvest() => false;

    public bool HasFarmFieldEmpty() => false;
}
