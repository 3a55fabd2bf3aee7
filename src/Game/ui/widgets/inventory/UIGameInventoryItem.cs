namespace SlimeFarm;

/// <summary>One thing that a building keeps, and how much of it.</summary>
public sealed class UIGameInventoryItem : PictureCell
{
    readonly Pill _textItemCount;

    public UIGameInventoryItem() : this(new Pill()) { }

    UIGameInventoryItem(Pill count) : base(count)
    {
        _textItemCount = count;
        Clicked = OnClick_Item;
    }

    public event Action<UIGameInventoryItem>? OnEventClickItem;

    public UIInventoryItemData? ItemData { get; private set; }

    /// <summary>In pixels of the window.</summary>
    public Vector2 IconWorldPosition => Well.ToScreen(Well.Size / 2);

    public void Setup(UIInventoryItemData data, Action<UIGameInventoryItem> onClick)
    {
        (ItemData, OnEventClickItem) = (data, onClick);
        Refresh();
    }

    public void Refresh()
    {
        if (ItemData is not { } item)
            return;
        Name = "TakeFood" + item.Food.name;
        Show(item.Food);
        _textItemCount.Value = $"x {NumberUtils.ToWithComma(item.ItemCount)}";
        Well.IsPale = item.ItemCount == 0;
        IsSelected = item.Selected;
    }

    /// <param name="text">With its title.</param>
    /// <param name="customData">A food tells who loves it, a crop whom it attracts.</param>
    public void SetToolTipText(string text, object? customData) =>
        Tip = new UIToolTipTrigger("", text) { CustomData = new(Crop: customData as CropData, Food: customData as FoodData) };

    public void OnClick_Item()
    {
        if (ItemData != null)
            OnEventClickItem?.Invoke(this);
    }

    /// <summary>A food in a store; it is selected while it hangs from the pointer.</summary>
    public sealed record UIInventoryItemData(FoodData Food, int ItemCount, bool Selected)
    {
        public EItemType ItemType => Food.ItemType;
    }
}
