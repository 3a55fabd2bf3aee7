namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>Asks the player whether the show shall begin.</summary>
    public Task AskForLanternShow(int instanceId, Data_BuildingLuminarie show) => AskAndDo(
        show, GameLocalization.GetNpcNoti($"LuminarieStartQuestion{Rng.Shared.Range(0, 3)}"),
        () => show.EventType == Data_BuildingLuminarie.EEventType.Ready, () => new BM_LuminarieStartEvent(instanceId, show).Invoke(),
        UINpcPortraitImage.EType.Smile);

    /// <summary>Starts a show of lights, to which all slimes come, even out of their sleep; false while the lamps are not ready.</summary>
    public bool TryLuminarieStartEvent(int instanceId, Data_BuildingLuminarie luminarieData)
    {
        if (luminarieData.EventType != Data_BuildingLuminarie.EEventType.Ready)
        {
            UI.NpcNoti.NotReady();
            return false;
        }
        if (!Data.Props.TryGet(instanceId, out var luminarie))
            return false;
        Data.Contents.Context.LuminarieController.StartEvent(instanceId);
        foreach (var slime in GetSlimesOnStage())
        {
            if (slime.IsAsleep() || IsGoingToBed(slime))
                slime.CommandRunner.Clear();
            slime.CommandRunner.Enqueue(new VisitToLuminarieCommand(luminarie, luminarieData));
        }
        return true;
    }
}
