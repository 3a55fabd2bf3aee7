namespace SlimeFarm;

/// <summary>A kind of record of which the stage uses one. There is one farm, so the current record is the default one.</summary>
public abstract class DataStage<T>(GameDatabase database) where T : Record
{
    public T Default { get; } = database.GetDefault<T>();

    public T Current => Default;
}

/// <summary>The laws of life on the farm.</summary>
public sealed class DataStageEnv(GameDatabase database) : DataStage<StageEnv>(database);

/// <summary>How a new farm begins.</summary>
public sealed class DataStageDefinition(GameDatabase database) : DataStage<StageDefinitionData>(database);
