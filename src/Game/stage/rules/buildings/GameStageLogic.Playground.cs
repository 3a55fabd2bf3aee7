namespace SlimeFarm;

/// <summary>How a slime plays: up the tower, down the slide, onto the swing, and again.</summary>
public sealed partial class GameStageLogic
{
    const float RestOnSeat = 0.3f;

    readonly Dictionary<int, CancellationTokenSource> _playgroundAnimTokens = [];

    /// <summary>Hops from seat to seat as long as another hop fits into its time.</summary>
    async Task PlayOnSeats(StageActor_Slime slime, StagePropBuilding_Playground playground, CancellationToken token)
    {
        var (seats, left) = (playground.SeatPosition, playground.RemainTime);
        if (seats.Length == 0 || left <= HopOnSeconds)
            return;
        for (var i = 0; left >= HopOnSeconds && slime.IsValid && playground.IsAlive(); i = (i + 1) % seats.Length)
        {
            Tween.Kill(slime.Transform);
            Settle(slime, EBehaviorType.Play);
            slime.Animator.Play(AnimNamesHash.Play);
            HopTo(slime, slime.RootTransform.ToLocal(seats[i].Position), HopOnSeconds, SeatedSize);
            await Clocks.Scaled.Delay(HopOnSeconds + RestOnSeat, token);
            left -= HopOnSeconds + RestOnSeat;
        }
    }

    void EndPlay(int slimeId)
    {
        if (!_playgroundAnimTokens.Remove(slimeId, out var play))
            return;
        play.Cancel();
        play.Dispose();
    }
}
