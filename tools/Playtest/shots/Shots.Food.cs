/*
 * Photographs the choice of crops, the stores, the feeding and the restaurant. OpenRestaurant and
 * OpenWindmill do most of the work: they stock the farm, start crops or cooking, let time pass and
 * then click the building. What an entry does before calling them is part of the state in which
 * the page opens, and what it does afterwards happens on that page. Tips are shown by pointing at
 * a control once its page has had time to open.
 */
namespace SlimeFarm.Playtest;

/// <summary>Pictures of fields, stores and the kitchen.</summary>
public static partial class Shots
{
    static Shot[] OfFood =>
    [
        OnFarm("select-crop", p =>
        {
            Farms.Build(p, "FarmField", -2f);
            // Field 0 is the one built on the line above, so the order matters. The buff is forced
            // to tier 2 to have the same picture on every run, and is set before the click opens
            // the choice.
            Farms.Current.Data.Contents.Context.FarmFieldController.GetField(0)!.TodayBuff
                .RefreshBuff(Services.Get<MasterData>(), farmLevel: 3, forceTier: 2);
            p.Click(Farms.ThingAt(-2f));
        }),
        OnFarm("select-crop-locked", p =>
        {
            // Opens the greenhouse's choice of crops directly, with a callback that does nothing,
            // so no greenhouse has to be built.
            Farms.Current.UI.ShowSelectCrop_ForGreenHouse(true, static _ => { });
            p.Wait(0.5f);
            PointAt(p, "ui.farmfield.buycrop.corn");
        }),
        OnFarm("tip-crop", p =>
        {
            Farms.Build(p, "FarmField", -2f);
            p.Click(Farms.ThingAt(-2f));
            p.Wait(0.5f);
            PointAt(p, "ui.farmfield.buycrop.carrot");
        }),
        OnFarm("tip-crop-under-glass", p =>
        {
            Farms.Current.UI.ShowSelectCrop_ForGreenHouse(true, static _ => { });
            p.Wait(0.5f);
            PointAt(p, "ui.farmfield.buycrop.carrot");
        }),
        OnFarm("tip-stock", p =>
        {
            KnowAllSlimes();
            // The store is filled before the feed page opens, so the carrots are on it to be
            // pointed at.
            Farms.Find("Windmill").Inventory.AddItem(EItemType.Food_Carrot, 1204);
            ClickNamed(p, "Hud.Feed");
            PointAt(p, "TakeFoodCarrot");
        }),
        OnFarm("feed", p => ClickNamed(p, "Hud.Feed")),
        OnFarm("feed-serving", p =>
        {
            Farms.Find("Windmill").Inventory.AddItem(EItemType.Food_Carrot, 1204);
            ClickNamed(p, "Hud.Feed");
            p.Wait(0.4f);
            ClickNamed(p, "TakeFoodCarrot");
            // Moves the pointer out over the yard with the carrots taken, which shows them about
            // to be served.
            p.Point(Farms.ToScreen(new Vector2(-1, 0.1f)));
        }),
        OnFarm("windmill", p => OpenWindmill(p)),
        OnFarm("windmill-great-watering", p =>
        {
            OpenWindmill(p);
            Clocks.Real.After(1, WaterUntilGreat); // the word would be gone before the picture is taken
        }),
        OnFarm("windmill-stock", p =>
        {
            Farms.Find("Windmill").Inventory.AddItem(EItemType.Food_Carrot, 1204);
            OpenWindmill(p, "Fields.Stock");
        }),
        OnFarm("windmill-shop", p => OpenWindmill(p, "Fields.Shop")),
        OnFarm("windmill-stock-empty", p => OpenWindmill(p, "Fields.Stock")),
        new("select-crop-all", p =>
        {
            FullFarm.Begin(p, slimes: 3);
            p.Wait(3);
            Farms.Current.Logic.FarmFieldPlanting(null, msgIsBulk: true);
        }),
        OnFarm("select-crop-aside", p =>
        {
            Farms.Build(p, "FarmField", 2.2f);
            p.Click(Farms.ThingAt(2.2f));
        }),
        OnFarm("windmill-planting", p => OpenWindmill(p, "PlantField")),
        OnFarm("windmill-new", p => p.Click(Farms.ToScreen(Farms.Find("Windmill").GetPlaceInYard().OffsetY(0.2f)))),
        OnFarm("restaurant", p => OpenRestaurant(p, dayProgress: 0.1f)),
        OnFarm("feed-late-dishes", p =>
        {
            // Takes the last twelve dishes in the order of the master data, and stocks each with
            // its own CookingCount.
            foreach (var dish in Dishes.TakeLast(12))
                Farms.Find("Restaurant").Inventory.AddItem(dish.ItemType, dish.CookingCount);
            ClickNamed(p, "Hud.Feed");
        }),
        OnFarm("restaurant-tip", p =>
        {
            OpenRestaurant(p, dayProgress: 0.1f);
            // The control must exist before the next line, which uses what Ui.Find returns without
            // checking it for null.
            p.Wait(0.4f);
            p.Point(Ui.Find("CookBaguette")!.ToScreen(new Vector2(20)));
            p.Wait(1);
        }),
        OnFarm("restaurant-held-up", p =>
        {
            // Ordered before OpenRestaurant adds wheat and carrots, so this order is placed
            // without them and comes ahead of the three placed there.
            new BM_RestaurantStartCooking(Farms.Current.Data.MasterData.FoodData.GetFood(EItemType.Food_Salad)!, 10).Invoke();
            OpenRestaurant(p, dayProgress: 0.1f);
        }),
        OnFarm("restaurant-new", p => p.Click(Farms.ToScreen(Farms.Find("Restaurant").GetPlaceInYard().OffsetY(0.2f)))),
        OnFarm("restaurant-third-order", p =>
        {
            // Has to be known before the orders are placed, as it concerns how much can be cooked
            // at once.
            Research(p, ESlimeLabEffectType.Restaurant_MultiCooking, 2);
            OpenRestaurant(p, dayProgress: 0.1f);
            Places.Press(p, "CookBaguette", "CookBaguette");
        }),
        OnFarm("restaurant-night", p => OpenRestaurant(p, dayProgress: 0.8f)),
        OnFarm("restaurant-kitchen", p =>
        {
            OpenRestaurant(p, dayProgress: 0.1f);
            p.Press(Key.Escape);
        }),
    ];

    /// <summary>Goes into a restaurant that has dishes, and orders with and without their ingredients.</summary>
    static void OpenRestaurant(Player player, float dayProgress)
    {
        var farm = Farms.Current;
        // The time of day is set first, so that the 5 seconds of cooking and the page itself are
        // seen in that light.
        farm.Data.Player.Context.InGameTime.DayProgress01 = dayProgress;
        var (crops, dishes) = (Farms.Find("Windmill").Inventory, Farms.Find("Restaurant").Inventory);
        // Wheat is kept short and carrots plentiful, so that the orders below don't all find what
        // they need.
        crops.AddItem(EItemType.Food_Wheat, 9);
        crops.AddItem(EItemType.Food_Carrot, 1204);
        // A cooking time above 0 tells dishes from raw crops, which share the same list.
        foreach (var dish in farm.Data.MasterData.FoodData.DataList.Where(static food => food.CookingTime > 0).Take(5))
            dishes.AddItem(dish.ItemType, dish.CookingCount);
        // Places the orders in this sequence by the command itself, without going through the
        // page.
        foreach (var (item, amount) in new[] { (EItemType.Food_Baguette, 4), (EItemType.Food_Salad, 10), (EItemType.Food_Popcorn, 1) })
            new BM_RestaurantStartCooking(farm.Data.MasterData.FoodData.GetFood(item)!, amount).Invoke();
        // Gives the kitchen time to get to work on the orders before the page is opened.
        player.Wait(5);
        player.Click(Farms.ToScreen(Farms.Find("Restaurant").GetPlaceInYard().OffsetY(0.2f)));
    }

    /// <summary>
    /// Waters field 0 again and again until it is a great success. It needs a planted field, which
    /// OpenWindmill provides before this is run.
    /// </summary>
    static void WaterUntilGreat()
    {
        var (bed, wasGreat) = (Farms.Current.Data.Contents.Context.FarmFieldController.GetField(0)!, false);
        // The event is the one sign of a great success that the loop gets, so the handler must be
        // in place before the first watering.
        bed.OnWateringGreatSuccess += (_, _) => wasGreat = true;
        // One watering need not be a great success. Each pass therefore puts progress back to zero
        // and clears IsWatered, so that the field can be watered anew, and tries again until the
        // handler has set the flag.
        while (!wasGreat)
        {
            (bed.Progress, bed.IsWatered) = ([0, 0, 0, 0, 0, 0], false);
            bed.Watering(farmLevel: 1);
        }
    }

    /// <summary>Has an empty, a dry and a ripe field, and knows how to water and harvest them all at once.</summary>
    static void OpenWindmill(Player player, string? thenClick = null)
    {
        // Both skills must be known before the windmill is opened, so that its page offers the
        // work on all fields.
        Research(player, ESlimeLabEffectType.FarmField_BulkManagement_Watering, 1);
        Research(player, ESlimeLabEffectType.FarmField_BulkManagement_Havesting, 1);
        Farms.AddGems(50000);
        // More ground is needed for the fields, the furthest of which goes to 3.2.
        Farms.Current.Logic.GroundSizeUp(2);
        // The order of building gives the fields their numbers: 0 at -2.6, 1 at -1.95 and 2 at
        // 3.2.
        foreach (var x in new[] { -2.6f, -1.95f, 3.2f })
            Farms.Build(player, "FarmField", x);
        var (fields, crops) = (Farms.Current.Data.Contents.Context.FarmFieldController, Farms.Current.Data.MasterData.CropData.DataList);
        // Field 0 is planted but not watered, field 1 gets full progress below, and field 2 is
        // left empty.
        fields.GetField(0)!.SetCrop(crops[0], 6);
        fields.GetField(1)!.SetCrop(crops[1], 6);
        // One value for each of the six plants, with 1 meaning ripe. Set after SetCrop, so that
        // planting can't undo it.
        fields.GetField(1)!.Progress = [1, 1, 1, 1, 1, 1];
        player.Wait(2);
        player.Click(Farms.ToScreen(Farms.Find("Windmill").GetPlaceInYard().OffsetY(0.2f)));
        player.Wait(0.4f);
        // Without a name the windmill's page stays as it opened; with one, a further page or
        // control is clicked.
        if (thenClick != null)
            ClickNamed(player, thenClick);
    }
}
