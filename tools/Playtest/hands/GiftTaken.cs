namespace SlimeFarm.Playtest;

/// <summary>Tells which gift of the day the player has taken: the farm itself only remembers that he did.</summary>
public sealed class GiftTaken : IDisposable
{
    readonly IDisposable _choices;
    int _lastDay;

    /// <summary>The farm hears of the choice before us, and may have refused it.</summary>
    public GiftTaken(Action<DailyGiftOptionState> tell) =>
        _choices = UIMessageBroker.Receive<BM_UIComponentDailyGiftItem>().Subscribe(choice =>
        {
            var gift = Farms.Current.Data.Contents.Context.DailyGiftController.GetInstanceData(choice.DayIndex);
            if (choice.Payload is not int option || choice.DayIndex == _lastDay || gift is not { IsClaimed: true })
                return;
            _lastDay = choice.DayIndex;
            tell(gift.Options[option]);
        });

    public void Dispose() => _choices.Dispose();
}
