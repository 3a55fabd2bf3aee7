namespace SlimeFarm;

/// <summary>Everybody on the farm, its free seats, and the next seat to buy.</summary>
public sealed class UICommonManageSlimeList() : SlimeSeatList(static () => new UIManageSlimeListItem())
{
    int _limit;
    StageActor_Slime[] _slimes = [];
    Func<bool> _isSeatAvailable = static () => false;
    Func<int> _getSeatCost = static () => 0;

    protected override BM_SlimeTakeAllGems.ETakeType TakeType => BM_SlimeTakeAllGems.ETakeType.InActivatedOnly;

    public void Setup(
        int limit, StageActor_Slime[] slimes, UISettingContext settingContext, Func<bool> isSeatAvailable, Func<int> getSeatCost)
    {
        (_limit, _slimes, SettingContext, _isSeatAvailable, _getSeatCost) = (limit, slimes, settingContext, isSeatAvailable, getSeatCost);
        PopupSorting?.Setup(settingContext.SlimeSort);
        RefreshForce();
    }

    public void OnEventSortingUpdated(ESlimeSortingType type, ESlimeSortingOrder order)
    {
        SettingContext?.SetSlimeSoringSetting(new SlimeSortSetting(type, order));
        RefreshForce();
    }

    protected override IEnumerable<StageActor_Slime> CollectSlimes(GameStage stage)
    {
        var active = Array.FindAll(_slimes, static slime => slime is { IsValid: true, Context: { IsLeaved: false, IsInBungalow: false } });
        if (_slimes.Length > 0)
        {
            SocialPlatformHelper.ReportHighScoreAsync(active.Length, stage.Data.MasterData.DefaultSettings.OwnedSlimeLeaderboardId)
                .Forget("Reporting the farm's slimes");
        }
        return active;
    }

    protected override IEnumerable<ItemData> CollectOtherSeats(GameStage stage, int taken)
    {
        for (var i = taken; i < _limit; i++)
            yield return new ItemData(IsEmptySlot: true);
        if (_isSeatAvailable())
            yield return new ItemData(IsBuySlot: true, BuySlotCost: _getSeatCost());
    }

    protected override void BuySeat() => UIMessageBroker.Publish(new BM_SlimeAddSlot());

    protected override void OnClickSorting()
    {
        if (PopupSorting is not { } popup)
            return;
        popup.Visible = !popup.Visible;
        popup.OnEventSortingUpdated -= OnEventSortingUpdated;
        popup.OnEventSortingUpdated += OnEventSortingUpdated;
    }
}
