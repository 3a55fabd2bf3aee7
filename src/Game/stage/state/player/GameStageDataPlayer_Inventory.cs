namespace SlimeFarm;

/// <summary>The player's items. What comes and goes here is counted and remembered, gems above all.</summary>
public sealed class GameStageDataPlayer_Inventory : GameItemInventory
{
    GameStageDataPlayerContext? _player;

    public void SetPlayerContext(GameStageDataPlayerContext playerContext) => _player = playerContext;

    public override void AddItem(EItemType itemType, int itemCount, (int Min, int Max) minMax)
    {
        base.AddItem(itemType, itemCount, minMax);
        if (itemCount < 1)
            return;
        TutorialBusRouter.Current?.Publish(new TutorialEvent(TutorialEventType.ItemPickup, itemType.ToString(), itemCount));
        if (itemType != EItemType.Gem || _player == null)
            return;
        _player.Statistics.AddItemsGetGem(itemCount);
        LogGems(itemCount);
        if (GetItemCount(EItemType.Gem) > _player.Statistics.Get(EStatisticsType.MaxGemOwned))
            _player.Statistics.SetMaxGemOwned(GetItemCount(EItemType.Gem));
    }

    public override bool ConsumeItem(EItemType itemType, int itemCount)
    {
        if (!base.ConsumeItem(itemType, itemCount))
            return false;
        if (itemType == EItemType.Gem && _player != null)
        {
            _player.Statistics.AddItemsSpendGem(itemCount);
            LogGems(itemCount);
        }
        return true;
    }

    /// <summary>Income and spending alike: the log only knows that gems have moved.</summary>
    void LogGems(int count) =>
        _player!.EventLog.AddLog(new PlayerEvent(EPlayerEventType.ItemAdd) { ItemType = EItemType.Gem, ItemCount = count });
}
