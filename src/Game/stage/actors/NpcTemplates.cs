namespace SlimeFarm;

/// <summary>How everybody is put together who is no slime. A new kind gets its line here.</summary>
public static class NpcTemplates
{
    static readonly Dictionary<string, Action<SceneObject, NpcData>> Kinds = new()
    {
        ["Butterfly"] = VisitorTemplate.BuildButterfly,
        ["Firefly"] = VisitorTemplate.BuildFirefly,
        ["Happy"] = HelperTemplate.BuildDog,
        ["Buddy"] = HelperTemplate.BuildDog,
        ["RobotCleaner"] = HelperTemplate.BuildRobotCleaner,
    };

    public static void Register() => Templates.Register<NpcData>(static data =>
        Kinds.TryGetValue(data.ObjectName, out var build) ? new Template(data.title, thing => build(thing, data)) : null);
}
