namespace SlimeFarm;

/// <summary>Looks after the farm's saved contents: begins them, takes them over from a save, and lets the controllers live.</summary>
public sealed class GameStageDataContents(GameStageData parent)
{
    Data_ControllerBase[] _ticked = [];

    public GameStageDataContent Context { get; private set; } = new();

    /// <summary>The ground is counted as deep as it is wide.</summary>
    public int StageGroundHeight => Context.StageGroundSize;

    /// <summary>A new farm has the size that the content gives it.</summary>
    public void Initialize()
    {
        var definition = parent.MasterData.StageDefinitionData.Current;
        Context = new GameStageDataContent
        {
            StageGroundSize = definition.GroundSize,
            StageGroundSizeMax = definition.GroundSizeMax,
        };
    }

    public void ApplyLoadedContext(GameStageDataContent? loaded)
    {
        Context = loaded ?? new GameStageDataContent();
        ApplyAfterLoadFixups();
    }

    public void RegisterTimeEvent()
    {
        UnregisterTimeEvent();
        Services.Get<ManagerTime>().SlowUpdateTicker.OnTickSec += OnTickSec;
    }

    public void UnregisterTimeEvent() => Services.Get<ManagerTime>().SlowUpdateTicker.OnTickSec -= OnTickSec;

    /// <summary>The items of one object; the same inventory every time, empty at first.</summary>
    public GameItemInventory GetInventory(int instanceId)
    {
        if (!Context.StageObjectInventory.TryGetValue(instanceId, out var inventory))
            Context.StageObjectInventory[instanceId] = inventory = new GameItemInventory();
        return inventory;
    }

    /// <summary>The saved objects stand on the farm again.</summary>
    public void OnObjectsLoaded()
    {
        foreach (var controller in Context.AfterObjects)
            controller.AfterLoadToFile();
    }

    public bool IsAvailableGroundSizeup() => Context.StageGroundSize < Context.StageGroundSizeMax;

    /// <summary>All controllers know the stage before the first of them begins to work.</summary>
    void ApplyAfterLoadFixups()
    {
        foreach (var controller in Context.InLoadOrder.Concat(Context.AfterObjects))
            controller.SetStageContext(parent.GetContext());
        foreach (var controller in Context.InLoadOrder)
            controller.AfterLoadToFile();
        Context.SlimeAdoptionController.GetOrAddInstanceData(Data_SlimeAdoptionController.RecordId);
        _ticked = Context.InTickOrder;
    }

    /// <summary>One broken kind of building does not stop the others.</summary>
    void OnTickSec(float delta)
    {
        foreach (var controller in _ticked)
        {
            try
            {
                controller.OnTickSec_ForSlowUpdate(delta);
            }
            catch (Exception e)
            {
                Log.Exception(e, $"A second of {controller.GetType().Name} failed");
            }
        }
    }
}
