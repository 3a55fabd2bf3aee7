namespace SlimeFarm;

/// <summary>A dish that can be a trap's bait, and how many of it there are. One that has run out is pale.</summary>
public sealed class UITrapFoodItem : CaptionedButton
{
    int _count;

    public UITrapFoodItem(FoodData foodData, int itemCount) : base(foodData.icon?.Key ?? "Food/" + foodData.name, foodData.title)
    {
        FoodData = foodData;
        ButtonTip = new UIToolTipTrigger(foodData.GetObjectName(), DescribeWait(foodData)) { CustomData = new(Food: foodData) };
        SetCount(itemCount);
    }

    public FoodData FoodData { get; }

    protected override string Text => $"x {NumberUtils.ToWithComma(_count)}";

    public void SetCount(int itemCount)
    {
        _count = itemCount;
        AllInOneShaderUtil.Pale(IconEffects, itemCount < 1);
        Refresh();
    }

    static string DescribeWait(FoodData food) =>
        GameLocalization.Get("Panel", "Trap.Wait", new TextArgs { ["time"] = TimeUtils.GetRemainTimeString((int)food.AttractTime) });
}
