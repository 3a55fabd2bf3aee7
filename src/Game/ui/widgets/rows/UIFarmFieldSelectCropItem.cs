namespace SlimeFarm;

/// <summary>One crop to choose, with a ribbon when it is the crop of the day, and in the tooltip what it gives, or what opens it.</summary>
public sealed class UIFarmFieldSelectCropItem : PricedCell
{
    const int MostStars = 3;

    readonly UIContentLockComponent _contentLock = new() { LockedAlpha = 1, DisableInteraction = false, ShowToolTip = true };
    readonly Image _bonusTier = new("UI/ribbon") { Size = new Vector2(56), Position = new Vector2(-10, -10), Visible = false };
    readonly UISlimeStarGrade _starGrade = new(20) { Anchors = Anchors.TopRight, Position = new Vector2(-10, -4), Visible = false };

    string _description = "";

    public UIFarmFieldSelectCropItem()
    {
        Children.Add(_bonusTier);
        Children.Add(_starGrade);
        Children.Add(_contentLock);
        Clicked = () => OnClickItem?.Invoke(CropData!);
    }

    public Action<CropData>? OnClickItem { get; set; }

    public CropData? CropData { get; private set; }

    /// <summary>Shows what all fields cost that are planted at once.</summary>
    public void Setup(CropData crop, CropYield yield, int ownedGems)
    {
        (CropData, _description) = (crop, Describe(crop, yield));
        var price = yield.Fields * crop.GetPricePurhcaseByGem();
        new TutorialUiId(this).ResetId(crop.ContentId);
        Show(crop);
        Price.Set(price, ownedGems);
        _bonusTier.Visible = _starGrade.Visible = false;
        Tip = new UIToolTipTrigger(crop.GetObjectName(), _description) { CustomData = new(Crop: crop) };
        Visible = true; // the lock of the crop that was here before may have hidden the cell
        _contentLock.ResetContentId(crop.ContentId);
        ShowLocked(_contentLock.IsLocked);
        if (IsLocked)
            Price.SetFlat(price);
    }

    /// <summary>Marks the crop that its field rewards today.</summary>
    public void SetupBuff(BuffData buff, int tier)
    {
        _bonusTier.Visible = _starGrade.Visible = true;
        _starGrade.SetGrade(Math.Clamp(tier, 1, MostStars));
        Tip = new UIToolTipTrigger(CropData!.GetObjectName(), $"<b>{buff.GetPlantBuffName()}</b>\n{_description}")
        {
            CustomData = new(Crop: CropData),
        };
        _contentLock.ForceUpdateLockState();
    }

    static string Describe(CropData crop, CropYield yield)
    {
        var time = TimeUtils.GetRemainTimeStringLocalized((int)MathF.Ceiling(yield.Seconds));
        if (yield.IsFastestByDay)
            time += $", {GameLocalization.GetProp_Building("FastestByDay")}";
        var nutrition = Services.Get<MasterData>().FoodData.GetFood(crop.GrowResult)?.nutrition ?? crop.nutrition;
        var text = $"""
            {GameLocalization.GetProp_Building("Nutrition")}: {nutrition:0}
            {GameLocalization.GetProp_Building("CropGrowResultCount")}: {yield.Count}
            {GameLocalization.GetDefault("Growth Time")}: {time}
            """;
        return crop.GrowRatePerSecondInGreenHouse > 0
            ? $"{text}\n* {GameLocalization.GetProp_Building("Can be produced in the greenhouse")}"
            : text;
    }
}
