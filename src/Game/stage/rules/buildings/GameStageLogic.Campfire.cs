namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>Asks the player, then lights a fire or puts it out.</summary>
    public async Task TryCampfireToggle(StagePropBuilding msgBuilding, Data_BuildingCampfire instanceData)
    {
        if (!msgBuilding.IsInstalled)
            return;
        var wasBurning = instanceData.IsBurning;
        var question = GameLocalization.GetNpcNoti(wasBurning ? "CampfireOffQuestion" : "CampfireOnQuestion");
        if (!await AskAndDo(
            instanceData, question, () => msgBuilding is { IsValid: true, IsInstalled: true } && instanceData.IsBurning == wasBurning,
            () => Data.Contents.Context.CampfireController.ToggleCampfireState(msgBuilding.InstanceID)))
            return;
        if (wasBurning)
            UI.NpcNoti.CampfireOff();
        else
            UI.NpcNoti.CampfireOn();
    }
}
