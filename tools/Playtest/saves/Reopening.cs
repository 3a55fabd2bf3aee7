namespace SlimeFarm.Playtest;

/// <summary>What a player finds who starts the first slot again after a misfortune.</summary>
/// <param name="Farm">The farm as it was loaded; empty when there was none.</param>
/// <param name="Holdings">Those of that farm. As soon as it is entered, somebody may come to it by himself.</param>
/// <param name="Message">What the player was told; empty for nothing.</param>
/// <param name="IsPlayed">The farm is played; otherwise the title is shown again.</param>
public sealed record Reopening(SaveFile Farm, Holdings Holdings, string Message, bool IsPlayed)
{
    const int Patience = 3000;

    static readonly Vector2 Size = new(1280, 720);

    /// <summary>Starts the farm and answers every message with OK. In the end the player may go on in the farm or on the title.</summary>
    public static Reopening Open(string folder, IFiles disk, Action<Player>? thenDo = null)
    {
        using var player = new Player(Size, data: folder, files: disk);
        player.WaitUntil(Farms.IsTitleShown);
        Clocks.Wall = new StoppedWall(Services.Get<ManagerStage>().GetSaveFileProperty(0).SaveDateTime); // or time would change the farm
        Farms.Start(player, 0);
        player.WaitUntil(static () => !Farms.IsTitleShown());
        var (farm, holdings, message) = (new SaveFile(), default(Holdings), "");
        for (var frames = 0; !HasEnded(); frames++)
        {
            if (frames > Patience)
                throw new PlaytestException("the farm neither plays nor gives way to the title");
            if (IsLoaded() && !farm.Has(StageSaveLoadManager.SaveRootKey))
            {
                Farms.Current.SaveToFile(farm);
                holdings = Holdings.Count();
            }
            Farms.SkipLessons();
            if (AnswerMessage(player) is { Length: > 0 } told)
                message = told;
            player.Step();
        }
        var opened = new Reopening(farm, holdings, message, Farms.IsPlaying());
        Clocks.Wall = TimeProvider.System;
        thenDo?.Invoke(player);
        return opened;
    }

    /// <summary>Says OK to the message on the screen; empty when there is none.</summary>
    public static string AnswerMessage(Player player)
    {
        if (Ui.Find("Message") is not Text message)
            return "";
        player.Click(Places.Find("Ok"));
        return message.Value;
    }

    static bool HasEnded() => (Farms.IsPlaying() || Farms.IsTitleShown()) && Ui.Find("Message") == null;

    /// <summary>The farm is as it came from the disk; entering it already changes it.</summary>
    public static bool IsLoaded() => Services.Get<ManagerStage>().TryGetCurrent(out var farm)
        && farm.IsGenerated && farm.Presenter.FSM.Is<GameStagePresenterFSM_010_Enter>();
}
