namespace SlimeFarm;

/// <summary>Says in one word how a slime is.</summary>
static class SlimeWords
{
    static readonly float[] Bands = [94, 70, 30, 7];

    static readonly Dictionary<EStatusType, string[]> Stats = new()
    {
        [EStatusType.Energy] = ["Empowered", "Lively", "Normal", "Weakened", "Drained"],
        [EStatusType.Fullness] = ["Overfed", "Full", "Normal", "Hungry", "Starving"],
        [EStatusType.Fatigue] = ["Burned Out", "Tired", "Normal", "Fine", "Refreshed"],
    };

    static readonly string[] Patience = ["Stable", "Tolerating", "Uncomfortable", "Low Patience", "About to Leave"];

    /// <summary>Name and word of everything that makes up its character today.</summary>
    public static List<(string Name, string Value)> Describe(StageActor_Slime slime)
    {
        var words = new List<(string, string)>();
        foreach (var (type, bands) in Stats)
            words.Add((
                GameLocalization.GetStatusType(type.ToString()),
                GameLocalization.GetStatusType(bands[BandOf(slime.Status.GetStatWithBuffs(type))])));
        words.Add((GameLocalization.GetMoodType("MajorMood"), GameLocalization.GetMoodType(slime.Status.Mood.GetDominant().ToString())));
        var tags = slime.Context.GetPersonalityTags(2, slime.GetLevel() >= 10 ? 1 : 0);
        if (tags.Count > 0)
            words.Add((GameLocalization.Get("Actor_Slime", "Personality"), string.Join(", ", tags.Select(DescribeTag))));
        words.Add((
            GameLocalization.GetBehaviorType("Current Behavior"),
            GameLocalization.GetBehaviorType(slime.FSMBehavior.GetCurrentBehaviorType().ToString())));
        if (slime.IsWaitForLeave && GetPatience(slime) is { } patience)
            words.Add((GameLocalization.GetDefault("LeaveScore_" + Patience[patience]), ""));
        return words;
    }

    /// <summary>What a slime that thinks of leaving would say; empty for all others.</summary>
    public static string DescribeLeaving(StageActor_Slime slime)
    {
        if (slime.Context.IsLeaved)
            return GameLocalization.GetDefault("SlimeLeaved");
        return slime.IsWaitForLeave && GetPatience(slime) is { } patience
            ? GameLocalization.GetDefault($"Leave Slime Message{patience + 1}")
            : "";
    }

    static string DescribeTag(EPersonalityTag tag) => GameLocalization.Get("Actor_Slime", $"Personality_{tag}");

    static int BandOf(float value) => Array.FindIndex(Bands, band => value > band) is >= 0 and var index ? index : Bands.Length;

    /// <summary>From 0, content, to 4, about to go.</summary>
    static int? GetPatience(StageActor_Slime slime)
    {
        var life = slime.Context;
        return life.MaxLeaveScore > 0 && life.LeaveScore < life.MaxLeaveScore
            ? (int)Math.Clamp(life.LeaveScore / life.MaxLeaveScore * Patience.Length, 0, Patience.Length - 1)
            : null;
    }
}
