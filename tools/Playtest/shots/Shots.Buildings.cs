/*
 * Sets up a farm for pictures of building pages and leaves the wanted page or scene in view. An
 * entry pairs a picture's name with steps for the player: build at a fixed x, click at that same
 * x, then go further by clicking controls by name. The helpers below the list hold the openings
 * that several entries share, and Research also serves the restaurant and windmill pictures. Data
 * that a page shows is written before the click that opens it, or is followed by a refresh when
 * the page is open already.
 */
namespace SlimeFarm.Playtest;

/// <summary>Pictures of the other buildings.</summary>
public static partial class Shots
{
    static Shot[] OfBuildings =>
    [
        OnFarm("greenhouse-new", p => OpenBought(p, "GreenHouse")),
        OnFarm("greenhouse", p => OpenGreenHouse(p)),
        OnFarm("greenhouse-crops", p =>
        {
            OpenGreenHouse(p);
            // OpenGreenHouse ends with the click on the building, so the page needs this moment to
            // open before a control on it can be clicked by name.
            p.Wait(0.4f);
            ClickNamed(p, "ChangeCrop");
        }),
        OnFarm("greenhouse-taking-out", p =>
        {
            OpenGreenHouse(p);
            p.Wait(0.4f);
            ClickNamed(p, "TakeOut");
        }),
        OnFarm("garden", p => OpenBought(p, "Garden")),
        OnFarm("garden-gift", p => OpenGift(p)),
        OnFarm("garden-waiting", p =>
        {
            // Stands at 2.3 because OpenBought builds the garden at -2.3 and clicks there.
            Farms.Build(p, "Campfire", 2.3f);
            OpenBought(p, "Garden");
            // The timer belongs to the garden that was just built, so it is looked up by that
            // building's InstanceID. It is then set to 254 of 600, which leaves 346 to go.
            var garden = Farms.Current.Data.Contents.Context.GardenController.GetInstanceData(Farms.Find("Garden").InstanceID)!;
            (garden.ElapsedTime, garden.ElapsedTimeMax) = (254, 600);
            // OpenBought has already clicked the garden, so the new times need a refresh to be
            // shown.
            Farms.Current.UI.Refresh();
        }),
        OnFarm("laboratory", p =>
        {
            // This first call builds the laboratory, and the second finds it standing and just
            // adds another result to it.
            Research(p, ESlimeLabEffectType.Economy_GemGeneration, 3);
            Research(p, ESlimeLabEffectType.Restaurant_MultiCooking, 2);
            // Skips the first entry, which keeps its own farm level limit, while the others come
            // down to 1. This changes the loaded master data, so it is done before the page opens.
            foreach (var research in Services.Get<MasterData>().SlimeLaboratoryDataDataList.Skip(1))
                research.LimitFarmLevel = 1;
            p.Click(Farms.ToScreen(Farms.Find("SlimeLaboratory").GetPlaceInYard().OffsetY(0.1f)));
        }),
        OnFarm("laboratory-end", p =>
        {
            Research(p, ESlimeLabEffectType.GreenHouse_CropStorageCapacityUp, 1);
            foreach (var research in Services.Get<MasterData>().SlimeLaboratoryDataDataList)
                research.LimitFarmLevel = 1;
            // Research builds at 2.3 when the farm has no laboratory, so this x has to follow the
            // one there.
            p.Click(Farms.ThingAt(2.3f));
            p.Wait(0.4f);
            p.Scroll(Screen.Size / 2, -100);
        }),
        OnFarm("crops-stand", p => OpenCropsStand(p)),
        OnFarm("crops-stand-baskets", p =>
        {
            OpenCropsStand(p);
            var stand = Farms.Current.Data.Contents.Context.MarketBuildingController.GetInstanceData(Farms.Find("CropsStand").InstanceID)!;
            // Makes an offer of two for each kind of goods in the master data, then drops the
            // single items. The offer has to be made first, because IsSingleItem is asked of the
            // offer and not of the goods.
            var baskets = Services.Get<MasterData>().Database.GetDataList<MarketGoodsData>()
                .Select(static goods =>
                    new CropsStandGoods { MarketGoodsDataGuid = goods.guid, Amount = 2, FarmLevel = 5, GemPrice = 12000 })
                .Where(static goods => !goods.IsSingleItem()).ToArray();
            // The sold-out offer stays at index 0, as the baskets go in from index 1. On the
            // buying side they go in at 0, ahead of what was there.
            stand.SellingGoodsList[0].SetSoldOut(true);
            stand.SellingGoodsList.InsertRange(1, baskets);
            stand.BuyingGoodsList.InsertRange(0, baskets);
            Farms.Current.UI.Refresh();
        }),
        OnFarm("crops-stand-call", p =>
        {
            // Comes before the stand is opened, so that the page finds the function unlocked. The
            // laboratory that this builds stands at 2.3, clear of the stand at -2.3.
            Research(p, ESlimeLabEffectType.UnlockFunction_CropsStandCallOtherTrader, 1);
            OpenCropsStand(p);
            p.Wait(0.4f);
            ClickNamed(p, "CallMerchant");
        }),
        OnFarm("fountain", p =>
        {
            Farms.AddGems(100000);
            Farms.Build(p, "Fountain", -2.2f);
            for (var i = 0; i < 3; i++)
                Farms.AddSlime();
            Farms.WelcomeNewSlimes(p);
            // Sends all the slimes at once to fill the seats, and clears their queues so that
            // earlier plans don't hold them up.
            foreach (var slime in Farms.Current.Data.Actors.Slimes)
                slime.BehaviorAI.RunCommand(EBehaviorType.UseFountain, 0, clearQueuedCommands: true);
            var bath = Farms.Find("Fountain").Get<StagePropBuilding_Fountain>()!;
            // The picture is of a full bath, so this waits until no seat is left, with 20 as the
            // limit.
            p.WaitUntil(() => !bath.IsSeatable(), 20);
        }),
        OnFarm("lantern-show", p =>
        {
            Farms.AddGems(200000);
            Farms.Build(p, "Luminarie", -2.2f);
            Farms.Current.Data.Player.Context.InGameTime.DayProgress01 = 0.8f;
            var (arch, show) = (Farms.Find("Luminarie"), Farms.Find("Luminarie").Get<StagePropBuilding_Luminarie>()!.InstanceData!);
            // The event is marked ready before the attempt to start it. The remaining wait is
            // written after that attempt, so that starting can't overwrite it.
            show.EventType = Data_BuildingLuminarie.EEventType.Ready;
            Farms.Current.Logic.TryLuminarieStartEvent(arch.InstanceID, show);
            show.WaitForSlimeRemainTime = 5;
            // Outlasts the 5 set above by 9, which carries the picture on into the show.
            p.Wait(14);
        }),
    ];

    /// <summary>Buys a building and goes in.</summary>
    static void OpenBought(Player player, string kind)
    {
        // The click finds the building by its place, so both lines must use the same x.
        Farms.Build(player, kind, -2.3f);
        player.Click(Farms.ThingAt(-2.3f));
    }

    /// <summary>
    /// Needs the wait between opening and clicking, since TakeGift is a control on the page that
    /// the first click opens.
    /// </summary>
    static void OpenGift(Player player)
    {
        OpenBought(player, "Garden");
        player.Wait(0.4f);
        ClickNamed(player, "TakeGift");
    }

    /// <summary>A greenhouse that has had some other crops before, and is nearly full.</summary>
    static void OpenGreenHouse(Player player)
    {
        Farms.Build(player, "GreenHouse", -2.3f);
        var (farm, house) = (Farms.Current, Farms.Find("GreenHouse"));
        // Three crops, 50 + 30 + 3 = 83 pieces, go in before the page is opened.
        house.Inventory.AddItem(EItemType.Food_Tomato, 50);
        house.Inventory.AddItem(EItemType.Food_Carrot, 30);
        house.Inventory.AddItem(EItemType.Food_Wheat, 3);
        farm.Data.Contents.Context.GreenHouseController.SetCropFoodData(house.InstanceID, farm.Data.MasterData.CropData.DataList[0]);
        // Waits before the click and not after it, so that the greenhouse has had its crop for 5
        // seconds when the page opens.
        player.Wait(5);
        player.Click(Farms.ThingAt(-2.3f));
    }

    /// <summary>Has a laboratory, built if need be, that has found something out.</summary>
    static void Research(Player player, ESlimeLabEffectType type, int level)
    {
        var farm = Farms.Current.Data;
        // Keeps the farm to one laboratory however often this is called, so callers can add
        // several results in a row.
        if (!farm.Props.HasBuilding(EBuildingType.SlimeLaboratory))
            Farms.Build(player, "SlimeLaboratory", 2.3f);
        // Sets the level and does not add to it: calls with 3 and then 2 for the same type leave
        // it at 2.
        farm.Contents.Context.SlimeLaboratoryController.GetOrAddInstanceData(Farms.Find("SlimeLaboratory").InstanceID)!
            .GetOrAddLaboratoryItem(type).Level = level;
    }

    /// <summary>A merchant with things to buy and to sell, of which we have some.</summary>
    static void OpenCropsStand(Player player)
    {
        // Puts 300 each of the first three vegetables into the windmill, 900 in all, before the
        // stand is built and opened.
        foreach (var food in Farms.Current.Data.MasterData.FoodData.DataList
            .Where(static food => food.FoodType == FoodData.EFoodType.Vegetable).Take(3))
            Farms.Find("Windmill").Inventory.AddItem(food.ItemType, 300);
        Farms.Build(player, "CropsStand", -2.3f);
        player.Click(Farms.ThingAt(-2.3f));
    }
}
