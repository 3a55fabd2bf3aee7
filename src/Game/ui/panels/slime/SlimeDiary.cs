namespace SlimeFarm;

/// <summary>What a slime remembers of its last days, in short sentences. They stay the same for a minute.</summary>
public static class SlimeDiary
{
    const int Most = 3, Wordings = 3;

    /// <summary>What mattered most, then what went well, then what went wrong; nothing comes twice.</summary>
    public static List<(string TitleKey, string[] Lines)> Read(StageActor_Slime slime)
    {
        var life = slime.Context.Statistics;
        var mattered = life.GetTopByScore(success: true, Most).ConvertAll(static entry => entry.Type);
        var well = life.GetTopByCount(success: true, Most).ConvertAll(static entry => entry.Type);
        var wrong = life.GetTopByCount(success: false, Most).ConvertAll(static entry => entry.Type);
        var chance = new Rng(slime.InstanceID.GetHashCode() * 60 + Clocks.LocalNow.Minute);
        return
        [
            ("Slime.WhatMattered", Write(mattered.Where(static type => type != EBehaviorType.Recovery), "Success")),
            ("Slime.WhatWentWell", Write(well.Except(mattered).Where(HasOutcome), "Success")),
            ("Slime.WhatWentWrong", Write(wrong.Except(mattered).Except(well).Where(HasOutcome), "Failed")),
        ];

        string[] Write(IEnumerable<EBehaviorType> types, string result) =>
        [
            .. types.Select(NameOf).OfType<string>()
                .Select(name => GameLocalization.GetNpcNoti($"SlimeBehavior{result}Message_{name}{chance.Range(0, Wordings)}")),
        ];
    }

    static string? NameOf(EBehaviorType type) => BehaviorKinds.Find(type) is { } kind ? kind.Deed ?? kind.Memory : null;

    static bool HasOutcome(EBehaviorType type) => BehaviorKinds.Find(type)?.Deed != null;
}
