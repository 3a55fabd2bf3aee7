namespace SlimeFarm;

/// <summary>
/// Which commands carry out a behaviour, and which behaviour a command stands for. A new command gets its line in one or both tables here.
/// </summary>
public static class BehaviorCommands
{
    static readonly Dictionary<EBehaviorType, Func<float, IStageCommand>> Orders = new()
    {
        [EBehaviorType.Idle] = _ => new IdleCommand(),
        [EBehaviorType.IdleLookAround] = _ => new IdleLookAroundCommand(),
        [EBehaviorType.Eat] = _ => new EatCommand(),
        [EBehaviorType.Sleep] = duration => duration > 0 ? new SleepCommandForDuration(duration) : new SleepCommand(),
        [EBehaviorType.Play] = _ => new PlayDanceCommand(),
        [EBehaviorType.Recovery] = _ => new RecoveryCommand(),
        [EBehaviorType.MoveToFavoritePlace] = _ => new MoveToFavirotePlaceCommand(),
        [EBehaviorType.CarryCropToWindmill] = _ => new CarryCropToWindmillCommand(),
        [EBehaviorType.RobotCleaner_ReturnHome] = _ => new RobotCleaner_ReturnHomeCommand(),
        [EBehaviorType.TalkWith] = _ => new TalkWithCommand(),
        [EBehaviorType.SleepAtRoof] = _ => new SleepAtRoofCommand(),
        [EBehaviorType.SleepNearSameSlime] = _ => new SleepCommandNearSameSlime(),
        [EBehaviorType.FollowNearEvolvedSameSlime] = _ => new FollowNearEvolvedSameSlime(),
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
        [typeof(RobotCleaner_ReturnHomeCommand)] = EBehaviorType.RobotCleaner_ReturnHome,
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

    public static void Enqueue(CommandRunner runner, EBehaviorType behavior, float duration)
    {
        if (!Orders.TryGetValue(behavior, out var order))
            return;
        if (Services.Get<MasterData>().DefaultSlimeManners.PauseBefore.TryGetValue(behavior, out var pause))
            runner.Enqueue(new WaitCommand(pause));
        runner.Enqueue(order(duration));
    }
}
