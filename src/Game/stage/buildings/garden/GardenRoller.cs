namespace SlimeFarm;

/// <summary>A building near a garden: how it changes the gifts, and how near it stands.</summary>
public readonly record struct AppliedGardenInfluence(GardenInfluenceRule Rule, EDistanceTier Tier);

/// <summary>What a garden gives: so much of a food, or a slime of some rarity.</summary>
public sealed record GardenRollResult(EGardenRollCategory Category, StageObjectData Data, int Count, ERarity Rarity);

/// <summary>The chances of the three kinds of gifts. Together they are 1, or 0 when there is none.</summary>
public readonly record struct GardenCategoryProbability(float Crop, float Food, float Slime);

/// <summary>Draws the gifts of a garden.</summary>
public static class GardenRoller
{
    public static GardenCategoryProbability GetCategoryProbability(GardenDefinition def, IReadOnlyList<AppliedGardenInfluence> influences)
    {
        var weights = GetCategoryWeights(def, influences);
        var total = (float)Math.Max(1, weights.Values.Sum());
        return new GardenCategoryProbability(
            weights[EGardenRollCategory.Crop] / total, weights[EGardenRollCategory.Food] / total,
            weights[EGardenRollCategory.Slime] / total);
    }

    /// <summary>None when the content has nothing to give.</summary>
    public static GardenRollResult? RollOnce(GardenDefinition def, IReadOnlyList<AppliedGardenInfluence> influences)
    {
        if (!Gacha.TryDraw(GetCategoryWeights(def, influences), out var category))
            return null;
        return category switch
        {
            EGardenRollCategory.Crop => RollLoot(category, def.LootTable_Crop),
            EGardenRollCategory.Food => RollLoot(category, def.LootTable_Food),
            _ => RollSlime(def, influences),
        };
    }

    static Dictionary<EGardenRollCategory, int> GetCategoryWeights(GardenDefinition def, IReadOnlyList<AppliedGardenInfluence> influences)
    {
        var weights = new Dictionary<EGardenRollCategory, int>
        {
            [EGardenRollCategory.Crop] = def.BaseWeight_Crop,
            [EGardenRollCategory.Food] = def.BaseWeight_Food,
            [EGardenRollCategory.Slime] = def.BaseWeight_Slime,
        };
        foreach (var (rule, tier) in influences)
        {
            foreach (var delta in rule.CategoryDeltas)
            {
                var passive = rule.HasBasePassive ? delta.BaseAdd : 0;
                weights[delta.Category] += passive + (rule.HasDistanceBonus ? GetTierAdd(delta, tier) : 0);
            }
        }
        return weights.ToDictionary(static weight => weight.Key, static weight => Math.Max(0, weight.Value));
    }

    static int GetTierAdd(GardenCategoryWeightDelta delta, EDistanceTier tier) => tier switch
    {
        EDistanceTier.S => delta.Add_S,
        EDistanceTier.A => delta.Add_A,
        EDistanceTier.B => delta.Add_B,
        _ => delta.Add_C,
    };

    static GardenRollResult? RollLoot(EGardenRollCategory category, Dictionary<FoodData, WeightCountPair> loot) =>
        Gacha.TryDraw(loot.ToDictionary(static entry => entry.Key, static entry => entry.Value.Weight), out var food)
            ? new GardenRollResult(category, food, Math.Max(1, loot[food].Count), ERarity.Common)
            : null;

    /// <summary>Every kind can come in every rarity.</summary>
    static GardenRollResult? RollSlime(GardenDefinition def, IReadOnlyList<AppliedGardenInfluence> influences)
    {
        var additions = new Dictionary<ERarity, int>();
        foreach (var (rule, tier) in influences)
        {
            foreach (var delta in rule.RarityDeltasByTier.Where(delta => delta.Tier == tier))
                AddRarities(additions, delta);
        }
        var table = Enum.GetValues<ERarity>().ToDictionary(static rarity => rarity, def.RarityTable_Slime.GetValueOrDefault);
        return Gacha.TryDraw(table, out var drawn, additions) && Gacha.TryDraw(def.LootTable_Slime, out var slime)
            ? new GardenRollResult(EGardenRollCategory.Slime, slime, 1, drawn)
            : null;
    }

    static void AddRarities(Dictionary<ERarity, int> additions, GardenRarityWeightDelta delta)
    {
        additions.Increment(ERarity.Common, delta.CommonAdd);
        additions.Increment(ERarity.Uncommon, delta.UncommonAdd);
        additions.Increment(ERarity.Rare, delta.RareAdd);
        additions.Increment(ERarity.Epic, delta.EpicAdd);
        additions.Increment(ERarity.Legend, delta.LegendAdd);
        additions.Increment(ERarity.Mythic, delta.MythicAdd);
    }
}
