using static SlimeFarm.EBehaviorType;

namespace SlimeFarm;

/// <summary>What a slime remembers of its last days, in short sentences. They stay the same for a minute.</summary>
public static class SlimeDiary
{
    const int Most = 3, Wordings = 3;

    /// <summary>The end of the texts' keys, and whether the thing can go well or wrong; the others only matter.</summary>
    static readonly Dictionary<EBehaviorType, (string Key, bool HasOutcome)> Entries = new()
    {
        [Sleep] = ("Sleep", true), [Eat] = ("Eat", true), [Play] = ("Play", true), [CarryCropToWindmill] = ("Carry", true), [Pet] = ("Pet", true),
        [Recovery] = ("Recovery", true), [IdleLookAround] = ("IdleLookArount", true), [VisitToRestaurantForEat] = ("Restaurant", true),
        [UseLogBench] = ("LogBench", true), [UsePlayground] = ("Playground", true), [UseCampfireForSleep] = ("Campfire", true),
        [MoveToFavoritePlace] = ("MoveToFavoritePlace", true), [GrowUpComplete] = ("GrowUpComplete", false),
        [EvolveComplete] = ("EvolveComplete", false), [ChangeMindToWaitForLeave] = ("ChangeMindToWaitForLeave", false),
        [ChangeMindToDoNotLeave] = ("ChangeMindToDoNotLeave", false), [UseFloweryPath] = ("UseFloweryPath", false),
        [UseFountain] = ("UseFountain", false), [UsePinwheelGarden] = ("UsePinwheelGarden", false), [UseLuminary] = ("UseLuminary", false),
    };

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
            ("Slime.WhatMattered", Write(mattered.Where(static type => type != Recovery), "Success")),
            ("Slime.WhatWentWell", Write(well.Except(mattered).Where(HasOutcome), "Success")),
            ("Slime.WhatWentWrong", Write(wrong.Except(mattered).Except(well).Where(HasOutcome), "Failed")),
        ];

        string[] Write(IEnumerable<EBehaviorType> types, string result) =>
        [
            .. types.Where(Entries.ContainsKey)
                .Select(type => GameLocalization.GetNpcNoti($"SlimeBehavior{result}Message_{Entries[type].Key}{chance.Range(0, Wordings)}")),
        ];
    }

    static bool HasOutcome(EBehaviorType type) => Entries.GetValueOrDefault(type).HasOutcome;
}
