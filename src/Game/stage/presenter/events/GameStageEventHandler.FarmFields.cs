namespace SlimeFarm;

public sealed partial class GameStageEventHandler
{
    void HearFarmFieldCommands()
    {
        OnCommand<BM_FarmField_BuyPlot>(_ => IfBuildingsAreShown(EBuildingType.FarmField, CannotBuild, Logic.PreviewFarmFieldBuyPlot));
        OnCommand<BM_FarmField_Planting>(command => Logic.FarmFieldPlanting(command.target, command.IsBulk));
        OnCommand<BM_FarmField_Watering>(command => Logic.FarmFieldWatering(command.target, command.IsBulk));
        OnCommand<BM_FarmField_Harvesting>(command => Logic.FarmFieldHarvesting(command.target, command.IsBulk));
    }
}
