/*
 * Photographs the farm with its controls, menus and the things being placed on it. Some entries
 * use the pointer and others the keyboard, since the same act can look different with each. Place
 * runs a command that leaves something in hand and then points at the yard; Hold and OpenTrap
 * bring up the menus of buildings.
 */
namespace SlimeFarm.Playtest;

/// <summary>Pictures of what lies over the farm.</summary>
public static partial class Shots
{
    static Shot[] OfHud =>
    [
        OnFarm("hud", _ => { }),
        OnFarm("hud-night", p =>
        {
            Farms.Current.Data.Player.Context.InGameTime.DayProgress01 = 0.83f;
            // Lets the farm settle into the night before a slime is chosen.
            p.Wait(3);
            ChooseSlime(p);
        }),
        OnFarm("hud-menu", p => p.Point(Places.Find("Hud.Favourites"))),
        OnFarm("hud-hidden", p => ClickNamed(p, "Hud.HideInterface")),
        OnFarm("bench-menu", p =>
        {
            Farms.Build(p, "LogBench", -2.3f);
            Hold(p, "LogBench");
        }),
        OnFarm("keys-on-farm", p => new Keys(p).Reach("Restaurant")),
        OnFarm("building-menu", p => Hold(p, "Windmill")),
        new("building-menu-beside-gems", p =>
        {
            FullFarm.Begin(p, slimes: 1);
            Hold(p, "Restaurant");
        }),
        OnFarm("farm-house-menu", p => Hold(p, "FarmHouse")),
        OnFarm("placing", p =>
        {
            Farms.Choose("LogBench");
            // The chosen bench follows the pointer, so this is where the picture shows it.
            p.Point(Farms.ToScreen(new Vector2(-2, 0)));
        }),
        OnFarm("placing-by-keys", p =>
        {
            // Starts with the keyboard, so that the bench is then placed by keys and the arrow
            // below moves it.
            new Keys(p).Reach("Hud.Shop");
            Farms.Choose("LogBench");
            p.Wait(0.5f);
            p.Hold(Key.RightArrow, 0.8f);
        }),
        OnFarm("slime-lifted-by-keys", p =>
        {
            new Keys(p).Reach(Farms.Current.Data.Actors.Slimes[0]);
            p.Press(Key.Space);
            p.Hold(Key.RightArrow, 0.5f);
        }),
        OnFarm("placing-refused", p =>
        {
            Farms.Choose("LogBench");
            // The farm house already takes up this place, so the bench can't be put down there.
            p.Click(Places.Find("FarmHouse"));
        }),
        OnFarm("placing-slime", p => Place(p, new BM_SlimeBuy(Slimes.First(kind => kind.IsPurchaseable)))),
        OnFarm("placing-food", p => Place(p, new BM_TakeFoodOut(StockDishes(), Dishes.First()))),
        OnFarm("placing-decorations", p => Place(p, new BM_DecoEditModeChange(BM_DecoEditModeChange.EDecoEditMode.Move))),
        OnFarm("trap-menu-empty", OpenTrap),
        OnFarm("trap-menu", p =>
        {
            // Dishes are stocked before the trap's menu opens; the entry above shows the menu
            // without this stock.
            StockDishes();
            OpenTrap(p);
        }),
        new("trap-menu-full", p =>
        {
            FullFarm.Begin(p, slimes: 3);
            // Having ingredients marks what is cooked, which leaves the raw crops out.
            foreach (var dish in Farms.Current.Data.MasterData.FoodData.DataList.Where(static food => food.CookingIngredients.Count > 0))
                Farms.Find("Restaurant").Inventory.AddItem(dish.ItemType, 12);
            Farms.Current.UI.BuildingMenus.TouchTrap(Farms.Find("SlimeTrap"));
        }),
        OnFarm("field-dry", p =>
        {
            Farms.Build(p, "FarmField", -2f);
            Farms.Current.Data.Contents.Context.FarmFieldController.GetField(0)!
                .SetCrop(Farms.Current.Data.MasterData.CropData.DataList[0], 6);
            // Gives the planted field time to show its dry state before its menu is opened.
            p.Wait(1.5f);
            Farms.Current.UI.BuildingMenus.ToggleFieldMenu(Farms.Find("FarmField"));
            p.Point(Places.Find("FarmField"));
        }),
        OnFarm("hud-favourites", p =>
        {
            foreach (var slime in Farms.Current.Data.Actors.Slimes)
                slime.Context.IsFavorite = true;
            ClickNamed(p, "Hud.Favourites");
        }),
    ];

    /// <summary>
    /// Read from the current farm at each use, so a farm must have begun before this is asked for.
    /// </summary>
    static IEnumerable<FoodData> Dishes =>
        Farms.Current.Data.MasterData.FoodData.DataList.Where(food => food.StoreBuildingType == EBuildingType.Restaurant);

    /// <summary>
    /// The command has to come first, as it puts the thing in hand that the pointer then carries to
    /// the yard.
    /// </summary>
    static void Place(Player player, IMethod command)
    {
        command.Invoke();
        player.Point(Farms.ToScreen(new Vector2(-2, 0)));
    }

    /// <summary>Seven dishes, of which the last has run out.</summary>
    static GameItemInventory StockDishes()
    {
        var stock = Farms.Find("Restaurant").Inventory;
        // Counts go down by 250: the first dish gets 6 * 250 = 1500, the sixth 250 and the seventh
        // 0. The counts are set and not added, so earlier stock makes no difference.
        foreach (var (i, dish) in Dishes.Take(7).Index())
            stock.SetItemCount(dish.ItemType, (6 - i) * 250);
        return stock;
    }

    static void OpenTrap(Player player)
    {
        Farms.Build(player, "SlimeTrap", -2.3f);
        player.Click(Places.Find("SlimeTrap"));
    }

    /// <summary>Keeps the pointer pressed on a building until its menu is there.</summary>
    static void Hold(Player player, string kind)
    {
        // The press is not let go here, so the menu is photographed with the pointer still down.
        player.Hold(Places.Find(kind));
        player.Wait(0.5f);
    }
}
