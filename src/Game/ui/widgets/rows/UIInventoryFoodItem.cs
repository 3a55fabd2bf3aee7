namespace SlimeFarm;

/// <summary>One food that a building keeps, and how much of it.</summary>
public sealed class UIInventoryFoodItem : PictureCell
{
    readonly Pill _textItemCount;
    GameItemInventory? _store;

    public UIInventoryFoodItem() : this(new Pill()) { }

    UIInventoryFoodItem(Pill count) : base(count)
    {
        _textItemCount = count;
        Clicked = () => new BM_TakeFoodOut(_store!, Food!).Invoke();
    }

    public FoodData? Food { get; private set; }

    public void Setup(GameItemInventory store, FoodData food)
    {
        (_store, Food) = (store, food);
        Name = "TakeFood" + food.name;
        Show(food);
        _textItemCount.Value = $"x {NumberUtils.ToWithComma(store.GetItemCount(food.ItemType))}";
        Tip = Describe(food);
    }

    internal static UIToolTipTrigger Describe(FoodData food) =>
        new(food.GetObjectName(), $"{food.GetObjectDesc()}\n{GameLocalization.GetProp_Building("Nutrition")}: {food.nutrition:0}")
        {
            CustomData = new(Food: food),
        };
}
