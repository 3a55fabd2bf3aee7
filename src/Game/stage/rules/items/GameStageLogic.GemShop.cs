namespace SlimeFarm;

/// <summary>Special offers that are paid with gems.</summary>
public sealed partial class GameStageLogic
{
    /// <summary>Hiring the dog and hiring the robot: the pages close, so that the player sees who comes.</summary>
    static readonly string[] HiringOffers = ["8e0637ed-df8c-4cf2-82bd-31d8574d628a", "7bb157c9-29a1-4d9f-954f-586b554ced2b"];

    public void ProcessShopSpecialAbilityItem(BM_UIShopSpecialAbilityItem command)
    {
        if (command.Command == BM_UIShopSpecialAbilityItem.ECommand.Purchase)
            ProcessShopSpecialAbilityItemPurchase(command.Payload as GemShopItemData);
    }

    /// <summary>Nothing is paid while a food of the offer has no building to keep it.</summary>
    public void ProcessShopSpecialAbilityItemPurchase(GemShopItemData? offer)
    {
        if (offer == null || !offer.FoodRewards.Keys.Where(HasStore).All(food => TryFindBuilding(food.StoreBuildingType, out _)))
            return;
        if (!TryPay(offer.GemPrice))
            return;
        RewardItemProcess(offer.RewardItems);
        RewardBuffProcess(offer.BuffData);
        RewardSlimeProcess(offer.SlimeRewards);
        RewardSummonNpcProcess(offer.SummonNpcRewards);
        RewardFoodProcess(offer.FoodRewards);
        Managers.Sound.PlayUI("Purchase");
        if (HiringOffers.Contains(offer.guid))
            UI.ShowMobileHome();
        UI.Refresh();
    }

    public void RewardItemProcess(IReadOnlyDictionary<EItemType, int> items)
    {
        foreach (var (type, count) in items)
            PlayerInventory.AddItem(type, count);
        if (items.Count == 1 && items.TryGetValue(EItemType.Gem, out var gems))
            UI.ShowGemPack(gems switch { <= 10000 => 10, <= 60000 => 20, _ => 30 });
    }

    /// <summary>An offer may list buffs, but the shop grants none.</summary>
    public static void RewardBuffProcess(IReadOnlyList<BuffData> buffs) { }

    /// <summary>An offer may list slimes, but they are sold in their own shop only.</summary>
    public static void RewardSlimeProcess(IReadOnlyDictionary<SlimeData, int> slimes) { }

    public void RewardSummonNpcProcess(IReadOnlyDictionary<NpcData, int> helpers)
    {
        foreach (var (helper, days) in helpers)
            SendForHelper(helper.title, days).Forget("Hiring a helper");
    }

    public void RewardFoodProcess(IReadOnlyDictionary<FoodData, int> foods)
    {
        var flying = new Dictionary<EItemType, int>();
        foreach (var (food, count) in foods)
        {
            if (!HasStore(food) || !Data.Props.TryGetFirst(food.StoreBuildingType, out var store))
                continue;
            store.Inventory.AddItem(food.ItemType, count);
            flying.Increment(food.ItemType, count);
        }
        UI.ShowBoughtFood(flying);
    }

    static bool HasStore(FoodData food) => food.StoreBuildingType is EBuildingType.Restaurant or EBuildingType.Windmill;
}
