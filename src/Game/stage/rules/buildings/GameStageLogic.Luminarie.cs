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
        CallGuests(luminarie, luminarieData);
        return true;
    }

    /// <summary>No save holds who was on the way to a show.</summary>
    public void CallGuestsAgain()
    {
        foreach (var (instanceId, show) in Data.Contents.Context.LuminarieController.DataInstanceDic)
        {
            if (show.IsOpen && Data.Props.TryGet(instanceId, out var luminarie) && luminarie.IsInstalled)
                CallGuests(luminarie, show);
        }
    }

    void CallGuests(StagePropBuilding luminarie, Data_BuildingLuminarie show)
    {
        foreach (var slime in GetSlimesOnStage())
        {
            if (slime.IsAsleep() || IsGoingToBed(slime))
                slime.CommandRunner.Clear();
            slime.CommandRunner.Enqueue(new VisitToLuminarieCommand(luminarie, show));
        }
    }
}
