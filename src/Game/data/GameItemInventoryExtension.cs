using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace SlimeFarm;

/// <summary>Questions to an inventory about food and goods.</summary>
public static class GameItemInventoryExtension
{
    public static bool HasAnyFood(this GameItemInventory inventory) => TryGetAnyFoodData(inventory, out _);

    public static bool TryGetAnyFoodData(this GameItemInventory inventory, [NotNullWhen(true)] out FoodData? food)
    {
        foreach (var (type, count) in inventory.Items) // asked at every step of a chore, so without garbage
        {
            if (count > 0 && (food = Services.Get<MasterData>().FoodData.GetFood(type)) != null)
                return true;
        }
        food = null;
        return false;
    }

    /// <summary>The foods that the inventory holds, in the order of their items.</summary>
    public static bool TryGetAllFoodData(this GameItemInventory inventory, out FoodData[] foods)
    {
        foods = [.. Foods(inventory).OrderBy(food => food.ItemType)];
        return foods.Length > 0;
    }

    /// <summary>Whether it holds every item of the goods, so many times what they count at a farm level.</summary>
    public static bool HasEnoughItemsForGoodsList(
        this GameItemInventory inventory, Dictionary<GoodsData, Dictionary<int, int>> goods, int amount, int farmLevel) =>
        ItemsOf(goods, amount, farmLevel).All(item => inventory.HasItem(item.Key, item.Value));

    public static void ConsumeItemsFromGoodsDataList(
        this GameItemInventory inventory, Dictionary<GoodsData, Dictionary<int, int>> goods, int amount, int farmLevel)
    {
        foreach (var (type, count) in ItemsOf(goods, amount, farmLevel))
            inventory.ConsumeItem(type, count);
    }

    /// <summary>One line "Carrot x 12" for every item of the goods: how many are held.</summary>
    public static string GetItemsCountString(this GameItemInventory inventory, Dictionary<GoodsData, Dictionary<int, int>> goods)
    {
        var lines = new StringBuilder();
        foreach (var prop in goods.Keys.SelectMany(g => g.Items.Keys).Distinct())
            lines.Append(lines.Length > 0 ? "\n" : "")
                .Append(NumberUtils.Times(prop.GetObjectName(), inventory.GetItemCount(prop.ItemType)));
        return lines.ToString();
    }

    static IEnumerable<FoodData> Foods(GameItemInventory inventory)
    {
        var data = Services.Get<MasterData>();
        foreach (var (type, count) in inventory.Items)
        {
            if (count > 0 && data.FoodData.GetFood(type) is { } food)
                yield return food;
        }
    }

    /// <summary>Sums over all goods: two baskets may hold the same item.</summary>
    static Dictionary<EItemType, int> ItemsOf(Dictionary<GoodsData, Dictionary<int, int>> goods, int amount, int farmLevel)
    {
        var items = new Dictionary<EItemType, int>();
        foreach (var (basket, counts) in goods)
        {
            if (!counts.TryGetValue(farmLevel, out var baskets) || amount * baskets < 1)
                continue;
            foreach (var (prop, count) in basket.Items)
                items.Increment(prop.ItemType, amount * baskets * count);
        }
        return items;
    }
}
