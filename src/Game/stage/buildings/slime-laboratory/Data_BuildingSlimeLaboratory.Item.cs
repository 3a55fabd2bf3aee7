namespace SlimeFarm;

public sealed partial class Data_BuildingSlimeLaboratory
{
    /// <summary>One research: what it gives now, and what the next step would give and cost.</summary>
    public sealed class SlimeLaboratoryItem
    {
        SlimeLaboratoryData? _cachedLabData;

        public ESlimeLabEffectType EffectType { get; set; }

        public int Level { get; set; }

        /// <summary>None when the game does not know the research any more.</summary>
        public SlimeLaboratoryData? Research => _cachedLabData ??=
            Services.Get<MasterData>().SlimeLaboratoryDataDataList.FirstOrDefault(data => data.EffectType == EffectType);

        /// <summary>What the present level gives, and what it has cost.</summary>
        public LaboratoryData? LabData => GetLevel(Level);

        public string Name => Research?.NameLocalized ?? "";

        public Sprite? Icon => Research?.icon;

        /// <summary>Whether the value is a share, shown as a percentage.</summary>
        public bool IsValueRatioType => Research?.IsVaueRatioType ?? false;

        /// <summary>A smaller farm has to wait with it.</summary>
        public int LimitFarmLevel => Research?.LimitFarmLevel ?? 0;

        public bool IsLevelUpAvailable => GetLevel(Level + 1) != null;

        public int PriceForLevelup => GetLevel(Level + 1)?.GemPrice ?? 0;

        public float EffectValue => LabData?.EffectValue ?? 0;

        /// <summary>The same as now at the last level.</summary>
        public float NextEffectValue => GetLevel(Level + 1)?.EffectValue ?? EffectValue;

        public void LevelUp() => Level++;

        LaboratoryData? GetLevel(int level) => Research?.ValuePerLevel.GetValueOrDefault(level);
    }
}
