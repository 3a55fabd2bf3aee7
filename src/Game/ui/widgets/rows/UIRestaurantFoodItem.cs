using System.Text;

namespace SlimeFarm;

/// <summary>One dish on the menu: what it takes, and a button to learn it or to order it.</summary>
public sealed class UIRestaurantFoodItem : HalfCard
{
    readonly Row _ingredients = new() { Spacing = 5 };
    readonly RowPool<IngredientCount> _ingredientCounts;
    readonly Text _textNeeds = new() { Style = Theme.Caption with { Weight = FontWeight.ExtraBold }, Color = Theme.Needs };

    public UIRestaurantFoodItem()
    {
        _ingredientCounts = new RowPool<IngredientCount>(_ingredients, static () => new IngredientCount());
        Facts.Children.Add(_ingredients);
        Facts.Children.Add(_textNeeds);
        Button.Clicked = OnClick_Item;
    }

    public ItemData? UIItemData { get; private set; }

    public void Setup(ItemData item)
    {
        UIItemData = item;
        IsLocked = Well.IsLocked = _textNeeds.Visible = item.IsLockedForFarmLevel;
        Well.ShowsLock = item.IsLockedForRecipe || item.IsLockedForFarmLevel;
        Well.IsPale = !item.HasEverything;
        Well.Picture.Sprite = item.Icon;
        ItemName.Value = item.FoodData.GetObjectName();
        ItemName.Color = IsLocked ? Theme.FlatText : Theme.Ink;
        _textNeeds.Value = GameLocalization.GetProp_Building("NeedFarmLevel", new TextArgs { ["level"] = item.RequiredFarmLevel });
        ShowIngredients(item);
        ShowButton(item);
        Tip = new UIToolTipTrigger(ItemName.Value, Describe(item)) { CustomData = new(Food: item.FoodData) };
    }

    void OnClick_Item()
    {
        var item = UIItemData!;
        if (item.IsLockedForFarmLevel) // first: the kitchen refuses such a recipe without a word
            FindParent<UIViewBase>()?.Presenter.Ctx?.UI.NpcNoti.NeedBuilding_FarmLevel(item.CurrentFarmLevel, item.RequiredFarmLevel);
        else if (item.IsLockedForRecipe)
            new BM_RestaurantBuyRecipe(item.FoodData).Invoke();
        else
        {
            if (!Ui.UsesKeys) // the second half of a double click orders nothing, another Enter does
                Button.Subject = new object();
            new BM_RestaurantStartCooking(item.FoodData, item.ProductAmount).Invoke();
        }
    }

    void ShowIngredients(ItemData item)
    {
        _ingredients.Visible = !IsLocked;
        _ingredientCounts.ReleaseAll();
        foreach (var (type, count) in item.FoodData.CookingIngredients)
            _ingredientCounts.Get().Set(type, NumberUtils.ToWithComma(count * item.ProductAmount), item.HasEnough(type));
    }

    /// <summary>It can always be pressed: an order may wait for its ingredients, and who can't have a dish yet hears why.</summary>
    void ShowButton(ItemData item)
    {
        var food = item.FoodData;
        var isReady = !IsLocked && (item.IsLockedForRecipe ? item.OwnedGems >= food.PriceRecipe1 : item.HasEverything);
        Button.Name = (item.IsLockedForRecipe ? "Learn" : "Cook") + food.name;
        Button.Label = GameLocalization.Get("Panel", item.IsLockedForRecipe ? "Restaurant.Learn" : "Restaurant.Cook");
        Button.Color = isReady ? JellyColor.Leaf : JellyColor.Milk;
        Price.Visible = item.IsLockedForRecipe;
        if (IsLocked)
            Price.SetFlat(food.PriceRecipe1);
        else
            Price.Set(food.PriceRecipe1, item.OwnedGems);
    }

    static string Describe(ItemData item)
    {
        var food = item.FoodData;
        var price = new TextArgs { ["gems"] = NumberUtils.ToWithComma(food.GetPricePurhcaseByGem()) };
        var text = new StringBuilder($"""
            {GameLocalization.GetProp_Building("DishEarns", price)}
            {Word("Nutrition")}: {food.nutrition:0}
            {Word("CropGrowResultCount")}: {NumberUtils.ToWithComma(food.CookingCount * item.ProductAmount)}
            {Word("CookingTime")}: {TimeUtils.GetRemainTimeString(item.CookingSeconds)}, {Word("FastestInTheEvening")}

            * {Word("CookingIngredient")}
            """);
        foreach (var (type, count) in food.CookingIngredients)
        {
            var line = NumberUtils.Times(GameLocalization.GetItemName(type), count * item.ProductAmount);
            text.Append(item.HasEnough(type) ? $"\n{line}" : Line(GameColors.Text.HexAlert, line));
        }
        text.Append('\n');
        if (item.IsLockedForRecipe)
            text.Append(Line(GameColors.Text.HexAlert, Word("hasRecipeString")));
        if (!item.HasEverything)
            text.Append(Line(GameColors.Text.HexAlert, Word("ingredientNotEnoughString")));
        if (item is { IsLockedForRecipe: false, HasEverything: true })
            text.Append(Line(GameColors.Text.HexSuccessDark, Word("cookingPossiblityString")));
        return text.ToString();

        static string Word(string key) => GameLocalization.GetProp_Building(key);

        static string Line(string color, string words) => $"\n<color={color}>{words}</color>";
    }

    /// <summary>A dish as the menu shows it.</summary>
    /// <param name="FoodData">The dish.</param>
    /// <param name="ProductAmount">How many times it would be cooked.</param>
    /// <param name="MaterailInventory">Where the ingredients lie; none without a windmill.</param>
    /// <param name="IsLockedForRecipe">The kitchen does not know it.</param>
    /// <param name="CurrentFarmLevel">Of the farm house.</param>
    /// <param name="OwnedGems">For the colour of the recipe's price.</param>
    /// <param name="CookingSeconds">For all of them, at this time of the day.</param>
    public sealed record ItemData(
        FoodData FoodData, int ProductAmount, GameItemInventory? MaterailInventory, bool IsLockedForRecipe, int CurrentFarmLevel,
        int OwnedGems, int CookingSeconds)
    {
        public Sprite? Icon => FoodData.icon;

        public int RequiredFarmLevel => FoodData.LimitFarmLevel;

        public bool IsLockedForFarmLevel => CurrentFarmLevel < RequiredFarmLevel;

        public bool HasEverything => FoodData.CookingIngredients.Keys.All(HasEnough);

        public bool HasEnough(EItemType type) =>
            MaterailInventory?.HasItem(type, FoodData.CookingIngredients[type] * ProductAmount) == true;
    }
}
