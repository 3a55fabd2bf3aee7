namespace SlimeFarm;

public sealed partial class GameStageEventHandler
{
    void HearFarmFieldCommands()
    {
        OnCommand<BM_FarmField_BuyPlot>(_ => IfBuildingsAreShown(EBuildingType.FarmField, CannotBuild, Logic.PreviewFarmFieldBuyPlot));
        OnCommand<BM_FarmField_Planting>(command => Logic.FarmFieldPlanting(command.IsBulk ? null : command.target));
        OnCommand<BM_FarmField_Watering>(command => Logic.FarmFieldWatering(command.IsBulk ? null : command.target));
        OnCommand<BM_FarmField_Harvesting>(command => Logic.FarmFieldHarvesting(command.IsBulk ? null : command.target));
    }
}
