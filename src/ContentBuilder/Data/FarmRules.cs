namespace SlimeFarm.ContentBuilder;

/// <summary>What the records must give together, so that no farm runs into a dead end.</summary>
static class FarmRules
{
    const int FirstGiftDay = 2;
    const int CardsADay = 3;

    /// <summary>Records that code and old saves ask for by guid.</summary>
    static readonly string[] FixedGuids =
    [
        "3701db4a-4014-4db8-8490-1ab310bff4cf", "3d52ed46-d729-43eb-abac-83635219a835", "4f6cd0a7-cc6f-436c-b36a-db3a5a881ca2",
        "f79e9932-31bf-4088-bfdb-cc5a66549031", "a36e89ff-2071-4ff2-b71c-a02b059a1228", "1c7dca4c-a509-478f-9c9f-043818b5de19",
        "996f2498-70f8-4831-983c-1c30aa5d92b5", "ed62aa6f-851d-4452-a19b-6b0ba8990c8a", "ac3d7cac-9be9-4c5a-a764-c502a81162a9",
        "8e0637ed-df8c-4cf2-82bd-31d8574d628a", "7bb157c9-29a1-4d9f-954f-586b554ced2b",
    ];

    /// <summary>Records that code asks for by title.</summary>
    static readonly (Type Kind, string[] Titles)[] FixedTitles =
    [
        (typeof(PlayerData), ["Default"]), (typeof(SettingsData), ["Default"]), (typeof(StageEnv), ["Default"]),
        (typeof(StageDefinitionData), ["Default"]), (typeof(BuildingEnv), ["Default"]), (typeof(PlantData), ["Default"]),
        (typeof(GachaRatioData), ["Default"]), (typeof(GardenDefinition), ["Default"]),
        (typeof(BuildingData), ["_PreviewForInstall", "Campfire", "Fence"]), (typeof(DecorationData), ["_Preview"]),
        (typeof(SlimeData), ["_Preview"]), (typeof(EtcData), ["Gem", "Dust"]),
        (typeof(NpcData), ["Happy", "Buddy", "RobotCleaner", "Butterfly1", "Butterfly2", "Butterfly3"]),
        (typeof(BuffData), ["MovingSpeedX2"]),
        (typeof(AIPlan), ["EatWhenHungry", "Happy_CollectGreenhouseCrops", "Happy_CollectMarketGoods", "Happy_ServeFoodInRestaurant",
            "Happy_ServingFoodCrops", "Happy_CollectFieldCrops", "Happy_CollectGem", "Happy_Sleep",
            "RobotCleaner_CleanFarm", "RobotCleaner_TakeGem", "RobotCleaner_ReturnHome"]),
    ];

    public static IEnumerable<string> Check(IReadOnlyList<Record> records)
    {
        var data = new MasterData(new GameDatabase(records));
        return [.. Fixed(records), .. Buildings(data), .. Buffs(data), .. Plans(records), .. Lessons(records), .. Items(data),
            .. Crops(data), .. CropLocks(data), .. Slimes(data), .. Gifts(data), .. GiftWeights(data), .. Costs(data)];
    }

    static IEnumerable<string> Fixed(IReadOnlyList<Record> records)
    {
        foreach (var guid in FixedGuids.Where(guid => records.All(record => record.guid != guid)))
            yield return $"the record with the guid {guid} is missing";
        foreach (var (kind, titles) in FixedTitles)
        {
            foreach (var title in titles.Where(title => !records.Any(record => record.GetType() == kind && record.title == title)))
                yield return $"there is no {kind.Name} '{title}'";
        }
    }

    static IEnumerable<string> Buildings(MasterData data) =>
        from kind in Enum.GetValues<EBuildingType>()
        where kind != EBuildingType.None && !data.PropData.TryGetBuildingData(kind, 1, out _)
        select $"there is no {kind} of level 1";

    static IEnumerable<string> Buffs(MasterData data)
    {
        var farm = new GameStageDataContent();
        return from kind in BuildingKinds.All
               let giver = kind.Controller?.Invoke(farm) as IGivesBuff
               where giver != null && !data.BuffDataList.Any(buff => buff.title == giver.BuffTitle)
               select $"there is no BuffData '{giver.BuffTitle}', so {kind.Type} does nothing";
    }

    static IEnumerable<string> Plans(IReadOnlyList<Record> records) =>
        from plan in records.OfType<AIPlan>().Except(records.OfType<AIPlanner>().SelectMany(planner => planner.plans))
        select $"no AIPlanner has the plan '{plan.title}'";

    static IEnumerable<string> Lessons(IReadOnlyList<Record> records)
    {
        var steps = records.OfType<TutorialStep>().ToArray();
        foreach (var step in steps.Except(records.OfType<TutorialRunner>().SelectMany(chapter => chapter.Steps)))
            yield return $"no chapter has {step}";
        foreach (var same in steps.Where(step => step.ProgressKey.Length > 0).GroupBy(step => (step.ProgressKey, step.Version)))
        {
            if (same.Count() > 1)
                yield return $"{string.Join(" and ", same)} have the same ProgressKey: who has done one is never shown the other";
        }
    }

    static IEnumerable<string> Items(MasterData data)
    {
        var props = data.Database.GetDataList<StagePropData>().Where(prop => prop.ItemType != EItemType.None);
        foreach (var item in props.GroupBy(prop => prop.ItemType).Where(group => group.Count() > 1))
            yield return $"{string.Join(" and ", item)} both stand for the item {item.Key}";
        var favourites = data.ActorData.SlimeDataList.SelectMany(slime => slime.EvolveFavorieFoodExp.Keys).ToHashSet();
        foreach (var food in data.FoodData.DataList.Where(food => !favourites.Contains(food)))
            yield return $"{food} is nobody's favourite, so it attracts nobody";
    }

    static IEnumerable<string> Crops(MasterData data)
    {
        var baskets = data.Database.GetDataList<MarketData>().SelectMany(merchant => merchant.Goods).SelectMany(lot => lot.GoodsData.Keys);
        var wanted = baskets.SelectMany(basket => basket.Items.Keys).ToHashSet();
        foreach (var crop in data.CropData.DataList)
        {
            if (data.FoodData.GetFood(crop.GrowResult) is not { } harvest)
                yield return $"the harvest of {crop} is no food";
            else if (!wanted.Contains(harvest))
                yield return $"no merchant in MarketData buys {harvest}";
        }
    }

    /// <summary>A crop's own record lists it from its farm house on, its lock lets it be planted: both must mean the same house.</summary>
    static IEnumerable<string> CropLocks(MasterData data) =>
        from crop in data.CropData.DataList
        let unlock = data.GetAllContentLockConfigs().FirstOrDefault(config => config.ContentId == crop.ContentId)?.UnlockCondition
        let house = crop.RequiredBuildingLevel.GetValueOrDefault(EBuildingType.FarmHouse)
        where house != ((unlock as BuildingLevelUnlockCondition)?.RequiredLevel ?? 1)
        select $"{crop} needs farm house {house}: ContentLockConfig must say the same of '{crop.ContentId}'";

    static IEnumerable<string> Slimes(MasterData data)
    {
        var drawn = data.DefaultGachaRatioData.SlimeTrapGachaRatio.Keys;
        if (!drawn.Any(slime => slime.GetPricePurhcaseByGem() == 0))
            yield return "no slime is free, so adoption stays empty";
        foreach (var star in Enumerable.Range(1, 5).Where(star => drawn.Count(slime => slime.StarGrade == star) < 2))
            yield return $"there must be several families with {star} stars, or merging runs dry";
        var kinds = data.ActorData.SlimeDataList.Where(slime => slime.ShouldPersist).ToArray();
        foreach (var baby in kinds.Where(slime => !kinds.Any(other => other.EvolveData == slime)))
        {
            if (baby.EvolveData == null)
                yield return $"{baby} neither evolves nor is anybody's EvolveData";
            else if (!drawn.Contains(baby))
                yield return $"{baby} has no weight in GachaRatioData, so it is never drawn";
            else if (!data.CropData.DataList.Any(crop => crop.SlimeAppearanceWeight.ContainsKey(baby)))
                yield return $"no crop in CropData attracts {baby}";
        }
    }

    static IEnumerable<string> Gifts(MasterData data)
    {
        var packs = data.DailyGiftPack.Where(pack => pack.IsEnabled).ToArray();
        var changes = packs.Where(pack => pack.MaxGameDay < int.MaxValue).Select(pack => pack.MaxGameDay + 1);
        return from day in changes.Append(FirstGiftDay)
               where packs.Count(pack => pack.MinGameDay <= day && day <= pack.MaxGameDay) < CardsADay
               select $"day {day} has fewer than three gift packs";
    }

    /// <summary>The roll gives one chance of the last entry to the first, so a last weight of 1 never comes.</summary>
    static IEnumerable<string> GiftWeights(MasterData data)
    {
        (Record Owner, IEnumerable<int> Weights)[] lists =
        [
            .. data.DailyGiftPack.Select(pack => ((Record)pack,
                pack.DailyGiftGroups.Where(gift => gift.IsEnabled).Select(gift => gift.Weight))),
            .. data.DailyGiftGroup.Select(gift => ((Record)gift, gift.SlimeRewards.Values.Where(weight => weight > 0))),
            .. data.DailyGiftGroup.Select(gift => ((Record)gift, gift.FoodRewards.Values.Where(weight => weight > 0))),
        ];
        return from list in lists
               where list.Weights.Count() > 1 && list.Weights.Last() < 2
               select $"the last gift of {list.Owner} is never drawn: its weight must be 2 or more";
    }

    static IEnumerable<string> Costs(MasterData data)
    {
        const int largestHouse = 5;
        var (env, farm) = (data.DefaultBuildingEnv, data.StageDefinitionData.Default);
        var widest = farm.GroundSizeMax + GameStageLogic.GetLandWithHouse(largestHouse);
        return
        [
            .. Gaps("FenceCosts", env.FenceCosts, farm.GroundSize, widest - 1),
            .. Gaps("BungalowSeatCosts", env.BungalowSeatCosts, farm.BungalowSeatCount + 1, farm.BungalowSeatCountMax),
            .. Gaps("SlimeLimitByFarmLevel", env.SlimeLimitByFarmLevel, 1, largestHouse),
            .. Gaps("FarmFieldCosts", env.FarmFieldCosts, 0, env.FarmFieldCosts.Count - 1),
        ];
    }

    static IEnumerable<string> Gaps(string table, Dictionary<int, int> costs, int first, int last) =>
        from key in Enumerable.Range(first, Math.Max(0, last - first + 1))
        where !costs.ContainsKey(key)
        select $"{table} has no entry for {key}";
}
