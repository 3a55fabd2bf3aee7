namespace SlimeFarm;

public sealed partial class GameStageUI
{
    /// <summary>Only OK answers true.</summary>
    public Task<bool> ShowOkCancelMessage(string msg) => ManagerUI.Interactions.ShowMessageBox(EMessageBoxType.OkCancel, msg);

    public Task<bool> ShowOkMessage(string msg) => ManagerUI.Interactions.ShowMessageBox(EMessageBoxType.OkOnly, msg);

    /// <summary>The guide asks; only OK answers true.</summary>
    public Task<bool> ShowOkCancelDialog(UINpcPortraitImage.EType npcPortraitType, string msg) =>
        ManagerUI.Interactions.ShowDialogBox(EMessageBoxType.OkCancel, npcPortraitType, msg);

    public Task<bool> ShowOkDialog(UINpcPortraitImage.EType npcPortraitType, string msg) =>
        ManagerUI.Interactions.ShowDialogBox(EMessageBoxType.OkOnly, npcPortraitType, msg);

    public void ShowNotiBox(string noti) => ManagerUI.Interactions.ShowNotiBox(noti);

    /// <summary>Brings the panels up to date in the next frame, when what has changed is settled.</summary>
    public void Refresh(bool includeInactive = false) => RefreshNextFrame(includeInactive).Forget("Refreshing the panels");

    async Task RefreshNextFrame(bool includeInactive)
    {
        await Wait.NextFrame(CurrentStage.StageCancellationToken);
        ManagerUI.Refresh(includeInactive);
    }
}
