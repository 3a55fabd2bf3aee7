using static SlimeFarm.EBuildingType;
using static SlimeFarm.Playtest.Circumstances;

namespace SlimeFarm.Playtest;

/// <summary>Something that a restless hand begins, to disturb it afterwards.</summary>
/// <param name="Name">What begins.</param>
/// <param name="Path">
/// The clicks: "=X" is a building of a kind, "~X" one that is held until its menu comes, "slime" whom it is about, "decoration" one of
/// those, "@" somewhere on the ground, ">twin" carries a slime to another one of its kind, and everything else is a button: "*" stands for
/// some letters, "|" for "or".
/// </param>
/// <param name="Farm">Lets come about what would take hours.</param>
/// <param name="Slime">The same for the slime that it is about.</param>
/// <param name="Weight">How often it comes; what takes longest is disturbed best.</param>
public sealed record Prank(string Name, string Path, Action? Farm = null, Action<StageActor_Slime>? Slime = null, int Weight = 1)
{
    const int Often = 3;

    public static readonly Prank[] All =
    [
        new("a merge in the machine", "=SlimeMerge MergeLeft* MergeRight* Merge", Weight: 2 * Often),
        new("taking a slime out of the machine", "=SlimeMerge"),
        new("an evolution", "slime", Slime: FeedAll, Weight: Often),
        new("a merge of twins", ">twin", Weight: 2 * Often),
        new("an evolution out of turn", "slime SlimeDetails SlimeEvolution", Slime: FeedAll),
        new("a slime for the machine", "slime MergeSlime"),
        new("a favourite", "slime SlimeDetails FavouriteSlime Hud.Favourites"),
        new("a sale", "slime SlimeDetails SellSlime Ok"),
        new("a return", "=SlimeBungalow Bungalow.Gone CallBack* Ok", Weight: Often),
        new("a last farewell", "=SlimeBungalow Bungalow.Gone Forget* Ok"),
        new("going to bed", "slime SlimeDetails SlimeToBungalow", Slime: static slime => BringTo(slime, SlimeBungalow), Weight: 2 * Often),
        new("getting up", "=SlimeBungalow Bungalow.Resting Slime* SlimeToBungalow", Weight: Often),
        new("another bed", "=SlimeBungalow Bungalow.Resting BuySeat Ok"),
        new("a purchase of a slime", "=SlimeBungalow Bungalow.Shop Buy* @"),
        new("a purchase of several slimes", "=SlimeBungalow Bungalow.Shop Buy* BuyOptions"),
        new("tries for a rare slime", "=SlimeBungalow Bungalow.Shop PickRarity* StartTries"),
        new("an adoption", "Hud.Slimes Adopt*", OfferSlimes),
        new("a bath", "slime", Slime: static slime => Send(slime, Fountain, EBehaviorType.UseFountain), Weight: 2 * Often),
        new("a rest on the bench", "slime", Slime: static slime => Send(slime, LogBench, EBehaviorType.UseLogBench), Weight: Often),
        new("a play", "slime", Slime: static slime => Send(slime, Playground, EBehaviorType.UsePlayground), Weight: Often),
        new("a departure", "slime", Slime: UpsetDeeply),
        new("full pockets", "slime", Slime: static slime => slime.Inventory.AddItem(EItemType.Gem, 300)),
        new("a collection of gems", "Hud.Slimes CollectGems"),
        new("a purchase of a building", "Hud.Shop ui.faciliy.buy.button.* @"),
        new("a purchase of a field", "Hud.Shop ui.faciliy.buy.button.farmfield @"),
        new("a purchase of land", "=Fence"),
        new("a move of a building", "~used FarmHouse.Move @", Weight: Often),
        new("putting a building into the store", "~used FarmHouse.Store", Weight: Often),
        new("setting a building back", "=FarmHouse FarmHouse.Buildings Place* @", Weight: Often),
        new("a larger farm house", "~FarmHouse FarmHouse.LevelUp LevelUp Ok", Weight: Often),
        new("a purchase of a decoration", "=Decorations Decorations BuyDeco* @"),
        new("arranging decorations", "=Decorations Decorations MoveDecorations decoration @", Weight: Often),
        new("removing a decoration", "=Decorations Decorations RemoveDecorations decoration Ok"),
        new("a purchase of scenery", "=Decorations Scenery Scenery* Ok"),
        new("a pack of one's own", "=Decorations Decorations.Packs PackManager PackCreateNew PackOf*"),
        new("a pack that nobody wants", "=Decorations Decorations.Packs PackUnsubscribe", SharePacks),
        new("feeding", "Hud.Feed BuyFood* @ @"),
        new("serving dishes", "=Restaurant TakeFood* @", static () => Stock(Restaurant)),
        new("serving crops", "=Windmill Fields.Stock TakeFood* @", static () => Stock(Windmill)),
        new("planting", "=FarmField ui.farmfield.buycrop.*", ClearFields),
        new("watering", "=FarmField", DryFields),
        new("a harvest", "=FarmField", RipenFields),
        new("planting everywhere", "=Windmill Fields.Fields PlantAll ui.farmfield.buycrop.*", ClearFields),
        new("caring for all fields", "=Windmill Fields.Fields WaterAll|HarvestAll"),
        new("a recipe", "=Restaurant Learn* Ok"),
        new("cooking", "=Restaurant Cook*", static () => Stock(Windmill)),
        new("an order taken back", "=Restaurant Cancel*", OrderDishes),
        new("a fire", "=Campfire Ok"),
        new("a show of lights", "=Luminarie Ok", LoadLamps),
        new("the garden's gift", "=Garden TakeGift Ok", FillGarden),
        new("a sale to a merchant", "=CropsStand Sell*", static () => Stock(Windmill)),
        new("a purchase from a merchant", "=CropsStand Buy*"),
        new("a call for a merchant", "=CropsStand CallMerchant Call* Ok"),
        new("another crop in the greenhouse", "=GreenHouse ChangeCrop ui.farmfield.buycrop.*"),
        new("taking crops out of the greenhouse", "=GreenHouse TakeOut", static () => Stock(GreenHouse)),
        new("research", "=SlimeLaboratory Research*"),
        new("an empty trap", "=SlimeTrap Trap.NoBait"),
        new("a bait", "=SlimeTrap Salad|Popcorn|OnionSoup|StrawberryToast", static () => Stock(Restaurant)),
        new("opening the trap", "=SlimeTrap", CatchSlime),
        new("hiring a helper", "Hud.Shop Shop.Offers Hire*", DismissHelpers),
        new("orders for a dog", "=HappyHouse Happy.*|Buddy.*"),
        new("turning the cleaner on or off", "=RobotCleaner TurnOn"),
        new("reading", "=Library"),
        new("a page of the options", "Hud.Options Help|Statistics|MusicPlayer|Support"),
        new("a new name", "slime SlimeDetails RenameSlime Ok"),
        new("hiding the interface", "Hud.HideInterface"),
        new("a morning", "", static () => SkipTo(EDayPhase.Normal)),
        new("nightfall", "", static () => SkipTo(EDayPhase.Night)),
    ];
}
