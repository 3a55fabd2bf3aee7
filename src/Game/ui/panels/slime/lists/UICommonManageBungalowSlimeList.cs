namespace SlimeFarm;

/// <summary>Everybody who rests in the bungalow, its free beds, and those that can still be bought.</summary>
public sealed class UICommonManageBungalowSlimeList() : SlimeSeatList(static () => new UIManageBungalowSlimeListItem())
{
    Data_BuildingSlimeBungalow _bungalow = new();

    protected override BM_SlimeTakeAllGems.ETakeType TakeType => BM_SlimeTakeAllGems.ETakeType.InBungalowOnly;

    public void Setup(Data_BuildingSlimeBungalow bungalow, UISettingContext settingContext)
    {
        (_bungalow, SettingContext) = (bungalow, settingContext);
        RefreshForce();
    }

    protected override IEnumerable<StageActor_Slime> CollectSlimes(GameStage stage) =>
        stage.Data.Actors.GetAll(_bungalow.ResidentSlimeInstanceIdList).Where(static slime => slime.IsValid);

    protected override IEnumerable<ItemData> CollectOtherSeats(GameStage stage, int taken)
    {
        foreach (var _ in _bungalow.ResidentSlimeInstanceIdList.Where(static id => id == 0))
            yield return new ItemData(IsEmptySlot: true);
        for (var i = _bungalow.SeatCount; i < _bungalow.SeatCountMax; i++)
        {
            var cost = i == _bungalow.SeatCount ? stage.Logic.GetNextSlimeBungalowSeatCost(_bungalow) : 0;
            yield return new ItemData(IsBuySlot: true, BuySlotCost: cost);
        }
    }

    protected override void BuySeat() => new BM_SlimeBungalowAddSlot().Invoke();

    protected override void OnClickSorting() => PopupSorting?.Visible = true;
}
