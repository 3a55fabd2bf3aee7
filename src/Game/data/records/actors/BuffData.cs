using System.Globalization;

namespace SlimeFarm;

/// <summary>A passing change to stats, moods or work, given by buildings and lucky fields.</summary>
public sealed class BuffData : Record
{
    static readonly string[][] PlantModifiers =
        [["GrowingSpeedUp"], ["BonusGemMin", "BonusGemMax"], ["BonusRandomCrops"], ["MultipleProduce"], ["Replot"]];

    public EBuffType BuffType { get; set; }

    public EBuffDurationType DurationType { get; set; } = EBuffDurationType.Timed;

    /// <summary>Game seconds; 0 never ends.</summary>
    public float Duration { get; set; }

    /// <summary>Whether its building gives it by itself.</summary>
    public bool IsAutoApply { get; set; } = true;

    /// <summary>Game seconds between two times that the building gives it.</summary>
    public float ApplyInterval { get; set; }

    public EBuffTargetType TargetType { get; set; }

    public float ApplyRadius { get; set; }

    /// <summary>How many it reaches; 0 for everybody near.</summary>
    public int TargetCount { get; set; }

    /// <summary>The kinds that a Custom buff reaches.</summary>
    public List<SlimeData> CustomTargets { get; set; } = [];

    /// <summary>Added once, when it begins.</summary>
    public Dictionary<EStatusType, float> StatInstantModifiers { get; set; } = [];

    /// <summary>Counted in while it lasts.</summary>
    public Dictionary<EStatusType, float> StatModifiers { get; set; } = [];

    public Dictionary<EMoodType, float> MoodInstantModifiers { get; set; } = [];

    public Dictionary<EMoodType, float> MoodModifiers { get; set; } = [];

    /// <summary>Factors and amounts that rules ask for by name: "MoveSpeed", "GrowingSpeedUp", "Replot" and others.</summary>
    public Dictionary<string, float> ContentModifiers { get; set; } = [];

    public EEffects ApplyEffectTypeForTarget { get; set; }

    public EEffects ApplyEffectTypeForSender { get; set; }

    public override string TextTable => "Buff";

    public string BuffName => title;

    public bool IsInstant => DurationType == EBuffDurationType.Instant;

    public float GetStatModifier(EStatusType type) => StatModifiers.GetValueOrDefault(type);

    public float GetMoodModifier(EMoodType type) => MoodModifiers.GetValueOrDefault(type);

    public bool TrygetContentModifier(string key, out float value) => ContentModifiers.TryGetValue(key, out value);

    /// <summary>The name with its arguments filled in.</summary>
    public string BuffNameLocalized(TextArgs? args = null) => LocalizedName(args);

    /// <summary>The name of a field's buff, with the strength of its first modifier.</summary>
    public string GetPlantBuffName()
    {
        var present = Array.Find(PlantModifiers, keys => ContentModifiers.ContainsKey(keys[0])) ?? [];
        var args = new TextArgs();
        foreach (var key in present)
            args[key] = ContentModifiers.GetValueOrDefault(key).ToString("0.##", CultureInfo.InvariantCulture);
        return LocalizedName(args);
    }
}
