namespace SlimeFarm;

/// <summary>Tells the game how the objects of all records are built, how they move, and in which layers they are drawn.</summary>
public static class StageTemplates
{
    /// <summary>Once at the start, before anything is put on the stage.</summary>
    public static void Register()
    {
        StageObjectSortingGroup.Define();
        Animations.Load(Path.Combine(Assets.Folder, "data", "animations.json"));
        BuildingTemplate.Register();
        PropTemplates.Register();
        SlimeTemplate.Register();
        NpcTemplates.Register();
    }
}
