using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>Everything on the stage that has no mind.</summary>
public sealed class DataProp
{
    readonly GameDatabase _database;
    readonly Dictionary<(EBuildingType Kind, int Level), BuildingData> _buildings = [];
    readonly Dictionary<EItemType, StagePropData> _items = [];

    public DataProp(GameDatabase database)
    {
        _database = database;
        foreach (var prop in database.GetDataList<StagePropData>())
        {
            if (prop is BuildingData building)
                _buildings[(building.eBuildingType, building.BuildingLevel)] = building;
            if (prop.ItemType != EItemType.None)
                _items[prop.ItemType] = prop;
        }
    }

    public bool TryGetDataList<T>(out IReadOnlyList<T> list) where T : StagePropData => _database.TryGetDataList(out list);

    public bool TryGetData(string? guid, [NotNullWhen(true)] out StagePropData? data) => _database.TryGetDataByGuid(guid, out data);

    public bool TryGetBuildingData(EBuildingType buildingType, int buildingLevel, [NotNullWhen(true)] out BuildingData? data) =>
        _buildings.TryGetValue((buildingType, buildingLevel), out data);

    /// <summary>The record that an item stands for.</summary>
    public bool TryGetItemData(EItemType itemType, [NotNullWhen(true)] out StagePropData? data) => _items.TryGetValue(itemType, out data);

    public bool TryGetDecorationData(string title, [NotNullWhen(true)] out DecorationData? data)
    {
        data = _database.GetDataList<DecorationData>().FirstOrDefault(decoration => decoration.title == title);
        return data != null;
    }

    public bool TryGetDecorationDataByGuid(string? guid, [NotNullWhen(true)] out DecorationData? data) =>
        _database.TryGetDataByGuid(guid, out data);
}
