namespace SlimeFarm.Engine;

/// <summary>Sorts everything in and below its object as one picture, so that nothing slips between a thing and its parts.</summary>
public sealed class SortingGroup : Sorted
{
    protected override void OnEnabled() => DrawingOrder.Regroup();

    protected override void OnDisabled() => DrawingOrder.Regroup();
}
