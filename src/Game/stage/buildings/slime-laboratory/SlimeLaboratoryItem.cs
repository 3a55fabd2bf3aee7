namespace SlimeFarm;

/// <summary>One research: what it gives now, and what the next step would give and cost.</summary>
public sealed class SlimeLaboratoryItem
{
    SlimeLaboratoryData? _cachedLabData;

    public ESlimeLabEffectType EffectType { get; set; }

    public int Level { get; set; }

    /// <summary>None when the game does not know the research any more.</summary>
    public SlimeLaboratoryData? LabData => _cachedLabData ??=
        Services.Get<MasterData>().SlimeLaboratoryDataDataList.FirstOrDefault(data => data.EffectType == EffectType);

    public bool IsLevelUpAvailable => GetLevel(Level + 1) != null;

    public int PriceForLevelup => GetLevel(Level + 1)?.GemPrice ?? 0;

    public float EffectValue => GetLevel(Level)?.EffectValue ?? 0;

    /// <summary>The same as now at the last level.</summary>
    public float NextEffectValue => GetLevel(Level + 1)?.EffectValue ?? EffectValue;

    public void LevelUp() => Level++;

    LaboratoryData? GetLevel(int level) => LabData?.ValuePerLevel.GetValueOrDefault(level);
}
