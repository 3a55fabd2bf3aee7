namespace SlimeFarm.Playtest;

/// <summary>What a player finds who starts the first slot again after a misfortune.</summary>
/// <param name="Losses">What the farm lacks of its last finished save.</param>
/// <param name="Message">What the player was told; empty for nothing.</param>
/// <param name="IsPlayed">The farm is played; otherwise the title is shown again.</param>
public sealed record Reopening(List<string> Losses, string Message, bool IsPlayed)
{
    const int Patience = 3000;

    /// <summary>Starts the farm, answers every message with OK, and ends in the farm or back on the title.</summary>
    public static Reopening Open(Player player, Witness witness)
    {
        player.WaitUntil(Farms.IsTitleShown);
        Clocks.Wall = new StoppedWall(Services.Get<ManagerStage>().GetSaveFileProperty(0).SaveDateTime);
        Farms.Start(player, 0);
        player.WaitUntil(static () => !Farms.IsTitleShown());
        var (losses, message) = (default(List<string>), "");
        for (var frames = 0; !HasEnded(); frames++)
        {
            if (frames > Patience)
                throw new PlaytestException("the farm neither plays nor gives way to the title");
            if (IsLoaded())
                losses ??= witness.FindLosses();
            if (AnswerMessage(player) is { Length: > 0 } told)
                message = told;
            player.Step();
        }
        return new Reopening(losses ?? [], message, Farms.IsPlaying());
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

    /// <summary>The farm is as it came from the disk. Entering it already changes it: at night everybody is sent to bed.</summary>
    static bool IsLoaded() =>
        Services.Get<ManagerStage>().TryGetCurrent(out var farm) && farm.IsGenerated && farm.Presenter.FSM.Is<GameStagePresenterFSM_010_Enter>();

    /// <summary>No time passes while the game is closed, so that none changes the farm.</summary>
    sealed class StoppedWall(DateTime now) : TimeProvider
    {
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() => new(now, TimeSpan.Zero);
    }
}
