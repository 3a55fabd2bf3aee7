namespace SlimeFarm.Playtest;

/// <summary>Buildings and decorations: none goes unless the player wants it, and nothing that was in his hand is forgotten.</summary>
public sealed class Furnishings
{
    /// <summary>The buttons that put a building away, and that agree to a removal.</summary>
    const string Store = "FarmHouse.Store", Agree = "Ok";

    HashSet<string> _standing = [.. Standing], _stored = [.. Stored], _decorations = [.. Decorations];

    static GameStage Farm => Farms.Current;

    static IEnumerable<string> Standing => Buildings.Where(static building => building.IsInstalled).Select(Describe);

    static IEnumerable<string> Stored => Buildings.Where(static building => !building.IsInstalled).Select(Describe);

    static IEnumerable<string> Decorations => Farm.Data.Props.GetPropsOfType<StagePropDecoration>().Select(Describe);

    /// <summary>Without the fence, which comes anew with every wider ground.</summary>
    static IEnumerable<StagePropBuilding> Buildings =>
        Farm.Data.Props.GetPropsOfType<StagePropBuilding>().Where(static building => building.Data.ShouldPersist);

    /// <summary>The farm is at rest: says what has gone, or was left behind, since it was the last time.</summary>
    /// <param name="pressed">The names of all buttons that were pressed meanwhile.</param>
    public string? Close(IReadOnlySet<string> pressed)
    {
        var (standing, stored, decorations) = (Standing.ToHashSet(), Stored.ToHashSet(), Decorations.ToHashSet());
        var fault = Tell(_standing.Concat(_stored).Except(standing).Except(stored), "is gone")
            ?? (pressed.Contains(Store) ? null : Tell(_standing.Intersect(stored), "lies in the store, though nobody has put it there"))
            ?? (pressed.Contains(Agree) ? null : Tell(_decorations.Except(decorations), "is gone, though nobody has agreed to that"))
            ?? Tell(FindPictures(), "hangs about, though nothing is being placed");
        (_standing, _stored, _decorations) = (standing, stored, decorations);
        return fault;
    }

    static string? Tell(IEnumerable<string> things, string trouble) => things.FirstOrDefault() is { } thing ? $"{thing} {trouble}" : null;

    /// <summary>The farm has every kind of building, so that no outline invites to build one.</summary>
    static IEnumerable<string> FindPictures() => Farm.View.GOObjectContainer.GetAllInChildren<PlacementPreview>(includeInactive: true)
        .Select(static picture => $"the picture of a {(picture as StagePropBuilding_Preview)?.PreviewBuildingType.ToString() ?? "thing"}");

    /// <summary>A level-up leaves a building what it is.</summary>
    static string Describe(StagePropBase prop) =>
        $"{(prop as StagePropBuilding)?.BuildingType.ToString() ?? prop.Data.title} #{prop.InstanceID}";
}
