namespace SlimeFarm;

/// <summary>Keeps the saved records of one kind of thing on the farm. What it knows of the running stage comes after each load.</summary>
public abstract class Data_ControllerBase
{
    protected GameStageContext? _gameStageContext;

    protected GameStage? CurrentStage => _gameStageContext?.Stage;

    protected MasterData MasterData => _gameStageContext!.Data.MasterData;

    public void SetStageContext(GameStageContext context) => _gameStageContext = context;

    /// <summary>Once a game second, for the kinds that the contents tick.</summary>
    public virtual void OnTickSec_ForSlowUpdate(float deltaTime) { }

    /// <summary>Mends the records after a load.</summary>
    public virtual void AfterLoadToFile() { }
}

/// <summary>Keeps the records in a table; one that is missing is made when somebody first asks for it.</summary>
public abstract class Data_ControllerBase<T> : Data_ControllerBase where T : class, new()
{
    /// <summary>By the id of the building or slime they belong to, or by whatever the kind counts.</summary>
    public Dictionary<int, T> DataInstanceDic { get; set; } = [];

    public T? GetInstanceData(int instanceId) => DataInstanceDic.GetValueOrDefault(instanceId);

    /// <summary>None without a running stage, or when the new record cannot be filled.</summary>
    public T? GetOrAddInstanceData(int instanceId)
    {
        if (CurrentStage == null)
            return null;
        if (DataInstanceDic.TryGetValue(instanceId, out var known))
            return known;
        try
        {
            var made = DataInstanceDic[instanceId] = new T();
            OnNewInstanceGenerated(instanceId, made);
            return made;
        }
        catch (Exception e)
        {
            Log.Exception(e, $"{GetType().Name} cannot fill the record of {instanceId}");
            return null;
        }
    }

    public bool Remove(int instanceId) => DataInstanceDic.Remove(instanceId);

    public bool HasInstance(int instanceId) => DataInstanceDic.ContainsKey(instanceId);

    /// <summary>Gives a new record its first values.</summary>
    protected virtual void OnNewInstanceGenerated(int instanceId, T newInstance) { }
}
