namespace SlimeFarm;

/// <summary>Climbs onto a roof for a long nap and hops down again.</summary>
public sealed class SleepAtRoofCommand : CompositeCommand
{
    readonly MoveToNearstRoofTop _climb = new();

    public override CommandData? GetSaveData() => null;

    protected override void Begin()
    {
        Steps.Enqueue(_climb);
        Steps.Enqueue(new SleepCommandForDuration(Rng.Shared.Range(45, 61)));
        Steps.Enqueue(new MoveToGroundFromRoofTop());
        Steps.Enqueue(new IntervalCommand(2));
    }

    /// <summary>The player may take the house away meanwhile.</summary>
    protected override void Watch()
    {
        if (_climb.Building is { IsValid: false } or { IsInstalled: false })
            Cancel();
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        _climb.LeaveRoof();
        if (!hasSucceeded && Actor.Perch != null)
            Actor.HopToGround();
    }
}
