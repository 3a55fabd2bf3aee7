namespace SlimeFarm;

/// <summary>A building near a garden: how it changes the gifts, and how near it stands.</summary>
public readonly record struct AppliedGardenInfluence(GardenInfluenceRule Rule, EDistanceTier Tier);

/// <summary>What a garden gives: so much of a food, or a slime of some rarity.</summary>
public sealed record GardenRollResult(EGardenRollCategory Category, StageObjectData Data, int Count, ERarity Rarity);

/// <summary>The chances of the three kinds of gifts. Together they are 1, or 0 when there is none.</summary>
public readonly record struct GardenCategoryProbability(float Crop, float Food, float Slime);

/// <summary>Draws the gifts of a garden. A table with nothing to give is an error of the content, and throws.</summary>
public static class GardenRoller
{
    public static GardenCategoryProbability GetCategoryProbability(GardenDefinition def, IReadOnlyList<AppliedGardenInfluence>? influences)
    {
        var weights = GetCategoryWeights(def, influences);
        var total = (float)Math.Max(1, weights.Values.Sum(static weight => (long)weight));
        return new GardenCategoryProbability(
            weights[EGardenRollCategory.Crop] / total, weights[EGardenRollCategory.Food] / total,
            weights[EGardenRollCategory.Slime] / total);
    }

    /// <summary>A gift of a garden without neighbours.</summary>
    public static GardenRollResult RollOnce(GardenDefinition def, Rng? rng = null) => RollGift(RollCategory(def, rng), def, null, rng);

    public static GardenRollResult RollOnce(GardenDefinition def, IReadOnlyList<AppliedGardenInfluence>? influences, Rng? rng = null) =>
        RollGift(WeightedPick(GetCategoryWeights(def, influences), rng), def, influences, rng);

    public static EGardenRollCategory RollCategory(GardenDefinition def, Rng? rng = null) =>
        WeightedPick(GetCategoryWeights(def, null), rng);

    public static (T Data, int Count) RollLoot<T>(Dictionary<T, WeightCountPair>? lootTable, Rng? rng = null) where T : notnull
    {
        var data = Draw(lootTable?.ToDictionary(static entry => entry.Key, static entry => entry.Value.Weight), "LootTable", rng);
        return (data, Math.Max(1, lootTable![data].Count));
    }

    public static ERarity RollRarity(Dictionary<ERarity, int>? rarityTable, Rng? rng = null) => Draw(rarityTable, "RarityTable_Slime", rng);

    public static SlimeData RollSlime(Dictionary<SlimeData, int>? slimeTable, Rng? rng = null) => Draw(slimeTable, "LootTable_Slime", rng);

    /// <summary>A weight below 1 is never drawn.</summary>
    public static T WeightedPick<T>(Dictionary<T, int> items, Rng? rng = null) where T : notnull =>
        Gacha.TryDraw(items, out var drawn, rng: rng) ? drawn : throw new InvalidOperationException("WeightedPick total weight <= 0.");

    /// <summary>The amount may be 0 or less.</summary>
    public static void AddRarity(Dictionary<ERarity, int> table, ERarity r, int add) => table[r] = table.GetValueOrDefault(r) + add;

    public static ERarity DowngradeRarity(ERarity r) => r is > ERarity.Common and <= ERarity.Mythic ? r - 1 : ERarity.Common;

    public static int GetTierAdd(GardenCategoryWeightDelta d, EDistanceTier tier) => tier switch
    {
        EDistanceTier.S => d.Add_S,
        EDistanceTier.A => d.Add_A,
        EDistanceTier.B => d.Add_B,
        EDistanceTier.C => d.Add_C,
        _ => 0,
    };

    static Dictionary<EGardenRollCategory, int> GetCategoryWeights(GardenDefinition def, IReadOnlyList<AppliedGardenInfluence>? influences)
    {
        ArgumentNullException.ThrowIfNull(def);
        var weights = new Dictionary<EGardenRollCategory, int>
        {
            [EGardenRollCategory.Crop] = def.BaseWeight_Crop,
            [EGardenRollCategory.Food] = def.BaseWeight_Food,
            [EGardenRollCategory.Slime] = def.BaseWeight_Slime,
        };
        foreach (var (rule, tier) in influences ?? [])
        {
            foreach (var delta in rule.CategoryDeltas.Where(delta => weights.ContainsKey(delta.Category)))
            {
                var passive = rule.HasBasePassive ? delta.BaseAdd : 0;
                weights[delta.Category] += passive + (rule.HasDistanceBonus ? GetTierAdd(delta, tier) : 0);
            }
        }
        return weights.ToDictionary(static weight => weight.Key, static weight => Math.Max(0, weight.Value));
    }

    /// <summary>Every kind of slime can come in every rarity.</summary>
    static GardenRollResult RollGift(
        EGardenRollCategory category, GardenDefinition def, IReadOnlyList<AppliedGardenInfluence>? influences, Rng? rng)
    {
        if (category == EGardenRollCategory.Slime)
        {
            var rarity = RollRarity(GetRarityWeights(def, influences), rng);
            return new GardenRollResult(category, RollSlime(def.LootTable_Slime, rng), 1, rarity);
        }
        var (food, count) = RollLoot(category == EGardenRollCategory.Crop ? def.LootTable_Crop : def.LootTable_Food, rng);
        return new GardenRollResult(category, food, count, ERarity.Common);
    }

    static Dictionary<ERarity, int> GetRarityWeights(GardenDefinition def, IReadOnlyList<AppliedGardenInfluence>? influences)
    {
        var table = new Dictionary<ERarity, int>(def.RarityTable_Slime);
        foreach (var (rule, tier) in influences ?? [])
        {
            foreach (var delta in rule.RarityDeltasByTier.Where(delta => delta.Tier == tier))
            {
                AddRarity(table, ERarity.Common, delta.CommonAdd);
                AddRarity(table, ERarity.Uncommon, delta.UncommonAdd);
                AddRarity(table, ERarity.Rare, delta.RareAdd);
                AddRarity(table, ERarity.Epic, delta.EpicAdd);
                AddRarity(table, ERarity.Legend, delta.LegendAdd);
                AddRarity(table, ERarity.Mythic, delta.MythicAdd);
            }
        }
        return table;
    }

    static T Draw<T>(Dictionary<T, int>? table, string name, Rng? rng) where T : notnull
    {
        if (table is not { Count: > 0 })
            throw new InvalidOperationException($"{name} is null or empty.");
        if (!table.Values.Any(static weight => weight > 0))
            throw new InvalidOperationException($"{name} has no valid entries (weight > 0).");
        return WeightedPick(table, rng);
    }
}
