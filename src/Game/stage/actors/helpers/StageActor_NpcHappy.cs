namespace SlimeFarm;

/// <summary>A helper dog: it fetches, it serves, and it likes to be petted.</summary>
public sealed class StageActor_NpcHappy : StageActor_Helper
{
    /// <summary>What a dog saves.</summary>
    [SaveName("Happy")]
    public sealed record StageActor_NpcHappyContext : StageActor_HelperContext;

    const string SleepLock = "Sleep";

    /// <summary>So many barks there are; the last one may send a dog that was petted often to sleep.</summary>
    const int Barks = 11;

    const int TiringPats = 8;
    const float NapSeconds = 15;

    /// <summary>What a house can ask for, the most wanted first.</summary>
    static readonly (string Plan, Func<Data_BuildingHappyHouse, bool> IsWanted)[] Chores =
    [
        ("Happy_CollectGreenhouseCrops", static orders => orders.IsAutoCollectGreenhouseCrops),
        ("Happy_CollectMarketGoods", static orders => orders.IsAutoCollectMarketGoods),
        ("Happy_ServeFoodInRestaurant", static orders => orders.IsAutoDistributeRestaurantFood),
        ("Happy_ServingFoodCrops", static orders => orders.IsAutoDistributeCrops),
        ("Happy_CollectFieldCrops", static orders => orders.IsAutoCollectCrops),
        ("Happy_Sleep", static _ => true),
        ("IdleLookAround", static _ => true),
    ];

    Data_BuildingHappyHouse? _orders;
    int _pats;
    Voice? _lastBark;

    bool IsHappy => Data.title == GameStageLogic.HappyName;

    protected override EBuildingType Home => EBuildingType.HappyHouse;

    protected override StageActor_NpcHappyContext SavedContext { get; } = new();

    /// <summary>From now on it does only what is switched on.</summary>
    public void ChangedBehavior(Data_BuildingHappyHouse data)
    {
        if (data.IsAutoAnything)
            KeepAllPlans();
        else
            KeepPlans(Chores.Where(chore => chore.IsWanted(data)).Select(static chore => chore.Plan));
    }

    public override void Setup(StageObjectRoot root)
    {
        base.Setup(root);
        NavAgent.SetAgentDistance(0.02f, 0.03f, isOriginal: true);
    }

    public override void OnTickSec_ForSlowUpdate(float deltaTime)
    {
        if (CommandRunner.IsIdle)
            BehaviorAI.UnlockBehavior(); // it has slept enough, or somebody woke it
        base.OnTickSec_ForSlowUpdate(deltaTime);
    }

    /// <summary>Sleeps after all else that it has to do; until then no click disturbs it.</summary>
    public void Sleep(float seconds)
    {
        BehaviorAI.LockBehavior(SleepLock);
        CommandRunner.Enqueue(new SleepCommandForDuration(seconds));
    }

    public override void OnMouseLeftDown()
    {
        if (!IsInsideViewportMask())
            return;
        if (BehaviorAI.IsBehaviorLocked)
            EmojiController.ShowEmoji(CommandRunner.CurrentCommand is SleepCommand or SleepCommandForDuration
                ? EBehaviorType.Sleep
                : EBehaviorType.Work);
        else
            BePetted();
    }

    protected override void Follow(StagePropBuilding? home)
    {
        _orders?.OnDataChanged -= ChangedBehavior;
        _orders = home == null ? null : FindOrders(home);
        _orders?.OnDataChanged += ChangedBehavior;
        ChangedBehavior(_orders ?? new Data_BuildingHappyHouse());
        if (home != null && IsHappy)
            RootObj.GameStageData.GetContext().Logic.BringBuddy(this).Forget("Bringing Buddy");
    }

    /// <summary>Each dog has its own.</summary>
    Data_BuildingHappyHouse? FindOrders(StagePropBuilding house)
    {
        var farm = GameStageDataContents.Context;
        var controller = IsHappy ? farm.HappyHouseController : farm.BuddyHouseController;
        return controller.GetOrAddInstanceData(house.InstanceID);
    }

    void BePetted()
    {
        CommandRunner.Clear();
        if (Bark() == Barks - 1 && _pats >= TiringPats)
        {
            Sleep(NapSeconds);
            return;
        }
        Animator.Play(AnimNamesHash.Pet);
        CommandRunner.Enqueue(new WaitCommand(Animator.GetAnimationClipLength(AnimNamesHash.Pet)));
        CommandRunner.Enqueue(new CallbackCommand(() => FSMBehavior.Enter(EBehaviorType.Idle)));
        CommandRunner.Enqueue(Rng.Shared.Chance(0.5f) ? new IdleLookAroundCommand() : new IdleCommand(3));
    }

    /// <summary>The better it knows the player, the more it has to say.</summary>
    int Bark()
    {
        var bark = _pats == 0 ? 0 : Rng.Shared.Range(0, 2 * _pats) % Barks;
        _pats++;
        _lastBark?.Stop();
        _lastBark = PlaySFXSound($"Happy/Bark{bark}", 0.5f);
        return bark;
    }
}
