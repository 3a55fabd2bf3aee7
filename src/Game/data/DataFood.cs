using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>Everything to eat.</summary>
public sealed class DataFood
{
    readonly GameDatabase _database;
    readonly Dictionary<EItemType, FoodData> _byItem = [];

    public DataFood(GameDatabase database)
    {
        _database = database;
        foreach (var food in DataList)
            _byItem.TryAdd(food.ItemType, food);
    }

    public IReadOnlyList<FoodData> DataList => _database.GetDataList<FoodData>();

    public FoodData? GetFood(EItemType type) => _byItem.GetValueOrDefault(type);

    public bool TryGetData(string? guid, [NotNullWhen(true)] out FoodData? data) => _database.TryGetDataByGuid(guid, out data);
}
