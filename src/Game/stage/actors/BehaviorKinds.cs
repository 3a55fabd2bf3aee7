namespace SlimeFarm;

/// <summary>What actors do, and what slimes remember. Something new gets its line here.</summary>
public static class BehaviorKinds
{
    /// <summary>A fire that is so near draws sleepers; the sick come from everywhere.</summary>
    const float ReachOfWarmth = 2;

    public static readonly IReadOnlyList<BehaviorKind> All =
    [
        By<IdleCommand>(EBehaviorType.Idle),
        By<IdleLookAroundCommand>(EBehaviorType.IdleLookAround) with
        {
            FeltAs = EBehaviorType.Idle, CountsAs = EBehaviorType.Idle, Deed = "IdleLookArount",
        },
        new(EBehaviorType.Move, null, typeof(MoveToObjectCommand), typeof(MoveToPositionCommand)) { CountsAs = null },
        By<MoveToFavirotePlaceCommand>(EBehaviorType.MoveToFavoritePlace) with { CountsAs = null, Deed = "MoveToFavoritePlace" },
        new(EBehaviorType.FollowObject, null, typeof(FollowObjectCommand)) { CountsAs = null },
        By<FollowNearEvolvedSameSlime>(EBehaviorType.FollowNearEvolvedSameSlime) with { CountsAs = null },
        new(EBehaviorType.FollowMouse, null, typeof(FollowMouseCommand)),
        By<TalkWithCommand>(EBehaviorType.TalkWith),
        By<CompanyCommand>(EBehaviorType.CompanyCommand) with { CountsAs = null },
        By<PlayDanceCommand>(EBehaviorType.Play) with { CountsAs = null, Deed = "Play" },

        By<EatCommand>(EBehaviorType.Eat) with { Deed = "Eat" },
        By<VisitToRestaurantForEatCommand>(EBehaviorType.VisitToRestaurantForEat) with { FeltAs = EBehaviorType.Eat, Deed = "Restaurant" },
        By<CarryCropToWindmillCommand>(EBehaviorType.CarryCropToWindmill) with { Deed = "Carry" },
        new(EBehaviorType.CarryCropToWindmillSuccess, null, typeof(StoreOneFoodCommand)) { FeltAs = EBehaviorType.Idle },
        new(EBehaviorType.GotoNearByEmptyFieldAndPray, null, typeof(GotoNearByEmptyFieldAndPray)) { CountsAs = null },

        new(EBehaviorType.Sleep, Sleep, typeof(SleepCommand), typeof(SleepCommandForDuration)) { Deed = "Sleep" },
        By<SleepAtRoofCommand>(EBehaviorType.SleepAtRoof) with { FeltAs = EBehaviorType.Sleep, CountsAs = EBehaviorType.Sleep },
        By<SleepCommandNearSameSlime>(EBehaviorType.SleepNearSameSlime) with { CountsAs = EBehaviorType.Sleep },
        new(EBehaviorType.UseCampfireForSleep, null, typeof(VisitToCampfireForSleepCommand)) { Deed = "Campfire" },
        new(EBehaviorType.Recovery, Recover, typeof(RecoveryCommand)) { Deed = "Recovery" },
        By<SuicideCommand>(EBehaviorType.Suicide) with { CountsAs = null },

        By<UseLogBenchCommand>(EBehaviorType.UseLogBench) with { Deed = "LogBench" },
        By<UsePlaygroundCommand>(EBehaviorType.UsePlayground) with { Deed = "Playground" },
        new(EBehaviorType.UseFountain, static (_, _) => new UseFountainCommand(),
            typeof(UseFountainCommand), typeof(UseFountainPoolCommand)) { Memory = "UseFountain" },
        By<VisitToBungalowCommand>(EBehaviorType.VisitToBungalow) with { FeltAs = EBehaviorType.Idle, CountsAs = null },

        By<Happy_CollectGreenhouseCropsCommand>(EBehaviorType.Happy_CollectGreenhouseCrops),
        By<Happy_CollectMarketGoodsCommand>(EBehaviorType.Happy_CollectMarketGoods),
        new(EBehaviorType.Happy_ServeFoodInRestaurant,
            static (_, _) => new Happy_ServeFoodInRestaurantCommand(), typeof(Happy_ServeFoodInRestaurantCommand)),
        new(EBehaviorType.Happy_ServeFoodCrops, static (_, _) => new Happy_ServeFoodCropsCommand(), typeof(Happy_ServeFoodCropsCommand)),
        By<Happy_CollectFieldCropsCommand>(EBehaviorType.Happy_CollectFieldCrops),
        By<Happy_CollectGemCommand>(EBehaviorType.Happy_CollectGem),
        By<RobotCleaner_CleanFarmCommand>(EBehaviorType.RobotCleaner_CleanFarm),
        new(EBehaviorType.RobotCleaner_TakeGem, static (_, _) => new RobotCleaner_TakeGemCommand(), typeof(RobotCleaner_TakeGemCommand)),
        By<RobotCleaner_ReturnHomeCommand>(EBehaviorType.RobotCleaner_ReturnHome),

        new(EBehaviorType.Pet) { Deed = "Pet" },
        new(EBehaviorType.GrowUpComplete) { Memory = "GrowUpComplete" },
        new(EBehaviorType.EvolveComplete) { Memory = "EvolveComplete" },
        new(EBehaviorType.ChangeMindToWaitForLeave) { Memory = "ChangeMindToWaitForLeave" },
        new(EBehaviorType.ChangeMindToDoNotLeave) { Memory = "ChangeMindToDoNotLeave" },
        new(EBehaviorType.UseFloweryPath) { Memory = "UseFloweryPath" },
        new(EBehaviorType.UsePinwheelGarden) { Memory = "UsePinwheelGarden" },
        new(EBehaviorType.UseLuminary) { Memory = "UseLuminary" },
    ];

    static readonly Dictionary<EBehaviorType, BehaviorKind> ByType = All.ToDictionary(static kind => kind.Type);

    static readonly Dictionary<Type, BehaviorKind> ByCommand =
        All.SelectMany(static kind => kind.Commands, static (kind, command) => (command, kind)).ToDictionary();

    /// <summary>None for what only matters to the code, and for a command that stands for nothing in particular.</summary>
    public static BehaviorKind? Find(EBehaviorType type) => ByType.GetValueOrDefault(type);

    public static BehaviorKind? Find(IStageCommand command) => ByCommand.GetValueOrDefault(command.GetType());

    /// <summary>False for what nobody can be told to do.</summary>
    public static bool CanOrder(EBehaviorType behavior) => Find(behavior)?.Order != null;

    public static void Enqueue(StageActorBase actor, EBehaviorType behavior, float duration)
    {
        if (Find(behavior)?.Order is not { } order)
            return;
        if (Services.Get<MasterData>().DefaultSlimeManners.PauseBefore.TryGetValue(behavior, out var pause))
            actor.CommandRunner.Enqueue(new WaitCommand(Rng.Shared.Range((int)pause.Min, (int)pause.Max + 1))); // whole seconds
        actor.CommandRunner.Enqueue(order(actor, duration));
    }

    static BehaviorKind By<TCommand>(EBehaviorType type) where TCommand : IStageCommand, new() =>
        new(type, static (_, _) => new TCommand(), typeof(TCommand));

    static IStageCommand Sleep(StageActorBase actor, float duration)
    {
        if (VisitToCampfireForSleepCommand.HasFire(actor, ReachOfWarmth))
            return new VisitToCampfireForSleepCommand(duration > 0 ? duration : 30);
        return duration > 0 ? new SleepCommandForDuration(duration) : new SleepCommand();
    }

    static IStageCommand Recover(StageActorBase actor, float duration) =>
        VisitToCampfireForSleepCommand.HasFire(actor) ? new VisitToCampfireForSleepCommand() : new RecoveryCommand();
}
