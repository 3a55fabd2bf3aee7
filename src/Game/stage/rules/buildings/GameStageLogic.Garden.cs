namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    const float GardenBed = 0.5f;
    const int SlimeGiftLines = 3;

    /// <summary>Gives the player what the garden has prepared.</summary>
    public async Task<bool> TryGardenGacha(int instanceId)
    {
        var gardens = Data.Contents.Context.GardenController;
        if (!gardens.CanRoll(instanceId))
        {
            UI.NpcNoti.NeedTimeToGardenGacha();
            return false;
        }
        if (RollGift(gardens, instanceId) is not { } gift || !Data.Props.TryGet(instanceId, out var garden))
            return false;
        if (gift.Data is SlimeData kind)
            OnTheWay.Send(kind, gift.Rarity);
        if (gift.Data is FoodData prize)
            OnTheWay.Send(prize.ItemType, gift.Count);
        await UI.ShowOkDialog(UINpcPortraitImage.EType.Smile, DescribeGift(gift));
        if (gift.Data is SlimeData slime)
        {
            OnTheWay.Arrive(slime, gift.Rarity);
            await SpawnWildSlime(garden, slime, gift.Rarity);
        }
        for (var i = 0; gift.Data is FoodData food && i < gift.Count; i++)
        {
            OnTheWay.Arrive(food.ItemType, 1);
            await DropPrize(food.ItemType, garden.GetLocalPosition(), GardenBed);
        }
        UI.Refresh();
        return true;
    }

    static GardenRollResult? RollGift(Data_BuildingGardenController gardens, int instanceId)
    {
        try
        {
            return gardens.TryRoll(instanceId, out var gift) ? gift : null;
        }
        catch (InvalidOperationException e)
        {
            Log.Exception(e, "Drawing the garden's gift");
            return null;
        }
    }

    static string DescribeGift(GardenRollResult gift) => gift.Category == EGardenRollCategory.Slime
        ? GameLocalization.GetNpcNoti($"SlimeGetSuccess{Rng.Shared.Range(0, SlimeGiftLines)}")
        : $"{NumberUtils.Times(gift.Data.GetObjectName(), gift.Count)} {GameLocalization.GetNpcNoti("ItemGet")}";
}
