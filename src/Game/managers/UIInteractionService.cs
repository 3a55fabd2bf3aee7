namespace SlimeFarm;

/// <summary>Asks the player something or tells him something, from anywhere in the game.</summary>
public sealed class UIInteractionService(ManagerUI ui)
{
    /// <summary>Only OK answers true; several questions wait for each other.</summary>
    public Task<bool> ShowMessageBox(
        EMessageBoxType type, string message, string? title = null, string? ok = null, string? cancel = null) =>
        ui.TryGetPresenter<UIPanelMessageBoxPresenter>(EUIPanel.MessageBox, out var box)
            ? box.EnqueueMessage(new UIPanelMessageBoxPresenter.Message
            {
                type = type,
                textMessage = message,
                textTitle = title ?? GameLocalization.GetDefault("InformationTitleInfo"),
                textOK = ok ?? GameLocalization.GetDefault("ok"),
                textCancel = cancel ?? GameLocalization.GetDefault("cancel"),
            })
            : Task.FromResult(false);

    /// <summary>Null when the question is closed or cleared away: that is neither a yes nor a no.</summary>
    public async Task<bool?> AskForConsent(string textKey)
    {
        if (!ui.TryGetPresenter<UIPanelMessageBoxPresenter>(EUIPanel.MessageBox, out var box))
            return null;
        var question = new UIPanelMessageBoxPresenter.Message
        {
            type = EMessageBoxType.OkCancel,
            textMessage = GameLocalization.GetDefault(textKey),
            textTitle = GameLocalization.GetDefault("ConsentTitle"),
            textOK = GameLocalization.GetDefault("ConsentYes"),
            textCancel = GameLocalization.GetDefault("ConsentNo"),
        };
        var consents = await box.EnqueueMessage(question);
        return question.IsAnswered ? consents : null;
    }

    /// <summary>A short notice at the top of the screen.</summary>
    public void ShowNotiBox(string noti)
    {
        if (ui.TryGetPresenter<UIPanelNotiBoxPresenter>(EUIPanel.NotiBox, out var box))
            box.EnqueueMessage(noti);
    }

    /// <summary>A line of the guide at the top of the screen.</summary>
    public void ShowNpcNotiBox(UINpcPortraitImage.EType type, string noti)
    {
        if (ui.TryGetPresenter<UIPanelNotiBoxWithNpcPresenter>(EUIPanel.NotiBoxWithNpc, out var box))
            box.EnqueueMessage(type, noti);
    }
}
