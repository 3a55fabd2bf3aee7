using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>The luck of the fields: how often a field's offer is of which tier, and which buffs a tier holds.</summary>
public sealed class PlantData : Record
{
    public Dictionary<int, int> WeightByTier { get; set; } = [];

    /// <summary>Weight that a field gains for a tier after every draw.</summary>
    public Dictionary<int, int> ProbabilityModifier { get; set; } = [];

    public Dictionary<int, Dictionary<BuffData, int>> PlotBuffs { get; set; } = [];

    /// <summary>A tier drawn by weight; 0 when there is none.</summary>
    public int GetRandomTier(Dictionary<int, int>? weightModifier) =>
        Gacha.TryDraw(WeightByTier, out var tier, weightModifier) ? tier : 0;

    public bool TryGetRandomBuffByTier(int tier, [NotNullWhen(true)] out BuffData? buff)
    {
        buff = null;
        return PlotBuffs.TryGetValue(tier, out var buffs) && Gacha.TryDraw(buffs, out buff);
    }

    /// <summary>The tier that holds a buff; 0 when none does.</summary>
    public int GetTierByBuff(BuffData? buff)
    {
        foreach (var (tier, buffs) in PlotBuffs)
        {
            if (buff != null && buffs.ContainsKey(buff))
                return tier;
        }
        return 0;
    }
}
