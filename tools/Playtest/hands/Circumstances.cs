namespace SlimeFarm.Playtest;

/// <summary>Lets come about in a moment what a farm takes hours for.</summary>
public static class Circumstances
{
    const int Stocks = 20, KindsInStock = 8, Plants = 6, Orders = 3, Packs = 4;

    /// <summary>Beside the door of a building.</summary>
    static readonly Vector2 Beside = new(0.4f, -0.3f);

    static GameStage Farm => Farms.Current;

    static GameStageDataContent Contents => Farm.Data.Contents.Context;

    /// <summary>It has eaten everything that it longed for, and evolves.</summary>
    public static void FeedAll(StageActor_Slime slime)
    {
        slime.Context.EvolveExp = slime.SlimeData.EvolveExpMax;
        if (!slime.IsEvolveAvailable())
            slime.Context.RequiredFoodForEvolve.AddRange(slime.Context.NeedFoodForEvolve);
    }

    /// <summary>It has had enough of this farm.</summary>
    public static void UpsetDeeply(StageActor_Slime slime)
    {
        if (slime.ChangeStateToLeave())
            slime.Context.LeaveScore = slime.Context.MaxLeaveScore + 1;
    }

    /// <summary>A slime with time walks up to a building and does what can be done there.</summary>
    public static void Send(StageActor_Slime slime, EBuildingType to, EBehaviorType behavior)
    {
        if (BringTo(slime, to))
            slime.BehaviorAI.RunCommand(behavior, 0, clearQueuedCommands: true);
    }

    public static bool BringTo(StageActor_Slime slime, EBuildingType to)
    {
        if (slime.BehaviorAI.IsBehaviorLocked || slime.IsReserved || slime.Perch != null || !slime.CommandRunner.Enabled
            || Farm.Data.Props.DrawInstalled(to) is not { } building)
            return false;
        slime.SetWorldPosition(slime.NavAgent.NavMap.Clamp(building.GetWorldPosition() + Beside));
        return true;
    }

    /// <summary>Fills the store of a building with what it keeps.</summary>
    public static void Stock(EBuildingType type)
    {
        if (!Farm.Data.Props.TryGetFirst(type, out var store))
            return;
        var isWindmills = type == EBuildingType.GreenHouse; // what grows under glass is kept there later on
        var foods = Farm.Data.MasterData.FoodData.DataList.Where(food =>
            food.StoreBuildingType == (isWindmills ? EBuildingType.Windmill : type));
        foreach (var food in foods.Take(KindsInStock))
            store.Inventory.AddItem(food.ItemType, isWindmills ? 1 : Stocks);
    }

    /// <summary>The same dish several times.</summary>
    public static void OrderDishes()
    {
        for (var i = 0; i < Orders; i++)
            Farm.Logic.TryRestaurantStartCooking(Farm.Data.MasterData.FoodData.GetFood(EItemType.Food_Baguette)!, 1);
    }

    /// <summary>Friends have sent some decorations.</summary>
    public static void SharePacks()
    {
        var packs = Services.Get<PackLibrary>();
        for (var i = packs.List(packs.IsSubscribed).Count(); i < Packs; i++)
        {
            Farm.Logic.TryPublishPack(EPackKind.DecorationItem, new SteamUGCContent
            {
                Title = $"Box {i}", Description = "There is nothing in it.", DecorationFrame = 1,
                PreviewTexture2D = new Texture(32, 32), DecorationItemTexture2D = [new Texture(32, 32)],
            }).Forget("Sharing a pack");
        }
    }

    public static void ClearFields()
    {
        foreach (var field in Contents.FarmFieldController.DataInstanceDic.Values)
            field.Clear();
    }

    public static void DryFields() => SowFields(0);

    public static void RipenFields() => SowFields(1);

    static void SowFields(float progress)
    {
        foreach (var field in Contents.FarmFieldController.DataInstanceDic.Values)
        {
            if (field.IsEmpty())
                field.SetCrop(Farm.Data.MasterData.CropData.DataList[0], Plants);
            (field.IsWatered, field.Progress) = (false, field.Progress.ConvertAll(_ => progress));
        }
    }

    public static void LoadLamps()
    {
        foreach (var show in Contents.LuminarieController.DataInstanceDic.Values)
        {
            if (show.EventType == Data_BuildingLuminarie.EEventType.Waiting)
                show.EventType = Data_BuildingLuminarie.EEventType.Ready;
        }
    }

    public static void FillGarden()
    {
        foreach (var garden in Contents.GardenController.DataInstanceDic.Values)
            garden.ElapsedTime = 0;
    }

    /// <summary>Those that were looking for a home are back.</summary>
    public static void OfferSlimes()
    {
        foreach (var candidate in Farm.Logic.SlimeAdoption.AdoptionBasicState.CandidateSlimes)
            candidate.IsAdopted = false;
    }

    public static void CatchSlime()
    {
        foreach (var building in Farm.Data.Props.GetPropsOfType<StagePropBuilding>())
            building.Get<StagePropBuilding_SlimeTrap>()?.SetFoodInTrap(null, StagePropBuilding_SlimeTrap.AttractTimeWithoutFood - 1);
    }

    /// <summary>Who has something in his pockets stays.</summary>
    public static void DismissHelpers()
    {
        foreach (var helper in Farm.Data.Actors.GetActorsOfType<StageActor_Helper>().ToArray())
        {
            if (helper.Inventory.GetTotalCount() == 0)
                helper.Despawn();
        }
    }

    /// <summary>The next second brings this part of the day.</summary>
    public static void SkipTo(EDayPhase phase)
    {
        var clock = Farm.Data.Player.Context.InGameTime;
        clock.DayProgress01 = (phase == EDayPhase.Night ? clock.GetNightStart01() : 1) - 0.1f / clock.DayTimeSeconds;
        clock.OnAfterLoad(0); // or a morning by day would be no change
        if (phase == EDayPhase.Normal)
            clock.DayIndex++; // with gifts that nobody has taken yet
    }
}
