namespace SlimeFarm;

/// <summary>One thing about how a slime is; what goes from 0 to 1 reads as a share.</summary>
public sealed class UIStatItem : SlimeFactRow
{
    protected override string Describe(StatUnitFloat stat) =>
        stat is { Min: 0, Max: 1 } ? NumberUtils.ToPercent(stat.Current) : $"{stat.Current:F1}";
}
