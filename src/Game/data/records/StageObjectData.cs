namespace SlimeFarm;

/// <summary>Everything that can stand on the stage: its name, its price, whether it is saved, and what it starts with.</summary>
public abstract class StageObjectData : Record
{
    /// <summary>The family: baby and evolved form share it, and some families have habits of their own.</summary>
    public string ObjectName { get; set; } = "";

    /// <summary>Whether objects of this record are saved and restored.</summary>
    public bool ShouldPersist { get; set; } = true;

    /// <summary>Whether instance ids are drawn under the record's kind instead of the common pool.</summary>
    public bool NeedManagedInstanceId { get; set; }

    /// <summary>Distance at which an actor counts as beside its target.</summary>
    public float InteractRange { get; set; } = 0.55f;

    /// <summary>Replaces the range for single behaviours.</summary>
    public Dictionary<EBehaviorType, float> ActionSpecificRange { get; set; } = [];

    public Dictionary<EStatusType, float> InitialStat { get; set; } = [];

    public Dictionary<EMoodType, float> InitialMood { get; set; } = [];

    /// <summary>What one costs; empty means not for sale.</summary>
    public Dictionary<EItemType, int> PricePurchase { get; set; } = [];

    public Dictionary<EItemType, int> PriceSell { get; set; } = [];

    public string ObjectNameLocalized => LocalizedName();

    public bool IsPurchaseable => PricePurchase.Count > 0;

    /// <summary>How the record's object is built; null when nobody registered a template for it.</summary>
    public Template? Prefab => Templates.Find(this);

    /// <summary>Name of the scene object.</summary>
    protected virtual string SceneName => title;

    /// <summary>The name in the player's language, or the plain one.</summary>
    public string GetObjectName() => ObjectNameLocalized is { Length: > 0 } localized ? localized : ObjectName;

    /// <summary>
    /// A name that the player has given; none for the record's own, whatever the language: older farms keep that of the day on which
    /// something came.
    /// </summary>
    public string? FindGivenName(string name) => name == "" || name == GetObjectName() || IsLocalizedName(name) ? null : name;

    public string GetObjectDesc() => LocalizedDescription();

    public float GetInteractRange(EBehaviorType type) => ActionSpecificRange.GetValueOrDefault(type, InteractRange);

    public float GetInitialStatValue(EStatusType type) => InitialStat.GetValueOrDefault(type);

    public float GetInitialMoodValue(EMoodType mood) => InitialMood.GetValueOrDefault(mood);

    /// <summary>Gems to pay for one; 0 when it is free or not for sale.</summary>
    public int GetPricePurhcaseByGem() => PricePurchase.GetValueOrDefault(EItemType.Gem);

    /// <summary>Puts a new object of this record below <paramref name="parent"/>.</summary>
    public SceneObject? CreateObject(SceneObject? parent)
    {
        if (Prefab is not { } template)
        {
            Log.Error($"프리팹 없음: {title}");
            return null;
        }
        var made = template.Spawn(parent);
        made.Name = SceneName;
        return made;
    }
}
