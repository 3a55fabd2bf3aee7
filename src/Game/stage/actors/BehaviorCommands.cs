namespace SlimeFarm;

/// <summary>
/// Which commands carry out a behaviour, and which behaviour a command stands for. A new command gets its line in one or both tables here.
/// </summary>
public static class BehaviorCommands
{
    /// <summary>A fire that is so near draws sleepers; the sick come from everywhere.</summary>
    const float ReachOfWarmth = 2;

    static readonly Dictionary<EBehaviorType, Func<StageActorBase, float, IStageCommand>> Orders = new()
    {
        [EBehaviorType.Idle] = static (_, _) => new IdleCommand(),
        [EBehaviorType.IdleLookAround] = static (_, _) => new IdleLookAroundCommand(),
        [EBehaviorType.Eat] = static (_, _) => new EatCommand(),
        [EBehaviorType.Sleep] = Sleep,
        [EBehaviorType.Play] = static (_, _) => new PlayDanceCommand(),
        [EBehaviorType.Recovery] = static (actor, _) =>
            VisitToCampfireForSleepCommand.HasFire(actor) ? new VisitToCampfireForSleepCommand() : new RecoveryCommand(),
        [EBehaviorType.MoveToFavoritePlace] = static (_, _) => new MoveToFavirotePlaceCommand(),
        [EBehaviorType.CarryCropToWindmill] = static (_, _) => new CarryCropToWindmillCommand(),
        [EBehaviorType.Happy_CollectGreenhouseCrops] = static (_, _) => new Happy_CollectGreenhouseCropsCommand(),
        [EBehaviorType.Happy_CollectMarketGoods] = static (_, _) => new Happy_CollectMarketGoodsCommand(),
        [EBehaviorType.Happy_ServeFoodInRestaurant] = static (_, _) => new Happy_ServeFoodInRestaurantCommand(),
        [EBehaviorType.Happy_ServeFoodCrops] = static (_, _) => new Happy_ServeFoodCropsCommand(),
        [EBehaviorType.Happy_CollectFieldCrops] = static (_, _) => new Happy_CollectFieldCropsCommand(),
        [EBehaviorType.Happy_CollectGem] = static (_, _) => new Happy_CollectGemCommand(),
        [EBehaviorType.RobotCleaner_CleanFarm] = static (_, _) => new RobotCleaner_CleanFarmCommand(),
        [EBehaviorType.RobotCleaner_TakeGem] = static (_, _) => new RobotCleaner_TakeGemCommand(),
        [EBehaviorType.RobotCleaner_ReturnHome] = static (_, _) => new RobotCleaner_ReturnHomeCommand(),
        [EBehaviorType.VisitToRestaurantForEat] = static (_, _) => new VisitToRestaurantForEatCommand(),
        [EBehaviorType.VisitToBungalow] = static (_, _) => new VisitToBungalowCommand(),
        [EBehaviorType.UseFountain] = static (_, _) => new UseFountainCommand(),
        [EBehaviorType.UseLogBench] = static (_, _) => new UseLogBenchCommand(),
        [EBehaviorType.UsePlayground] = static (_, _) => new UsePlaygroundCommand(),
        [EBehaviorType.CompanyCommand] = static (_, _) => new CompanyCommand(),
        [EBehaviorType.Suicide] = static (_, _) => new SuicideCommand(),
        [EBehaviorType.TalkWith] = static (_, _) => new TalkWithCommand(),
        [EBehaviorType.SleepAtRoof] = static (_, _) => new SleepAtRoofCommand(),
        [EBehaviorType.SleepNearSameSlime] = static (_, _) => new SleepCommandNearSameSlime(),
        [EBehaviorType.FollowNearEvolvedSameSlime] = static (_, _) => new FollowNearEvolvedSameSlime(),
    };

    static readonly Dictionary<Type, EBehaviorType> Behaviors = new()
    {
        [typeof(MoveToObjectCommand)] = EBehaviorType.Move,
        [typeof(MoveToPositionCommand)] = EBehaviorType.Move,
        [typeof(MoveToFavirotePlaceCommand)] = EBehaviorType.MoveToFavoritePlace,
        [typeof(FollowObjectCommand)] = EBehaviorType.FollowObject,
        [typeof(EatCommand)] = EBehaviorType.Eat,
        [typeof(SleepCommand)] = EBehaviorType.Sleep,
        [typeof(SleepCommandForDuration)] = EBehaviorType.Sleep,
        [typeof(PlayDanceCommand)] = EBehaviorType.Play,
        [typeof(RecoveryCommand)] = EBehaviorType.Recovery,
        [typeof(CarryCropToWindmillCommand)] = EBehaviorType.CarryCropToWindmill,
        [typeof(Happy_CollectGreenhouseCropsCommand)] = EBehaviorType.Happy_CollectGreenhouseCrops,
        [typeof(Happy_CollectMarketGoodsCommand)] = EBehaviorType.Happy_CollectMarketGoods,
        [typeof(Happy_ServeFoodInRestaurantCommand)] = EBehaviorType.Happy_ServeFoodInRestaurant,
        [typeof(Happy_ServeFoodCropsCommand)] = EBehaviorType.Happy_ServeFoodCrops,
        [typeof(Happy_CollectFieldCropsCommand)] = EBehaviorType.Happy_CollectFieldCrops,
        [typeof(Happy_CollectGemCommand)] = EBehaviorType.Happy_CollectGem,
        [typeof(RobotCleaner_CleanFarmCommand)] = EBehaviorType.RobotCleaner_CleanFarm,
        [typeof(RobotCleaner_TakeGemCommand)] = EBehaviorType.RobotCleaner_TakeGem,
        [typeof(RobotCleaner_ReturnHomeCommand)] = EBehaviorType.RobotCleaner_ReturnHome,
        [typeof(VisitToRestaurantForEatCommand)] = EBehaviorType.Eat,
        [typeof(UseFountainCommand)] = EBehaviorType.UseFountain,
        [typeof(UseFountainPoolCommand)] = EBehaviorType.UseFountain,
        [typeof(UseLogBenchCommand)] = EBehaviorType.UseLogBench,
        [typeof(UsePlaygroundCommand)] = EBehaviorType.UsePlayground,
        [typeof(VisitToCampfireForSleepCommand)] = EBehaviorType.UseCampfireForSleep,
        [typeof(GotoNearByEmptyFieldAndPray)] = EBehaviorType.GotoNearByEmptyFieldAndPray,
        [typeof(CompanyCommand)] = EBehaviorType.CompanyCommand,
        [typeof(SuicideCommand)] = EBehaviorType.Suicide,
        [typeof(FollowMouseCommand)] = EBehaviorType.FollowMouse,
        [typeof(TalkWithCommand)] = EBehaviorType.TalkWith,
        [typeof(SleepAtRoofCommand)] = EBehaviorType.Sleep,
        [typeof(SleepCommandNearSameSlime)] = EBehaviorType.SleepNearSameSlime,
        [typeof(FollowNearEvolvedSameSlime)] = EBehaviorType.FollowNearEvolvedSameSlime,
    };

    /// <summary>A command that stands for nothing in particular counts as idling.</summary>
    public static EBehaviorType GetBehaviorType(IStageCommand command) =>
        Behaviors.GetValueOrDefault(command.GetType(), EBehaviorType.Idle);

    /// <summary>False for what nobody can be told to do.</summary>
    public static bool CanOrder(EBehaviorType behavior) => Orders.ContainsKey(behavior);

    public static void Enqueue(StageActorBase actor, EBehaviorType behavior, float duration)
    {
        if (!Orders.TryGetValue(behavior, out var order))
            return;
        if (Services.Get<MasterData>().DefaultSlimeManners.PauseBefore.TryGetValue(behavior, out var pause))
            actor.CommandRunner.Enqueue(new WaitCommand(Rng.Shared.Range((int)pause.Min, (int)pause.Max + 1))); // whole seconds
        actor.CommandRunner.Enqueue(order(actor, duration));
    }

    static IStageCommand Sleep(StageActorBase actor, float duration)
    {
        if (VisitToCampfireForSleepCommand.HasFire(actor, ReachOfWarmth))
            return new VisitToCampfireForSleepCommand(duration > 0 ? duration : 30);
        return duration > 0 ? new SleepCommandForDuration(duration) : new SleepCommand();
    }
}
