using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>A research of the laboratory, with the effect and the price of each level.</summary>
public sealed class SlimeLaboratoryData : Record
{
    public ESlimeLabEffectType EffectType { get; set; }

    public Dictionary<int, LaboratoryData> ValuePerLevel { get; set; } = [];

    public int LimitFarmLevel { get; set; } = 1;

    /// <summary>Whether the value is a share, shown as a percentage.</summary>
    public bool IsVaueRatioType { get; set; }

    public override string TextTable => "Research";

    public string NameLocalized => LocalizedName();

    public string DescLocalized => LocalizedDescription();

    /// <summary>"200 more gems each"; empty for a research that is only known or not.</summary>
    public string DescribeEffect(float value) =>
        GameLocalization.GetOrEmpty(TextTable, TextKey + ".Effect", new TextArgs { ["value"] = DescribeValue(value) });

    /// <summary>"200" or "20%".</summary>
    public string DescribeValue(float value) =>
        IsVaueRatioType ? NumberUtils.ToPercent(value) : NumberUtils.ToWithComma((long)MathF.Floor(value));

    public bool TryGetDataByLevel(int level, [NotNullWhen(true)] out LaboratoryData? data) => ValuePerLevel.TryGetValue(level, out data);
}

/// <summary>One level of a research: what it gives, and what reaching it costs.</summary>
public sealed record LaboratoryData
{
    public float EffectValue { get; set; }

    public int GemPrice { get; set; }
}
