namespace SlimeFarm.Playtest;

/// <summary>What can be filmed.</summary>
public static partial class Film
{
    static Scene[] Scenes =>
    [
        new("evolution", 11, 1.6f, p => Evolve(p, ERarity.Common)),
        new("evolution-epic", 11, 1.6f, p => Evolve(p, ERarity.Epic)),
        new("farewell", 3, 1.6f, p =>
        {
            var slime = Call(p);
            Farm.Logic.TrySlimeSell(slime, showEffect: true);
            return Above(slime, 0.5f);
        }),
        new("farm-house", 8, 3.2f, p =>
        {
            BusyYard.BuildSmallerHouse(1);
            FullFarm.GetAllLand();
            p.Wait(3);
            var place = Above(Farms.Find("FarmHouse"), 0.8f);
            Farms.LevelUp("FarmHouse");
            p.Wait(0.5f);
            Places.Press(p, "LevelUp");
            p.Click(Places.Find("Ok"));
            return place;
        }),
        new("pat", 2, 1.2f, p =>
        {
            var slime = Call(p);
            p.Click(Farms.ToScreen(Above(slime, 0.1f)));
            return Above(slime, 0.36f);
        }),
        new("under-pointer", 1, 0.8f, p =>
        {
            var slime = Call(p);
            p.Point(Farms.ToScreen(Above(slime, 0.1f)));
            return Above(slime, 0.2f);
        }),
        new("sleep", 1, 0.8f, p =>
        {
            var slime = Call(p);
            slime.Animator.Play(AnimNamesHash.Sleep);
            return Above(slime, 0.2f);
        }),
        new("harvest", 3, 1.6f, p =>
        {
            var bed = Plant(p, 0.97f);
            p.WaitUntil(() => bed.FarmField!.IsDone);
            p.Wait(1);
            WorldMessageBroker.Publish(new StagePropMouseUp(bed.BuildingProp));
            return Above(bed.BuildingProp, 0.4f);
        }),
        new("plant", 3, 1.6f, p =>
        {
            var bed = Stand(p, "FarmField", -2.2f).Get<StagePropBuilding_FarmField>()!;
            Farm.Logic.FarmFieldPlantingProcess(bed.FarmField, Farm.Data.MasterData.CropData.DataList[0], msgIsBulk: false);
            return Above(bed.BuildingProp, 0.6f);
        }),
        new("water", 3, 1.6f, p =>
        {
            var bed = Plant(p, 0.2f);
            p.Click(Farms.ToScreen(Above(bed.BuildingProp, 0.1f)));
            return Above(bed.BuildingProp, 0.6f);
        }),
        new("growth", 3, 1.2f, p =>
        {
            var bed = Plant(p, 0.2f);
            bed.FarmField!.Progress = bed.FarmField.Progress.ConvertAll(static _ => 0.32f);
            return Above(bed.BuildingProp, 0.2f);
        }),
        new("dish", 5, 2, p =>
        {
            var restaurant = Stand(p, "Restaurant", -2.2f);
            var dish = Farm.Data.MasterData.FoodData.DataList.First(static food => food.ItemType == EItemType.Food_Baguette);
            foreach (var (type, count) in dish.CookingIngredients)
                Farm.Data.Contents.Context.RestaurantController.GetMaterialsInventory()!.AddItem(type, count);
            new BM_RestaurantStartCooking(dish, 1).Invoke();
            p.Wait(2);
            var order = Farm.Data.Contents.Context.RestaurantController.GetInstanceData(restaurant.InstanceID)!.CookingSlotsList[0];
            order.Progress = 0.99f;
            return Above(restaurant, 0.7f);
        }),
        new("trap", 9, 1.2f, p =>
        {
            var trap = Stand(p, "SlimeTrap", -2.2f);
            trap.Get<StagePropBuilding_SlimeTrap>()!.SetFoodInTrap(null, StagePropBuilding_SlimeTrap.AttractTimeWithoutFood - 1);
            return Above(trap, 0.35f);
        }),
        new("trap-opened", 3, 1.6f, p =>
        {
            var trap = Stand(p, "SlimeTrap", -2.2f).Get<StagePropBuilding_SlimeTrap>()!;
            trap.SetFoodInTrap(null, StagePropBuilding_SlimeTrap.AttractTimeWithoutFood - 1);
            p.WaitUntil(trap.TryLetOut);
            return trap.BuildingProp.GetLocalPosition().OffsetY(0.35f);
        }),
        new("newcomer", 3, 1.6f, p =>
        {
            var slime = Call(p, Slimes.First(static kind => kind.name == "Rabbit"));
            Farm.Effect.SlimeSpawnEffect(slime, slime.SlimeData.StarGrade);
            return Above(slime, 0.5f);
        }),
        new("merge", 9, 2, p =>
        {
            var machine = Stand(p, "SlimeMerge", -2.2f);
            var kind = Slimes.First(static kind => kind is { EvolveData: null, ShouldPersist: true });
            var (left, right) = (Call(p, kind, ERarity.Common, -1.2f), Call(p, kind, ERarity.Common, -1.2f));
            Farm.Logic.TrySlimeMerge(left, right);
            var data = machine.Get<StagePropBuilding_SlimeMerge>()!.InstanceData!;
            p.WaitUntil(() => data.State == Data_BuildingSlimeMerge.ESlimeMergeState.InMergeProgress, 60);
            return Above(machine, 0.5f);
        }),
        new("build", 3, 2, p =>
        {
            var place = Farms.ToScreen(new Vector2(-2.2f, 0));
            Farms.Choose("Garden");
            p.Point(place);
            p.Wait(0.5f);
            p.Click(place);
            p.WaitUntil(static () => Farm.Data.Props.HasBuilding(EBuildingType.Garden));
            return Above(Farms.Find("Garden"), 0.6f);
        }),
        new("store", 2, 2, p =>
        {
            var scarecrow = Stand(p, "Scarecrow", -2.2f); // nobody sits on it
            Farms.Store("Scarecrow");
            return Above(scarecrow, 0.3f);
        }),
        new("land", 2, 2.4f, p =>
        {
            var edge = Farm.Data.Contents.Context.StageGroundSize / 2f;
            var post = Farm.Data.Props.GetPropsOfType<StagePropBuilding>().Last(static one => one.BuildingType == EBuildingType.Fence);
            WorldMessageBroker.Publish(new StageObjectMouseEnter(post));
            p.Wait(0.5f); // it only sells to who has read the price
            WorldMessageBroker.Publish(new StagePropMouseDown(post));
            WorldMessageBroker.Publish(new StagePropMouseUp(post));
            return new Vector2(post.GetLocalPosition().X > 0 ? edge : -edge, 0.3f);
        }),
        new("gems", 1, 1.2f, _ =>
        {
            Farm.Logic.TryDropItemToWorld(
                new Dictionary<EItemType, int> { [EItemType.Gem] = 1234 }, new Vector2(0, -0.6f), pickupable: true, useChunk: true);
            return new Vector2(0, -0.5f);
        }),
        new("price", 1, 1.2f, _ =>
        {
            Farm.Effect.ShowGemConsumeTextWithGem(Farms.Find("FarmHouse"), 40000);
            return Above(Farms.Find("FarmHouse"), 0.6f);
        }),
        new("lantern-show", 20, 8, p =>
        {
            var arch = Stand(p, "Luminarie", -2.2f);
            var show = arch.Get<StagePropBuilding_Luminarie>()!.InstanceData!;
            show.EventType = Data_BuildingLuminarie.EEventType.Ready;
            Farm.Logic.TryLuminarieStartEvent(arch.InstanceID, show);
            show.WaitForSlimeRemainTime = 8;
            return new Vector2(0, 0.5f);
        }),
    ];

    static GameStage Farm => Farms.Current;

    static IReadOnlyList<SlimeData> Slimes => Farm.Data.MasterData.ActorData.SlimeDataList;

    static SlimeData Baby => Slimes.First(static kind => kind is { EvolveData: not null, ShouldPersist: true });

    static Vector2 Above(StageObjectBase thing, float height) => thing.GetPlaceInYard().OffsetY(height);

    static Vector2 Evolve(Player player, ERarity rarity)
    {
        var slime = Call(player, Baby, rarity);
        WorldMessageBroker.Publish(new StageSlimeEvolve(slime));
        return Above(slime, 0.4f);
    }

    /// <summary>A slime comes to the middle of the lawn and stands there.</summary>
    static StageActor_Slime Call(Player player, SlimeData? kind = null, ERarity rarity = ERarity.Common, float x = 0)
    {
        var coming = Farm.Logic.TrySpawnSlime(kind ?? Baby, rarity, new Vector2(x, -0.6f), Vector2.One, isIntroduced: false);
        player.WaitUntil(() => coming.IsCompleted);
        player.Wait(3);
        return coming.Result ?? throw new PlaytestException("no slime comes");
    }

    /// <summary>The first building of a kind; a new farm gets one.</summary>
    static StagePropBuilding Stand(Player player, string kind, float x)
    {
        if (!Farm.Data.Props.GetPropsOfType<StagePropBuilding>().Any(building => $"{building.BuildingType}" == kind))
            Farms.Build(player, kind, x);
        player.Wait(1);
        return Farms.Find(kind);
    }

    /// <summary>A field whose crop has come so far.</summary>
    static StagePropBuilding_FarmField Plant(Player player, float progress)
    {
        var bed = Stand(player, "FarmField", -2.2f).Get<StagePropBuilding_FarmField>()!;
        if (bed.FarmField!.IsEmpty())
            Farms.Plant("Carrot");
        bed.FarmField.Progress = bed.FarmField.Progress.ConvertAll(_ => progress);
        player.Wait(1);
        return bed;
    }
}
