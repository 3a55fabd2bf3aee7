namespace SlimeFarm;

/// <summary>Looks for an object in one step, and fails without any.</summary>
public abstract class FindObjectCommand : CommandBase
{
    /// <summary>Which of several is taken; of several at the same distance, the first.</summary>
    public enum ESearchMethod { None, Nearest, Farthest, Random }

    public override CommandData? GetSaveData() => null;

    /// <summary>What an actor looks for.</summary>
    public sealed record SearchOption<T> where T : StageObjectBase
    {
        static readonly Type[] OwnType = [typeof(T)];

        /// <summary>Only what the actor could claim. Props that are its own already go before all others.</summary>
        public bool Reservable { get; init; }

        public ESearchMethod SearchMethod { get; init; } = ESearchMethod.Nearest;

        /// <summary>A part of the title of its record.</summary>
        public string? DataTitle { get; init; }

        /// <summary>Tried one after another. A kind of prop is meant exactly, a kind of actor with all that derive from it.</summary>
        public Type[] Types { get; init; } = OwnType;

        /// <summary>Only actors can meet a condition.</summary>
        public AICondition[] ConditionList { get; init; } = [];

        public Func<T, bool>? CustomFilter { get; init; }
    }
}

/// <summary>Hands the object over, with all others that would do, in the order of their arrival. That list is only lent.</summary>
public sealed class FindObjectCommand<T>(FindObjectCommand.SearchOption<T> option, Action<T, IReadOnlyList<T>> onFindSuccess)
    : FindObjectCommand where T : StageObjectBase
{
    static readonly List<T> Candidates = [];

    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        if (State != EStageCommandState.None)
            return;
        State = EStageCommandState.Failed;
        foreach (var type in option.Types)
        {
            FindCandidates(actor, type);
            if (Pick(Candidates, actor) is not { } found)
                continue;
            State = EStageCommandState.Success;
            onFindSuccess(found, Candidates);
            break;
        }
        Candidates.Clear();
    }

    T? Pick(List<T> candidates, StageObjectBase actor) => option.SearchMethod switch
    {
        ESearchMethod.Nearest => FindFirstByDistance(candidates, actor, sign: 1),
        ESearchMethod.Farthest => FindFirstByDistance(candidates, actor, sign: -1),
        ESearchMethod.Random => candidates.RandomElement(),
        _ => null,
    };

    static T? FindFirstByDistance(List<T> candidates, StageObjectBase actor, int sign)
    {
        T? first = null;
        var least = float.MaxValue;
        foreach (var candidate in candidates)
        {
            var distance = sign * Vector2.DistanceSquared(candidate.GetWorldPosition(), actor.GetWorldPosition());
            if (distance < least)
                (first, least) = (candidate, distance);
        }
        return first;
    }

    static bool IsOwn(StageObjectBase actor, T candidate) =>
        candidate is StagePropBase && (candidate.ReservedBy == actor || candidate.OwnerInstanceId == actor.InstanceID);

    static bool IsFree(T candidate) => !candidate.IsReserved && (candidate is StageActorBase || !candidate.HasOwner);

    void FindCandidates(StageObjectBase actor, Type type)
    {
        Candidates.Clear();
        var hasOwn = false;
        foreach (T candidate in ListAll(actor, type))
        {
            if (candidate == actor || !candidate.IsValid || !IsMeant(candidate))
                continue;
            var isOwn = option.Reservable && IsOwn(actor, candidate);
            if (isOwn && !hasOwn)
                Candidates.Clear();
            hasOwn |= isOwn;
            if (!option.Reservable || isOwn || (!hasOwn && IsFree(candidate)))
                Candidates.Add(candidate);
        }
    }

    bool IsMeant(T candidate)
    {
        if (candidate is StagePropCrop { IsGrowUpComplete: false }
            || (option.DataTitle is { } part && !candidate.RootObj.StageObjectData.title.Contains(part, StringComparison.Ordinal)))
            return false;
        foreach (var condition in option.ConditionList)
        {
            if (candidate is not StageActorBase able || !condition.Evaluate(able))
                return false;
        }
        return option.CustomFilter?.Invoke(candidate) != false;
    }

    static IEnumerable<StageObjectBase> ListAll(StageObjectBase actor, Type type) =>
        type.IsSubclassOf(typeof(StagePropBase)) ? actor.Props.GetPropsOfType(type) : actor.Actors.GetActorsOfType(type);
}
