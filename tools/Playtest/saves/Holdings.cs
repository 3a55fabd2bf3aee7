namespace SlimeFarm.Playtest;

/// <summary>What the running farm is worth, wherever it lies.</summary>
/// <param name="Purse">The player's own gems.</param>
/// <param name="Gems">Those, and the gems on the ground and in pockets.</param>
/// <param name="Foods">In stores and on the ground.</param>
/// <param name="Slimes">With those in the bungalow.</param>
/// <param name="Buildings">Without the fence.</param>
public readonly record struct Holdings(int Purse, int Gems, int Foods, int Slimes, int Buildings)
{
    public static Holdings Count()
    {
        var farm = Farms.Current.Data;
        var slimes = farm.Actors.Slimes;
        var buildings = farm.Props.GetPropsOfType<StagePropBuilding>().Where(static building => building.Data.ShouldPersist).ToArray();
        var own = farm.Player.Context.Inventory;
        var purse = own.GetItemCount(EItemType.Gem);
        var gems = purse + slimes.Sum(static slime => slime.Inventory.GetItemCount(EItemType.Gem))
            + farm.Props.GetPropsOfType<StagePropETC_Gem>().Sum(static pile => pile.GemCount);
        var stored = buildings.Select(static building => building.Inventory).Append(own).SelectMany(static store => store.Items)
            .Where(item => farm.MasterData.FoodData.GetFood(item.Key) != null).Sum(static item => item.Value);
        return new Holdings(purse, gems, stored + farm.Props.GetPropsOfType<StagePropFood>().Count, slimes.Length, buildings.Length);
    }
}
