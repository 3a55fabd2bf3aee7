namespace SlimeFarm;

/// <summary>One of the gifts between which the player chooses.</summary>
public sealed class UIComponentDailyGiftItem : DialogFrame
{
    readonly Well _picture = new(room: 16) { Size = new Vector2(220), FrameWidth = 8, OwnAlign = Align.Center };
    readonly Text _textName = new() { Style = Theme.Name, Color = Theme.Ink, Align = Align.Center, OwnAlign = Align.Center };
    readonly Pill _textContent = new() { OwnAlign = Align.Center };
    readonly Text _textDesc = new() { Style = Theme.Body, Color = Theme.SoftInk, Align = Align.Center, OwnAlign = Align.Center };

    public UIComponentDailyGiftItem()
    {
        IsFocusScope = false;
        Width = 350;
        Children.Add(new Column
        {
            Anchors = Anchors.Fill, Padding = new Edges(28, 32, 28, 32), Spacing = 14, Align = Align.Stretch,
            Children = { _picture, _textName, _textContent, _textDesc, new Control { Grow = 1 }, Button_Select },
        });
    }

    public JellyButton Button_Select { get; } = new() { Color = JellyColor.Leaf, Height = 70 };

    public void Setup(int optionIndex, int dayIndex, DailyGiftOptionState option)
    {
        Button_Select.Name = $"Gift{optionIndex}";
        Button_Select.Label = GameLocalization.Get("Panel", "Garden.TakeIt");
        Button_Select.Clicked = () =>
        {
            Services.Get<ManagerSound>().PlayUI("DailyGiftSelect");
            UIMessageBroker.Publish(
                new BM_UIComponentDailyGiftItem(BM_UIComponentDailyGiftItem.ECommand.SelectDailyGift, dayIndex, optionIndex));
        };
        var data = Services.Get<MasterData>();
        if (!data.TryGetDataByGuid<DailyGiftGroup>(option.GiftGroupGuid, out var gift))
            return;
        data.ActorData.TryGetData(option.SpecificSlimeGuid, out SlimeData? slime);
        data.FoodData.TryGetData(option.SpecificFoodGuid, out var food);
        _picture.Picture.Sprite = gift.icon ?? slime?.icon ?? food?.icon;
        _picture.Frame = gift.Rarity == ERarity.Common ? null : Theme.Of(gift.Rarity);
        _textName.Value = gift.GetName();
        _textDesc.Value = gift.GetDesc();
        _textContent.Value = slime?.GetObjectName()
            ?? (food != null ? NumberUtils.Times(food.GetObjectName(), option.Amount) : Describe(gift));
        _textContent.Visible = _textContent.Value != "";
    }

    /// <summary>What exactly is inside, or how long a visitor stays at least; kindnesses need no number.</summary>
    static string Describe(DailyGiftGroup gift) => gift.GroupType is EDailyGiftGroup.SummonHappy or EDailyGiftGroup.SummonRobotCleaner
        ? GameLocalization.Get("Panel", gift.MinAmount == 1 ? "Gift.OneDay" : "Gift.Days", new TextArgs { ["days"] = gift.MinAmount })
        : string.Join(", ", gift.ItemRewards.Select(static item => item.Key == EItemType.Gem
            ? GameLocalization.Get("Panel", "Gift.Gems", new TextArgs { ["count"] = NumberUtils.ToWithComma(item.Value) })
            : NumberUtils.Times(GameLocalization.GetItemName(item.Key), item.Value)));
}
