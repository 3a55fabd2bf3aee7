namespace SlimeFarm;

/// <summary>A few slimes that one of them has gathered to do something together.</summary>
public sealed class Data_ContentSlimeCompany : Data_ContentBase
{
    /// <summary>What they do together. Saves hold the numbers.</summary>
    public enum EActionType
    {
        None,
        LookAround,
        SleepWithSameSlime,
        EdgeWatching,
        PlayDance,
        PretendToLineUp,
        DropOwnGemsAtFarmHouse,
        OutskirtPatrol,
        BuildSlimeTower,
        UseRestaurant,
        UsePlayground,
        ExternalExploration,
        SleepWithNearbySlime,
    }

    /// <summary>The steps from the first thought to the farewell. Saves hold the numbers.</summary>
    public enum ECompanyState
    {
        None, DecidingAction, Targeting, MemberGathering, WaitingMembers, MovingToTarget, WaitingAction, Acting, Finished,
    }

    static readonly EActionType[] RareActions =
    [
        EActionType.LookAround, EActionType.SleepWithSameSlime, EActionType.EdgeWatching, EActionType.PlayDance,
        EActionType.PretendToLineUp,
    ];

    static readonly EActionType[] EpicActions = [.. RareActions, EActionType.DropOwnGemsAtFarmHouse, EActionType.OutskirtPatrol];
    static readonly EActionType[] LegendActions = [.. EpicActions, EActionType.UseRestaurant];

    public ECompanyState CompanyState { get; set; }

    public EActionType ActionType { get; set; }

    /// <summary>Counts the companies of the farm, from 1.</summary>
    public int CompanyId { get; set; }

    /// <summary>0 when the action needs no target.</summary>
    public int TargetId { get; set; }

    [NotSaved]
    public StageObjectBase? CachedTargetObject { get; set; }

    /// <summary>With the leader.</summary>
    public HashSet<int> MemberIds { get; set; } = [];

    public int LeaderId { get; set; }

    public GameItemInventory Inventory { get; set; } = new();

    public DecidingActionCommandOption DecidingActionOption { get; set; } = new();

    public MemberGatheringCommandOption MemberGatheringOption { get; set; } = new();

    public WaitingMembersCommandOption WaitingMembersOption { get; set; } = new();

    public ActingCommandOption ActingOption { get; set; } = new();

    /// <summary>The rarer the leader, the more it can think of. Common ones think of nothing.</summary>
    public void SetActionType(ERarity rarity) => ActionType = rarity switch
    {
        < ERarity.Rare => EActionType.None,
        ERarity.Rare => RareActions.RandomElement(),
        ERarity.Epic => EpicActions.RandomElement(),
        _ => LegendActions.RandomElement(),
    };

    /// <summary>How long the leader thinks, in seconds.</summary>
    public sealed class DecidingActionCommandOption
    {
        public float DecidingDuration { get; set; } = 3;
    }

    /// <summary>How the leader looks for members, in seconds.</summary>
    public sealed class MemberGatheringCommandOption
    {
        public float MemberSearchInterval { get; set; } = 0.25f;

        public float MemberMaxSearchTime { get; set; } = 10;

        /// <summary>Everybody may join without it.</summary>
        public Func<IStageObject, bool>? FindFilterFunc { get; set; }
    }

    /// <summary>How long the leader waits for those who are on their way, in seconds.</summary>
    public sealed class WaitingMembersCommandOption
    {
        public float MaxWaitTime { get; set; } = 10;
    }

    /// <summary>How long they act, in seconds.</summary>
    public sealed class ActingCommandOption
    {
        public int ActingTime { get; set; } = 1;

        public float ActingDurationMin { get; set; } = 10;

        public float ActingDurationMax { get; set; } = 15;
    }
}
