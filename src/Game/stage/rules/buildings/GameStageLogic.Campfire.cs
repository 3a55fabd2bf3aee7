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
        if (!await UI.ShowOkCancelDialog(UINpcPortraitImage.EType.Normal, question) || instanceData.IsBurning != wasBurning)
            return;
        Data.Contents.Context.CampfireController.ToggleCampfireState(msgBuilding.InstanceID);
        if (wasBurning)
            UI.NpcNoti.CampfireOff();
        else
            UI.NpcNoti.CampfireOn();
    }
}
