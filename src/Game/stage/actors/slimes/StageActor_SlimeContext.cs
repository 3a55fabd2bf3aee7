namespace SlimeFarm;

/// <summary>
/// What a slime keeps of its life besides stats and moods: what the player has marked, how far it has grown, what it longs for and what it
/// has done. It is saved with the slime and stays when the slime has left.
/// </summary>
[SaveName("Slime")]
public sealed class StageActor_SlimeContext
{
    public bool IsFavorite { get; set; }

    /// <summary>Never given away in a merge.</summary>
    public bool IsLocked { get; set; }

    /// <summary>Seconds on the way to the next whole one in which gems are made.</summary>
    public float ProduceGemDeltaTime { get; set; }

    /// <summary>Seconds until the next level; NaN until the slime has first set foot on a farm.</summary>
    public float GrowUpRemainTime { get; set; } = float.NaN;

    /// <summary>Seconds that the present level takes in all.</summary>
    public float GrowUpRemainTimeMax { get; set; } = float.NaN;

    public ERarity Rarity => (ERarity)RarityValue;

    /// <summary>The bungalow in which it rests; 0 for none.</summary>
    public int BungalowInstanceId { get; set; }

    public bool IsInBungalow => BungalowInstanceId != 0;

    public int EvolveExp { get; set; }

    /// <summary>How often it was petted, not counting pats in a row.</summary>
    public int TouchCount { get; set; }

    /// <summary>Engine time of the last pat that counted.</summary>
    [NotSaved]
    public double LastTouchTime { get; set; } = double.NegativeInfinity;

    /// <summary>Its own temper, by the titles of its plans.</summary>
    public Dictionary<string, CustomConditionData>? AIPlanBehaviorCustomCondition { get; set; }

    /// <summary>It has gone for good, unless the player calls it back.</summary>
    public bool IsLeaved { get; set; }

    public float LeaveScore { get; set; }

    /// <summary>Above this score it goes.</summary>
    public float MaxLeaveScore { get; set; }

    public SlimeStatictics Statistics { get; set; } = new();

    public bool IsColorMutation { get; set; }

    public Hue CustomHSV { get; set; }

    /// <summary>None for the usual colours of its kind.</summary>
    public Hue? OddColor => IsColorMutation ? CustomHSV : null;

    /// <summary>Belongs to a lesson, and waits for its end before it grows.</summary>
    public bool IsOnTutorial { get; set; }

    /// <summary>Which action of which lesson has brought it.</summary>
    public string? TutorialInvitation { get; set; }

    /// <summary>The part of a gem that is made but can't be carried yet.</summary>
    [NotSaved]
    public float AccumulatedGemFraction { get; set; }

    /// <summary>Guids of the foods that it wants before it evolves; one may stand there twice.</summary>
    public List<string> NeedFoodForEvolve { get; set; } = [];

    /// <summary>Guids of those that it has eaten.</summary>
    public List<string> RequiredFoodForEvolve { get; set; } = [];

    [Saved]
    int RarityValue { get; set; }

    public void SetRarity(ERarity rarity) => RarityValue = (int)rarity;

    public void ResetLeaveScore() => (LeaveScore, MaxLeaveScore) = (0, 0);

    public void SetColorMutation(bool isMutation, int hue, float saturation, float value)
    {
        IsColorMutation = isMutation;
        CustomHSV = isMutation ? new Hue(Math.Clamp(hue, 0, 360), saturation, value) : new Hue(0, 1, 1);
    }

    public void ResetColorMutation() => SetColorMutation(false, 0, 1, 1);

    /// <summary>What it is like: first what it does more readily than others, then what its life has shown.</summary>
    public List<EPersonalityTag> GetPersonalityTags(int topCount, int statTopCount) =>
        SlimePersonality.Describe(this, topCount, statTopCount);
}

/// <summary>How a slime differs from its kind in one plan.</summary>
public sealed class CustomConditionData
{
    public float CoolTime { get; set; }

    public float ActionProbability { get; set; }
}
