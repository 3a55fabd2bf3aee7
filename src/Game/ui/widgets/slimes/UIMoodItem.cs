namespace SlimeFarm;

/// <summary>One thing that a slime feels or remembers.</summary>
public sealed class UIMoodItem : SlimeFactRow
{
    protected override string Describe(StatUnitFloat stat) => NumberUtils.ToPercent(stat.Current);
}
