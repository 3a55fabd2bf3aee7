namespace SlimeFarm;

/// <summary>Somebody with a mind: slimes and helpers.</summary>
public abstract class StageActorData : StageObjectData
{
    /// <summary>What the actor may decide to do.</summary>
    public AIPlanner AIPlanner { get; set; } = new();

    /// <summary>Energy lost in a game second, awake or asleep.</summary>
    public float BaseDecayEnergyValue { get; set; } = 0.12f;

    public float BaseFullnessMultipleValue { get; set; } = 1;

    /// <summary>Speed of single behaviours; Move is the walking speed.</summary>
    public Dictionary<EBehaviorType, float> BehaviorSpeed { get; set; } = [];

    /// <summary>Habits of a kind, by name: "CropDropChance", "SleepChanceIncrease", "PlayDanceChanceIncrease".</summary>
    public Dictionary<string, float> CustomData { get; set; } = [];

    /// <summary>Pulses of the walking speed in a second; 0 takes them from the walking movement.</summary>
    public float MovingRhythmFrequency { get; set; }

    /// <summary>Depth of that pulse as a share of the speed.</summary>
    public float MovingRhythmAmplitude { get; set; } = 0.3f;

    public string ActorDescriptionLocalized => LocalizedDescription();

    public override string TextTable => "Actor_Slime";

    protected override string SceneName => "Actor_" + title;

    public bool TryGetCustomData(string key, out float value) => CustomData.TryGetValue(key, out value);
}
