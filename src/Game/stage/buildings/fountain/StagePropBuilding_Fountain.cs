namespace SlimeFarm;

/// <summary>A fountain whose water plays, and whose pool has places for bathers.</summary>
public sealed partial class StagePropBuilding_Fountain : StagePropBuilding_Ambient<Data_BuildingFountain>, IStorageValidatable
{
    readonly List<Transform> _emptySeats = [];
    readonly List<Transform> _reservedSeats = [];

    /// <summary>Not while somebody has a place in the pool, or is just jumping in.</summary>
    public bool CanBeStored(out string reason)
    {
        var isEmpty = _reservedSeats.Count == 0;
        reason = isEmpty ? "" : GameLocalization.GetProp_Building("StoreRefusedFountain");
        return isEmpty;
    }

    public bool IsSeatable() => InstanceData is { } data && Data_BuildingFountainController.IsSeatable(data);

    /// <summary>Keeps any free place in the pool, until it is given back with <see cref="Unseat"/>.</summary>
    public (bool IsFree, Transform? Seat) TryReserveAndGetRandomPoolLocalPos(out Vector2 localPos)
    {
        localPos = Vector2.Zero;
        if (_emptySeats.RandomElement() is not { } seat)
            return (false, null);
        _emptySeats.Remove(seat);
        _reservedSeats.Add(seat);
        localPos = BuildingProp.RootObj.Parent.ToLocal(seat.Position);
        return (true, seat);
    }

    /// <summary>The bather has arrived; false when its place was given back meanwhile, or the pool is full.</summary>
    public bool Seat(Transform seat, StageActorBase actor)
    {
        if (!_reservedSeats.Contains(seat))
            return false;
        Bubbles.Play();
        return InstanceData?.Seat(actor) == true;
    }

    public bool Unseat(Transform seat, StageActorBase actor)
    {
        if (_reservedSeats.Remove(seat))
            _emptySeats.Add(seat);
        if (_reservedSeats.Count == 0)
            Bubbles.Stop();
        return InstanceData?.Unseat(actor) == true;
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        _emptySeats.AddRange(BuildingProp.Viewer.FindAnchors("seat"));
    }

    protected override void OnFirstFrame()
    {
        foreach (var water in Water)
            water.Play();
    }

    /// <summary>The bathers lie before it.</summary>
    protected override void OnBound(Data_BuildingFountain data) =>
        BuildingProp.Viewer.SetSortingGroupOnly(StageObjectSortingGroup.Prop_Building_Back);

    protected override void SetLively(bool isLively) => Jet.Rate = isLively ? LivelyJet : CalmJet;
}
