using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>Everybody with a mind.</summary>
public sealed class DataActor(GameDatabase database)
{
    public IReadOnlyList<SlimeData> SlimeDataList => database.GetDataList<SlimeData>();

    public IReadOnlyList<NpcData> NpcDataList => database.GetDataList<NpcData>();

    public bool TryGetData(string? guid, [NotNullWhen(true)] out SlimeData? data) => database.TryGetDataByGuid(guid, out data);

    public bool TryGetData(string? guid, [NotNullWhen(true)] out NpcData? data) => database.TryGetDataByGuid(guid, out data);
}
