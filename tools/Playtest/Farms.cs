namespace SlimeFarm.Playtest;

/// <summary>Goes from the title into a farm, as a player would.</summary>
public static class Farms
{
    const float Patience = 20;

    static GameManagers Managers { get; } = new();

    /// <summary>The farm that is played.</summary>
    public static GameStage Current =>
        Managers.Stage.TryGetCurrent(out var stage) ? stage : throw new PlaytestException("no farm is played");

    /// <summary>Starts a new farm in the first free slot and waits until it plays.</summary>
    public static void Begin(Player player)
    {
        player.WaitUntil(IsTitleShown);
        Load(player, Managers.Stage.GetSaveFileProperties().FindIndex(static slot => slot.FarmLevel == 0));
    }

    /// <summary>Starts the farm of a slot and waits until it plays.</summary>
    public static void Load(Player player, int slot)
    {
        if (!player.WaitUntil(IsTitleShown))
            throw new PlaytestException("the title is not shown");
        player.Wait(1);
        player.Click(Places.Find($"Slot{slot}"));
        player.Click(Places.Find("Start"));
        if (!player.WaitUntil(IsPlaying, Patience))
            throw new PlaytestException($"the farm in slot {slot} does not begin to play");
    }

    /// <summary>Saves the farm and waits for the disk.</summary>
    public static void Save()
    {
        var saving = Current.Save(notiToUser: false);
        for (var frames = 0; !saving.IsCompleted && frames < 600; frames++)
            Services.Get<GameMain>().Step(Player.Frame);
        if (!saving.IsCompletedSuccessfully || !saving.Result)
            throw new PlaytestException("the farm was not saved: " + Current.GetSaveBlockedReason());
    }

    static bool IsTitleShown() => Managers.UI.IsShow(EUIPanel.Title);

    static bool IsPlaying() => Managers.Stage.TryGetCurrent(out var stage) && stage.CanSaveCurrentState();
}
