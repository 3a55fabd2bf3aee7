namespace SlimeFarm;

/// <summary>The foods that a slime loves.</summary>
public sealed class UIToolTipSimplePreferSlime() : UIToolTipSection("Tooltip.Loves", FoodWidth)
{
    const float FoodWidth = 48;

    public void Setup(SlimeData data)
    {
        RefreshForce();
        Icons.ReleaseAll();
        foreach (var food in data.EvolveFavorieFoodExp.Keys)
            Icons.Get().Setup(food.icon, FoodWidth);
        Show(Icons.Taken.Count > 0);
    }
}
