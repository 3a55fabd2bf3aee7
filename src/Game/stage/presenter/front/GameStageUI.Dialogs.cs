namespace SlimeFarm;

public sealed partial class GameStageUI
{
    /// <summary>Only OK answers true.</summary>
    public Task<bool> ShowOkCancelMessage(string msg) => ManagerUI.Interactions.ShowMessageBox(EMessageBoxType.OkCancel, msg);

    /// <summary>The same before something that cannot be undone.</summary>
    public Task<bool> ShowFinalMessage(string msg) => ManagerUI.Interactions.ShowMessageBox(EMessageBoxType.Final, msg);

    public Task<bool> ShowOkMessage(string msg) => ManagerUI.Interactions.ShowMessageBox(EMessageBoxType.OkOnly, msg);

    /// <summary>The guide asks; only OK answers true.</summary>
    public Task<bool> ShowOkCancelDialog(UINpcPortraitImage.EType npcPortraitType, string msg) =>
        ShowDialogBox(EDialogBoxType.OkCancel, npcPortraitType, msg);

    public Task<bool> ShowOkDialog(UINpcPortraitImage.EType npcPortraitType, string msg) =>
        ShowDialogBox(EDialogBoxType.OkOnly, npcPortraitType, msg);

    /// <summary>The guide and the game itself may ask at the same time. What is left empty gets the usual word.</summary>
    public Task<bool> ShowDialogBox(
        EDialogBoxType type, UINpcPortraitImage.EType npcPortraitType, string message, string? title = null, string? ok = null,
        string? cancel = null) => ShowDialogBox(new UIPanelDialogBoxPresenter.Message
        {
            type = type,
            npcPortraitType = npcPortraitType,
            textMessage = message,
            textTitle = Or(title, "InformationTitleInfo"),
            textOK = Or(ok, "ok"),
            textCancel = Or(cancel, "cancel"),
        });

    public Task<bool> ShowDialogBox(UIPanelDialogBoxPresenter.Message message) =>
        ManagerUI.TryGetPresenter<UIPanelDialogBoxPresenter>(EUIPanel.DialogBox, out var box)
            ? box.EnqueueMessage(message)
            : Task.FromResult(false);

    /// <summary>The HUD is always there and does not count.</summary>
    public bool IsAnyPageShown => ManagerUI.GetCountVisibleView(Ui.Main) > (ManagerUI.IsShow(EUIPanel.WorldHUD) ? 1 : 0);

    /// <summary>Looks once a second.</summary>
    public async Task WaitForNoPanel()
    {
        while (IsAnyPageShown)
            await Clocks.Scaled.Delay(1, CurrentStage.StageCancellationToken);
    }

    public void ShowNotiBox(string noti) => ManagerUI.Interactions.ShowNotiBox(noti);

    /// <summary>Brings the panels up to date in the next frame, when what has changed is settled.</summary>
    public void Refresh(bool includeInactive = false) => RefreshNextFrame(includeInactive).Forget("Refreshing the panels");

    static string Or(string? text, string usualKey) => string.IsNullOrEmpty(text) ? GameLocalization.GetDefault(usualKey) : text;

    async Task RefreshNextFrame(bool includeInactive)
    {
        await Wait.NextFrame(CurrentStage.StageCancellationToken);
        ManagerUI.Refresh(includeInactive);
    }
}
