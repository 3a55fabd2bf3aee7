using static SlimeFarm.Playtest.Estate;
using static SlimeFarm.Playtest.Ledger;

namespace SlimeFarm.Playtest;

/// <summary>Judges a play of four hours: is the game worth playing to its last house?</summary>
public sealed class LongRun(Ledger ledger, Diary diary)
{
    public const int Minutes = 240;

    const int LastHouse = 5, EarliestEnd = 140, LatestEnd = 200;

    /// <summary>In minutes.</summary>
    const int LongestLull = 12, LongestCrowd = 5, BuildingPatience = 30, ResearchPatience = 120;

    /// <summary>What earns nothing and only saves clicks may cost the income of so many minutes.</summary>
    const int PageMinutes = 3, ComfortMinutes = 5;

    /// <summary>Of the income: the least that produce brings, and the most that dog and robot cost with the second house.</summary>
    const double ProduceShare = 0.2, WageShare = 0.1;

    /// <summary>A dish brings so many times what its ingredients would.</summary>
    const double CookingGain = 1.5;

    /// <summary>Buildings that have gems of their own to show.</summary>
    static readonly Dictionary<EBuildingType, ESource> Earners = new()
    {
        [EBuildingType.CropsStand] = ESource.Stand,
        [EBuildingType.GreenHouse] = ESource.GreenHouse,
        [EBuildingType.SlimeBungalow] = ESource.Bungalow,
    };

    public IEnumerable<Verdict> Judge() =>
    [
        JudgeTrades(), JudgeLastHouse(), JudgeLastCrops(), JudgeLulls(), JudgeEarners(), JudgeUses(), JudgePages(), JudgeEarningResearch(),
        JudgeComforts(), JudgeWages(), JudgeHelpers(), JudgeDishes(), JudgeWishes(),
        new($"fields, stand and restaurant bring {ProduceShare:P0} of the income", ledger.Produce >= ProduceShare * ledger.Income,
            $"{ledger.Produce / ledger.Income:P0} (stand {ledger.Total(ESource.Stand):F0}, "
            + $"restaurant {ledger.Total(ESource.Restaurant):F0}, seeds and water {ledger.Total(ESource.Fields):F0})"),
        AtMost($"minutes with more than {Diary.Surplus} slimes too many", LongestCrowd, [("in a row", diary.LongestCrowd / 60)]),
    ];

    /// <summary>The other marks say little about a farmer who leaves something out.</summary>
    Verdict JudgeTrades()
    {
        (string Name, long Count)[] trades =
        [
            ("cooked", Count(EStatisticsType.ItemsCookingComplete)), ("sold", Count(EStatisticsType.ItemsSoldFood)),
            ("researched", Researches.Sum(static research => research.Level)), ("hired", diary.Service.Count),
            ("adopted", Farm.Logic.SlimeAdoption.AdoptionBasicState.AdoptionCount), ("evolved", Count(EStatisticsType.SlimesEvolved)),
            ("merged", Count(EStatisticsType.SlimesFusion)),
        ];
        return new("he does everything", trades.All(static trade => trade.Count > 0),
            string.Join(", ", trades.Select(static trade => $"{trade.Name} {trade.Count}")));
    }

    Verdict JudgeLastHouse() => new(
        $"house {LastHouse} between minutes {EarliestEnd} and {LatestEnd}", GetHouseTime(LastHouse) / 60 is >= EarliestEnd and <= LatestEnd,
        "houses in minutes " + string.Join(", ", Enumerable.Range(2, LastHouse - 1).Select(level => $"{GetHouseTime(level) / 60:F0}")));

    Verdict JudgeLastCrops()
    {
        var crops = diary.News.Keys.OfType<CropData>()
            .Where(static crop => crop.RequiredBuildingLevel[EBuildingType.FarmHouse] == LastHouse)
            .Select(static crop => crop.name)
            .ToArray();
        return new($"house {LastHouse} brings more than one crop", crops.Length > 1, string.Join(", ", crops));
    }

    Verdict JudgeLulls()
    {
        var news = diary.News.Where(seen => seen.Value <= GetHouseTime(LastHouse)).OrderBy(static seen => seen.Value).ToArray();
        return AtMost("minutes without anything new", LongestLull, news.Zip(news.Skip(1), static (last, next) =>
            ($"before {next.Key.name} in minute {next.Value / 60:F0}", (next.Value - last.Value) / 60)));
    }

    Verdict JudgeEarners() => AtMost("minutes until a building that earns has paid for itself", BuildingPatience,
        from kind in Shopper.Catalogue
        where Earners.ContainsKey(kind.eBuildingType)
        select (kind.name, diary.News.TryGetValue(kind, out var built)
            ? GetPayback(Earners[kind.eBuildingType], part: 1, built, kind.GetPricePurhcaseByGem())
            : double.PositiveInfinity));

    /// <summary>Every kind must have been bought, too.</summary>
    Verdict JudgeUses() => AtMost("minutes until any other building shows its use", BuildingPatience,
        from kind in GetBuildings(isPage: false)
        where !Earners.ContainsKey(kind.eBuildingType)
        let waits = diary.Works.Where(work => work.Key.BuildingData == kind).Select(static work => work.Value.Used - work.Value.Built)
        select (kind.name, waits.DefaultIfEmpty(double.PositiveInfinity).Max() / 60));

    Verdict JudgePages() => AtMost("minutes of income for a building that only opens a page", PageMinutes,
        from kind in GetBuildings(isPage: true)
        select (kind.name, InMinutes(kind.GetPricePurhcaseByGem(), diary.News.GetValueOrDefault(kind, ledger.Now))));

    /// <summary>
    /// A step is credited with its part of what its branch really brought from the second in which it was paid. One that he has not
    /// reached counts as paid at the end.
    /// </summary>
    Verdict JudgeEarningResearch() => AtMost("minutes until a step of research has paid for itself", ResearchPatience,
        from step in GetSteps()
        let gain = GetGain(step.Type, step.Before, step.After)
        where gain != null
        select (step.Name, GetPayback(gain.Value.Source, gain.Value.Part, step.Time, step.Price)));

    Verdict JudgeComforts() => AtMost("minutes of income for a step of research that only saves clicks", ComfortMinutes,
        from step in GetSteps()
        where GetGain(step.Type, step.Before, step.After) == null
        select (step.Name, InMinutes(step.Price, step.Time)));

    Verdict JudgeWages()
    {
        var day = Farm.Data.Player.Context.InGameTime.DayTimeSeconds;
        var wages = Content.GemShopItemDataList.Sum(static offer => offer.SummonNpcRewards.Values.Sum(days => offer.GemPrice / days));
        return AtMost("percent of the income for dog and robot", 100 * WageShare,
            [("with house 2", 100 * InMinutes(wages, GetHouseTime(2)) * 60 / day)]);
    }

    /// <summary>Days that he got as a gift count as paid.</summary>
    Verdict JudgeHelpers() => AtMost("percent of what a helper fetches for its wage", 100,
        from offer in Content.GemShopItemDataList
        from hired in offer.SummonNpcRewards
        let days = diary.Service.GetValueOrDefault(hired.Key) / Farm.Data.Player.Context.InGameTime.DayTimeSeconds
        let fetched = ledger.Total(hired.Key.title == GameStageLogic.HappyName ? ESource.Dog : ESource.Robot)
        select (hired.Key.name, 100 * days * offer.GemPrice / hired.Value / fetched));

    /// <summary>He buys neither scenery nor decorations, but his gems must not be enough for all of them.</summary>
    static Verdict JudgeWishes()
    {
        var prices = Content.Database.GetDataList<StageBackgroundSetData>().Sum(static set => set.GemPrice)
            + Content.Database.GetDataList<DecorationData>().Sum(static one => one.GetPricePurhcaseByGem());
        return new("there is something left to save for", prices > Gems, $"{Gems} gems, scenery and decorations for {prices}");
    }

    static Verdict JudgeDishes()
    {
        var (name, gain) = Dishes
            .Select(static dish => (dish.name, Gain: dish.CookingCount * dish.GetPricePurhcaseByGem()
                / (double)dish.CookingIngredients.Sum(static need => need.Value * WorthOf(need.Key))))
            .MinBy(static dish => dish.Gain);
        return new($"a dish is worth {CookingGain} times its ingredients", gain >= CookingGain, $"{gain:F1} {name}");
    }

    /// <summary>Which part of which branch's gems a step brings; none for a comfort.</summary>
    static (ESource Source, double Part)? GetGain(ESlimeLabEffectType type, double before, double after) => type switch
    {
        ESlimeLabEffectType.Economy_GemGeneration => (ESource.PlainProduction, after - before),
        ESlimeLabEffectType.Economy_SlimeSellPrice => (ESource.SlimeSales, (after - before) / (1 + after)),
        ESlimeLabEffectType.Restaurant_MultiCooking => (after > 2 ? ESource.ThirdStove : ESource.SecondStove, 1),
        ESlimeLabEffectType.UnlockFunction_CropsStandCallOtherTrader => (ESource.Bell, 1),
        ESlimeLabEffectType.Restaurant_CookingSpeedUp => (ESource.FullKitchen, (after - before) / (1 + after)),
        ESlimeLabEffectType.Restaurant_LuckyDubbleProduce =>
            (ESource.Restaurant, (after - before) / (Dishes.Average(static dish => dish.CookingCount) + after)),
        ESlimeLabEffectType.GreenHouse_CropGrowthSpeedUp or ESlimeLabEffectType.GreenHouse_LuckyDubbleProduce =>
            (ESource.GreenHouse, after - before),
        _ => null,
    };

    IEnumerable<(string Name, ESlimeLabEffectType Type, float Before, float After, int Price, double Time)> GetSteps() =>
        from research in Content.SlimeLaboratoryDataDataList
        from step in research.ValuePerLevel
        where step.Key > 0
        select ($"{research.name} {step.Key}", research.EffectType, research.ValuePerLevel[step.Key - 1].EffectValue,
            step.Value.EffectValue, step.Value.GemPrice, diary.Steps.GetValueOrDefault((research.EffectType, step.Key), ledger.Now));

    static IEnumerable<BuildingData> GetBuildings(bool isPage) => Shopper.Catalogue.Where(kind =>
        isPage == kind.eBuildingType is EBuildingType.Library or EBuildingType.Decorations);

    /// <summary>In minutes. Crops count only as far as he got rid of them.</summary>
    double GetPayback(ESource source, double part, double time, int price) =>
        ledger.GetPayback(source, time, price / part / (source == ESource.GreenHouse ? ledger.SoldShare : 1));

    /// <summary>A price in minutes of what he earned in the half hour after a time.</summary>
    double InMinutes(int price, double time) => price / ledger.Rate(ESource.Any, time, 30 * 60);

    double GetHouseTime(int level) => diary.News
        .Where(seen => seen.Key is BuildingData { eBuildingType: EBuildingType.FarmHouse } house && house.BuildingLevel == level)
        .Select(static seen => seen.Value)
        .FirstOrDefault(double.PositiveInfinity);

    /// <summary>Tells all that are too high, or else the highest.</summary>
    static Verdict AtMost(string what, double most, IEnumerable<(string Name, double Value)> cases)
    {
        var ranked = cases.OrderByDescending(static one => one.Value).ToArray();
        var tooHigh = ranked.Count(one => !(one.Value <= most));
        return new($"at most {most} {what}", tooHigh == 0,
            string.Join(", ", ranked.Take(Math.Max(1, tooHigh)).Select(static one => $"{one.Value:F1} {one.Name}")));
    }

    /// <summary>A mark, whether it was met, and what was measured.</summary>
    public sealed record Verdict(string Mark, bool Holds, string Found);
}
