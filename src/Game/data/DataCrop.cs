using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>Everything that grows.</summary>
public sealed class DataCrop(GameDatabase database)
{
    public IReadOnlyList<CropData> DataList => database.GetDataList<CropData>();

    public bool TryGetData(string? guid, [NotNullWhen(true)] out CropData? data) => database.TryGetDataByGuid(guid, out data);
}
