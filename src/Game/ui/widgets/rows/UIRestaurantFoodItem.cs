using System.Text;

namespace SlimeFarm;

/// <summary>One dish on the menu: what it takes, and a button to learn it or to order it.</summary>
public sealed class UIRestaurantFoodItem : HalfCard
{
    readonly Row _ingredients = new() { Spacing = 14 };
    readonly RowPool<IngredientCount> _ingredientCounts;
    readonly Text _textNeeds = new() { Style = Theme.Caption with { Weight = FontWeight.ExtraBold }, Color = Theme.Needs };

    public UIRestaurantFoodItem()
    {
        _ingredientCounts = new RowPool<IngredientCount>(_ingredients, static () => new IngredientCount());
        Facts.Children.Add(_ingredients);
        Facts.Children.Add(_textNeeds);
    }

    public void Setup(ItemData item)
    {
        var food = item.FoodData;
        var isLocked = item.IsLockedForRecipe && item.IsLockedForFarmLevel;
        IsLocked = Well.IsLocked = isLocked;
        Well.Picture.Sprite = food.icon;
        ItemName.Value = food.GetObjectName();
        ItemName.Color = isLocked ? Theme.FlatText : Theme.Ink;
        _ingredients.Visible = !isLocked;
        _textNeeds.Visible = isLocked;
        _textNeeds.Value = GameLocalization.GetProp_Building("NeedFarmLevel", new TextArgs { ["level"] = food.LimitFarmLevel });
        ShowIngredients(item);
        ShowButton(item, isLocked);
        Well.Tip = new UIToolTipTrigger(food.GetObjectName(), Describe(item)) { CustomData = new(Food: food) };
    }

    void ShowIngredients(ItemData item)
    {
        _ingredientCounts.ReleaseAll();
        foreach (var (type, count) in item.FoodData.CookingIngredients)
            _ingredientCounts.Get().Set(type, NumberUtils.ToWithComma(count * item.ProductAmount), item.HasEnough(type));
    }

    /// <summary>An order may wait for its ingredients, and who is too poor for a recipe hears where gems come from.</summary>
    void ShowButton(ItemData item, bool isLocked)
    {
        var food = item.FoodData;
        var mayPress = item.IsLockedForRecipe ? item.OwnedGems >= food.PriceRecipe1 : item.HasEverything;
        Button.Name = (item.IsLockedForRecipe ? "Learn" : "Cook") + food.name;
        Button.Label = GameLocalization.Get("Panel", item.IsLockedForRecipe ? "Restaurant.Learn" : "Restaurant.Cook");
        Button.Enabled = !isLocked;
        Button.Color = mayPress ? JellyColor.Leaf : JellyColor.Milk;
        Button.Clicked = item.IsLockedForRecipe
            ? new BM_RestaurantBuyRecipe(food).Invoke
            : new BM_RestaurantStartCooking(food, item.ProductAmount).Invoke;
        Price.Visible = item.IsLockedForRecipe;
        if (isLocked)
            Price.SetFlat(food.PriceRecipe1);
        else
            Price.Set(food.PriceRecipe1, item.OwnedGems);
    }

    static string Describe(ItemData item)
    {
        var food = item.FoodData;
        var text = new StringBuilder($"""
            {Word("Nutrition")}: {food.nutrition:0}
            {Word("CropGrowResultCount")}: x {NumberUtils.ToWithComma(food.CookingCount * item.ProductAmount)}
            {Word("CookingTime")}: {TimeUtils.GetRemainTimeString((int)food.CookingTime)}

            {Word("CookingIngredient")}
            """);
        foreach (var (type, count) in food.CookingIngredients)
            text.Append($"\n{GameLocalization.GetItemName(type)} x {NumberUtils.ToWithComma(count * item.ProductAmount)}");
        var problem = item.IsLockedForRecipe ? "hasRecipeString" : item.HasEverything ? null : "ingredientNotEnoughString";
        return text.Append($"\n\n<b>{Word(problem ?? "cookingPossiblityString")}</b>").ToString();

        static string Word(string key) => GameLocalization.GetProp_Building(key);
    }

    /// <summary>A dish as the menu shows it.</summary>
    /// <param name="FoodData">The dish.</param>
    /// <param name="ProductAmount">How many times it would be cooked.</param>
    /// <param name="MaterailInventory">Where the ingredients lie; none without a windmill.</param>
    /// <param name="IsLockedForRecipe">The kitchen does not know it.</param>
    /// <param name="IsLockedForFarmLevel">The farm house is too small for it.</param>
    /// <param name="OwnedGems">For the colour of the recipe's price.</param>
    public sealed record ItemData(
        FoodData FoodData, int ProductAmount, GameItemInventory? MaterailInventory, bool IsLockedForRecipe, bool IsLockedForFarmLevel,
        int OwnedGems)
    {
        public bool HasEverything => FoodData.CookingIngredients.Keys.All(HasEnough);

        public bool HasEnough(EItemType type) =>
            MaterailInventory?.HasItem(type, FoodData.CookingIngredients[type] * ProductAmount) == true;
    }
}
