namespace SlimeFarm;

/// <summary>Wild slimes that come by themselves: to a harvest, or to the smell of food.</summary>
public sealed partial class GameStageLogic
{
    /// <summary>Chance that a slime stays although the farm is full; a beginner's farm takes none then.</summary>
    const float ChanceOnFullFarm = 0.2f;

    /// <summary>Invisible, but not taken for a missing scale: the slime grows into view.</summary>
    const float Unseen = 0.00001f;

    /// <summary>What the next harvest that attracts nobody does instead, once.</summary>
    public event Action<StagePropBuilding_FarmField?>? OnInstantCustomSlimeSpawnEvent;

    /// <summary>The harvest brings a slime when the field's meter is full, or when there is none on the whole farm.</summary>
    async Task TrySpawnSlimeForFarmFieldHarvesting(StagePropBuilding_FarmField? fieldObj, Data_FarmField field)
    {
        if (!Player.Tutorial.IsCompleteAll())
            return;
        if (!field.IsAvailableSlimeAppearance() && Data.Actors.Slimes.Length > 0)
        {
            var instead = OnInstantCustomSlimeSpawnEvent;
            OnInstantCustomSlimeSpawnEvent = null;
            instead?.Invoke(fieldObj);
            return;
        }
        if (fieldObj == null || !field.TryGetCropData(out var crop) || crop.GrowResultCount < 1 || crop.GrowResult == EItemType.None)
            return;
        if (IsFullBeginnersFarm() || (!IsTakingNewActiveSlimeAvailable() && !Rng.Shared.Chance(ChanceOnFullFarm)))
            return;
        await Clocks.Scaled.Delay(Rng.Shared.Range(0.5f, 2), StageToken);
        field.ResetSlimeAppearance();
        if (crop.GetRandomSlimeData() is { } kind)
            await SpawnSlimeForFarmFieldHarvesting(fieldObj, kind);
    }

    /// <summary>A slime comes to a field. Forms that the player does not know yet want to be evolved, not found.</summary>
    public Task SpawnSlimeForFarmFieldHarvesting(StagePropBuilding_FarmField fieldObj, SlimeData kind)
    {
        var grown = MayComeEvolved(kind) && Player.SlimeBook.HasWithoutRarity(kind.EvolveData!.guid) ? kind.EvolveData : kind;
        var rarity = Data.MasterData.DefaultGachaRatioData.RunGacha_SlimeRarity();
        return SpawnWildSlime(fieldObj.BuildingProp, grown, rarity == ERarity.Common ? RollFirstOfARarity() : rarity);
    }

    public void SpawnSlimeForGreenHouse(StagePropBuilding building, FoodData food) =>
        SpawnSlimeForFood(building, food).Forget("Attracting a slime with a crop of the greenhouse");

    public void SpawnSlimeForRestaurant(FoodData food)
    {
        if (Data.Props.TryGetFirst(EBuildingType.Restaurant, out var restaurant))
            SpawnSlimeForFood(restaurant, food).Forget("Attracting a slime with a dish");
    }

    public void SpawnSlimeForCropsStandBuyItem(StagePropBuilding building, FoodData food) =>
        SpawnSlimeForFood(building, food).Forget("Attracting a slime with goods of the stand");

    bool RollAttraction(FoodData food) => Rng.Shared.Chance(food.AttractProbability.GetValueOrDefault(CurrentStage.GetLevel()));

    /// <summary>Food that leaves a building may attract somebody who loves it.</summary>
    async Task SpawnSlimeForFood(StagePropBuilding building, FoodData food)
    {
        if (!Player.Tutorial.IsCompleteAll() || !building.IsValid
            || !building.IsInstalled || IsFullBeginnersFarm() || !RollAttraction(food))
            return;
        var lovers = Data.MasterData.ActorData.SlimeDataList.Where(slime => slime.EvolveFavorieFoodExp.ContainsKey(food));
        if (lovers.RandomElement() is { } kind)
            await SpawnWildSlime(
                building, MayComeEvolved(kind) ? kind.EvolveData! : kind, Data.MasterData.DefaultGachaRatioData.RunGacha_SlimeRarity());
    }

    /// <summary>Nobody leaves such a farm again because it is crowded.</summary>
    bool IsFullBeginnersFarm() => CurrentStage.GetLevel() <= 1 && !IsTakingNewActiveSlimeAvailable();

    bool MayComeEvolved(SlimeData kind)
    {
        var byLevel = Data.MasterData.DefaultGachaRatioData.FarmFieldGettingEvolvedSlimeByFarmLevel;
        return kind.EvolveData != null && byLevel.TryGetValue(CurrentStage.GetLevel(), out var chances)
            && chances.Find(chance => chance.SlimeStarGrade == kind.StarGrade).Probability > Rng.Shared.Value;
    }

    /// <summary>Whoever has caught many common slimes gets his first rare one in the end, then his first epic one, and so on.</summary>
    ERarity RollFirstOfARarity()
    {
        var (stats, luck) = (Player.Statistics, Player.Gacha);
        (ERarity Rarity, EStatisticsType Caught, int From, FirstSlimeProbability Luck)[] steps =
        [
            (ERarity.Rare, EStatisticsType.SlimesRarityRareCaptured, 0, luck.FirstRareSlime),
            (ERarity.Epic, EStatisticsType.SlimesRarityEpicCaptured, 6, luck.FirstEpicSlime),
            (ERarity.Legend, EStatisticsType.SlimesRarityLegendCaptured, 16, luck.FirstLegendSlime),
            (ERarity.Mythic, EStatisticsType.SlimesRarityMythicCaptured, 31, luck.FirstMythicSlime),
        ];
        var next = Array.Find(steps, step => stats.Get(step.Caught) == 0 && stats.Get(EStatisticsType.SlimesCaptured) >= step.From);
        return next.Luck?.Roll() == true ? next.Rarity : ERarity.Common;
    }

    async Task SpawnWildSlime(StagePropBuilding building, SlimeData kind, ERarity rarity)
    {
        var place = building.GetLocalPosition().OffsetX(GameRandom.Direction1D(building.Viewer.BodyWidth / 2));
        var slime = await TrySpawnSlime(kind, rarity, place, new Vector2(Unseen), npcPortraiteType: UINpcPortraitImage.EType.Normal);
        if (slime != null)
            Effect.SlimeSpawnEffect(slime, kind.StarGrade);
        CountCaptured(kind, rarity);
    }

    void CountCaptured(SlimeData kind, ERarity rarity)
    {
        Player.Statistics.AddSlimesCaptured(1);
        Player.Statistics.AddSlimesCapturedStarGrade(kind.StarGrade, rarity, 1);
        Player.EventLog.AddLog(new PlayerEvent(EPlayerEventType.SlimeGet));
    }
}
