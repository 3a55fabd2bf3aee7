namespace SlimeFarm;

/// <summary>A slime strolls to one of its favourite buildings.</summary>
public sealed class MoveToFavirotePlaceCommand : WalkCommand
{
    const float Beside = 0.25f;

    protected override float Effort => 0.5f;

    public override CommandData? GetSaveData() => null;

    protected override void SetOut()
    {
        if (FindFavourite() is { } building)
            GoTo(building.GetWorldPosition().OffsetX(-Beside, Beside));
        else
            Cancel();
    }

    /// <summary>One kind is drawn first: a slime that likes benches and fountains is not drawn to benches only because there are many.</summary>
    StagePropBuilding? FindFavourite()
    {
        if (Actor is not StageActor_Slime { SlimeData.FavoriteBuildings: { Count: > 0 } favourites })
            return null;
        return Actor.Props.TryGet(favourites.RandomElement()!.eBuildingType, out var buildings)
            ? buildings.Where(static building => building.IsInstalled).RandomElement()
            : null;
    }
}
