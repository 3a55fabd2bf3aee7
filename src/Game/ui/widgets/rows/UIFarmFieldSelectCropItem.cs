namespace SlimeFarm;

/// <summary>One crop to choose, with a ribbon when it is the crop of the day, and in the tooltip what it gives, or what opens it.</summary>
public sealed class UIFarmFieldSelectCropItem : PricedCell
{
    const int MostStars = 3;

    readonly UIContentLockComponent _contentLock = new() { LockedAlpha = 1, DisableInteraction = false, ShowToolTip = true };
    readonly Image _bonusTier = new("UI/ribbon") { Size = new Vector2(56), Position = new Vector2(-10, -10), Visible = false };
    readonly UISlimeStarGrade _starGrade = new(20) { Anchors = Anchors.TopRight, Position = new Vector2(-10, -4), Visible = false };

    public UIFarmFieldSelectCropItem()
    {
        Children.Add(_bonusTier);
        Children.Add(_starGrade);
        Children.Add(_contentLock);
        Clicked = () => OnClickItem?.Invoke(CropData!);
    }

    public Action<CropData>? OnClickItem { get; set; }

    public CropData? CropData { get; private set; }

    /// <param name="crop">The crop.</param>
    /// <param name="fields">So many are planted at once; the price is that of all.</param>
    /// <param name="ownedGems">For its colour.</param>
    public void Setup(CropData crop, int fields, int ownedGems)
    {
        CropData = crop;
        var price = fields * crop.GetPricePurhcaseByGem();
        var id = "ui.farmfield.buycrop." + string.Concat(crop.name.Where(char.IsAsciiLetter)).ToLowerInvariant();
        new TutorialUiId(this).ResetId(id);
        Show(crop);
        Price.Set(price, ownedGems);
        _bonusTier.Visible = _starGrade.Visible = false;
        Tip = new UIToolTipTrigger(crop.GetObjectName(), Describe(crop)) { CustomData = new(Crop: crop) };
        Visible = true; // the lock of the crop that was here before may have hidden the cell
        _contentLock.ResetContentId(id);
        ShowLocked(_contentLock.IsLocked);
        if (IsLocked)
            Price.SetFlat(price);
    }

    /// <summary>Marks the crop that its field rewards today.</summary>
    public void SetupBuff(BuffData buff, int tier)
    {
        _bonusTier.Visible = _starGrade.Visible = true;
        _starGrade.SetGrade(Math.Clamp(tier, 1, MostStars));
        Tip = new UIToolTipTrigger(CropData!.GetObjectName(), $"<b>{buff.GetPlantBuffName()}</b>\n{Describe(CropData)}")
        {
            CustomData = new(Crop: CropData),
        };
        _contentLock.ForceUpdateLockState();
    }

    static string Describe(CropData crop)
    {
        var seconds = (int)MathF.Ceiling(1 / crop.GrowRatePerSecond) * crop.PlotCount;
        var nutrition = Services.Get<MasterData>().FoodData.GetFood(crop.GrowResult)?.nutrition ?? crop.nutrition;
        var text = $"""
            {GameLocalization.GetProp_Building("Nutrition")}: {nutrition:0}
            {GameLocalization.GetProp_Building("CropGrowResultCount")}: {crop.PlotCount * crop.GrowResultCount}
            {GameLocalization.GetDefault("Growth Time")}: {TimeUtils.GetRemainTimeString(seconds)}
            """;
        return crop.GrowRatePerSecondInGreenHouse > 0
            ? $"{text}\n* {GameLocalization.GetProp_Building("Can be produced in the greenhouse")}"
            : text;
    }
}
