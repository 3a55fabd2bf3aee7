namespace SlimeFarm;

/// <summary>
/// Everything that one farm knows: who and what stands on it, its contents, its player. It becomes the farm's save and comes back from it.
/// </summary>
public sealed class GameStageData : GameStageBase
{
    readonly List<StageObjectRoot> _ordered = [];

    /// <summary>Saved objects that this game cannot make. They are written back: their records may return.</summary>
    readonly List<StageObjectRestoreDataBase> _unknown = [];

    public GameStageData(GameStage stage, MasterData masterData) : base(stage)
    {
        MasterData = masterData;
        Actors = new GameStageDataActors(this);
        Props = new GameStageDataProps(this);
        Player = new GameStageDataPlayer(this);
        Contents = new GameStageDataContents(this);
    }

    public MasterData MasterData { get; }

    public GameStageDataActors Actors { get; }

    public GameStageDataContents Contents { get; }

    public GameStageDataPlayer Player { get; }

    public GameStageDataProps Props { get; }

    public GameStageDataForUISetting UISetting { get; } = new();

    /// <summary>Begins a new farm.</summary>
    public void Initialize()
    {
        _unknown.Clear();
        Player.Initialize();
        Contents.Initialize();
        UISetting.Initialize();
    }

    /// <summary>From now on everything on the farm lives with the simulation's clock: actors first, then props, then buildings.</summary>
    public void RegisterTimeEvent()
    {
        Actors.RegisterTimeEvent();
        Props.RegisterTimeEvent();
        Contents.RegisterTimeEvent();
    }

    /// <summary>A farm that cannot be written leaves no root in the file; the keeper of the slots sees that.</summary>
    public void SaveToFile(SaveFile file)
    {
        try
        {
            foreach (var root in _ordered.ToArray())
                root.CreateNow();
            file.Set(StageSaveLoadManager.SaveRootKey, new GameStageDataSaveRoot
            {
                Actors = [.. Actors.BuildRestoreDataList(), .. _unknown.OfType<StageActorRestoreData>()],
                Contents = Contents.Context,
                Player = Player.Context,
                Props = [.. Props.BuildRestoreDataList(), .. _unknown.OfType<StagePropRestoreData>()],
                UISetting = UISetting.Context,
            });
        }
        catch (Exception e)
        {
            Log.Exception(e, "Copying the farm into its save failed");
        }
    }

    /// <summary>Takes over the contents, the player and the settings. The objects are still to be made from the returned root.</summary>
    public GameStageDataSaveRoot? LoadDataFromFile(SaveFile file)
    {
        try
        {
            if (!file.Has(StageSaveLoadManager.SaveRootKey))
                return null;
            var root = file.Get<GameStageDataSaveRoot>(StageSaveLoadManager.SaveRootKey);
            SeparateTwins(root.Actors);
            SeparateTwins(root.Props);
            UISetting.ApplyLoadedContext(root.UISetting);
            Contents.ApplyLoadedContext(root.Contents);
            Player.ApplyLoadedContext(root.Player);
            return root;
        }
        catch (Exception e) when (!MemoryTrouble.Is(e)) // that says nothing about the save
        {
            Log.Exception(e, "Reading the farm from its save failed");
            return null;
        }
    }

    public void KeepUnknown(StageObjectRestoreDataBase saved)
    {
        Log.Warning($"The save holds '{saved.ObjectName}', which this game cannot make: {saved.InitialStageObjectDataGuid}");
        _unknown.Add(saved);
    }

    /// <summary>It does not come back with its record.</summary>
    public void DropUnknown(int instanceId) => _unknown.RemoveAll(saved => saved.InstanceId == instanceId);

    public void UnregisterStageObject(StageObjectBase? stageObject) => stageObject?.Despawn();

    public override void Dispose()
    {
        base.Dispose();
        Contents.UnregisterTimeEvent();
        Actors.UnregisterTimeEvent();
        Props.UnregisterTimeEvent();
        Player.Clear();
    }

    /// <summary>Of two objects with one id, the second would take the place of the first.</summary>
    static void SeparateTwins(IEnumerable<StageObjectRestoreDataBase> objects)
    {
        var ids = new HashSet<int>();
        foreach (var saved in objects)
        {
            if (ids.Add(saved.InstanceId))
                continue;
            Log.Warning($"The save holds a second object with the id {saved.InstanceId}: '{saved.ObjectName}' gets a new one.");
            ids.Add(saved.InstanceId = Services.Get<StageObjectIDGen>().GetNextId(StageObjectIDGen.Nomanaged));
        }
    }

    /// <summary>Begins an object. It is made in the next frame, so that saved data and a reserver can still be handed in.</summary>
    internal StageObjectRoot CreateRoot(StageObjectData data, Transform parent, NavMap navMap, Vector2 localPosition, Vector2 initialScale)
    {
        var root = new SceneObject(data.name, parent.Object).Add<StageObjectRoot>();
        root.Init(data, parent, navMap, this, localPosition, initialScale);
        _ordered.RemoveAll(static earlier => !earlier.IsComing);
        _ordered.Add(root);
        return root;
    }
}
