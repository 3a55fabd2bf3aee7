namespace SlimeFarm;

/// <summary>Finds what a lesson names. It looks each time, so nothing that has gone is ever found.</summary>
public static class TutorialTargetRegistry
{
    /// <summary>The shown controls of that id, the foremost first.</summary>
    public static bool TryGetUiTargets(string id, out List<TutorialUiId> targets)
    {
        targets = id.Length == 0 ? [] : [.. Ui.EnumerateVisible().Where(c => c.Name == id).Select(static c => new TutorialUiId(c))];
        return targets.Count > 0;
    }

    /// <summary>The things of that id on the farm, seen or not.</summary>
    public static bool TryGetWorldTarget(string id, out List<TutorialWorldId> targets)
    {
        targets = [];
        if (id.Length == 0 || !Services.Get<ManagerStage>().TryGetCurrent(out var stage))
            return false;
        var things = stage.Data.Actors.GetAll().Concat<StageObjectBase>(stage.Data.Props.GetAll());
        targets.AddRange(things.Select(static thing => thing.Get<TutorialWorldId>()!).Where(known => known?.Id == id));
        return targets.Count > 0;
    }

    /// <summary>The controls of that id, or else the things that can be seen; none when the id is unknown.</summary>
    public static object[]? GetTargetGameObject(string id)
    {
        if (TryGetUiTargets(id, out var controls))
            return [.. controls.Select(static known => known.Control)];
        return TryGetWorldTarget(id, out var things)
            ? [.. things.Select(static known => known.Get<StageObjectBase>()!).Where(static thing => thing.Viewer.Renderer.IsRunning)]
            : null;
    }
}
