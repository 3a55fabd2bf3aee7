namespace SlimeFarm.Engine;

/// <summary>Sorts everything in and below its object as one picture, so that nothing slips between a thing and its parts.</summary>
public sealed class SortingGroup : Sorted
{
    /// <summary>Does not sort with the group around it but with the whole stage: a note over a house lies before all houses.</summary>
    public bool SortsAlone { get; init; }

    protected override void OnEnabled() => DrawingOrder.Regroup();

    protected override void OnDisabled() => DrawingOrder.Regroup();
}
