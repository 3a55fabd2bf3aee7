namespace SlimeFarm;

/// <summary>
/// Looks for an object of a kind and hands it over, with all others that would do, in the order of their arrival. It fails without any.
/// A kind of prop is meant exactly, a kind of actor with all that derive from it.
/// </summary>
public sealed class FindObjectCommand<T>(SearchOption<T> option, Action<T, IReadOnlyList<T>> onFindSuccess) : CommandBase
    where T : StageObjectBase
{
    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        var candidates = FindCandidates(actor);
        var found = option.SearchMethod == ESearchMethod.Random ? candidates.RandomElement() : FindNearest(candidates, actor);
        State = found == null ? EStageCommandState.Failed : EStageCommandState.Success;
        if (found != null)
            onFindSuccess(found, candidates);
    }

    public override CommandData? GetSaveData() => null;

    /// <summary>Of several at the same distance the first one.</summary>
    static T? FindNearest(List<T> candidates, StageObjectBase actor)
    {
        T? nearest = null;
        var shortest = float.MaxValue;
        foreach (var candidate in candidates)
        {
            var distance = Vector2.DistanceSquared(candidate.GetWorldPosition(), actor.GetWorldPosition());
            if (distance >= shortest)
                continue;
            (nearest, shortest) = (candidate, distance);
        }
        return nearest;
    }

    static bool IsOwn(StageObjectBase actor, T candidate) =>
        candidate is StagePropBase && (candidate.ReservedBy == actor || candidate.OwnerInstanceId == actor.InstanceID);

    static bool IsFree(T candidate) => !candidate.IsReserved && (candidate is StageActorBase || !candidate.HasOwner);

    List<T> FindCandidates(StageObjectBase actor)
    {
        var candidates = new List<T>();
        var hasOwn = false;
        foreach (T candidate in ListAll(actor))
        {
            if (candidate == actor || !candidate.IsValid || option.CustomFilter?.Invoke(candidate) == false)
                continue;
            var isOwn = option.Reservable && IsOwn(actor, candidate);
            if (isOwn && !hasOwn)
                candidates.Clear();
            hasOwn |= isOwn;
            if (!option.Reservable || isOwn || (!hasOwn && IsFree(candidate)))
                candidates.Add(candidate);
        }
        return candidates;
    }

    static IEnumerable<StageObjectBase> ListAll(StageObjectBase actor) => typeof(T).IsSubclassOf(typeof(StagePropBase))
        ? actor.Props.GetPropsOfType(typeof(T))
        : actor.Actors.GetActorsOfType(typeof(T));
}
