namespace SlimeFarm;

/// <summary>The foods that a slime loves.</summary>
public sealed class FavoriteFoods : Row
{
    readonly RowPool<UIFavoriteFoodItem> _pool;

    public FavoriteFoods()
    {
        (Spacing, Align, OwnAlign) = (8, Align.Center, Align.Center);
        _pool = new RowPool<UIFavoriteFoodItem>(this, static () => new UIFavoriteFoodItem());
    }

    public IReadOnlyList<UIFavoriteFoodItem> Show(IEnumerable<FoodData> foods)
    {
        _pool.ReleaseAll();
        foreach (var food in foods)
            _pool.Get().Setup(food);
        Visible = _pool.Taken.Count > 0;
        return _pool.Taken;
    }
}
