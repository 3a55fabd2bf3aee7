namespace SlimeFarm;

/// <summary>A cell of a shop. It reports a click, and whoever hears of it decides whether the cell is selected.</summary>
public abstract class ShopCell<TCell, TItem> : PricedCell where TCell : ShopCell<TCell, TItem> where TItem : ShopCell<TCell, TItem>.Offer
{
    protected ShopCell() => Clicked = OnClick_Item;

    public event Action<TCell>? OnEventClickItem;

    public TItem? ItemData { get; private set; }

    public void Refresh(TItem itemData)
    {
        ItemData = itemData;
        Fill(itemData);
        IsSelected = itemData.Selected;
    }

    public void OnClick_Item()
    {
        OnEventClickItem?.Invoke((TCell)this);
        IsSelected = ItemData?.Selected == true;
    }

    protected abstract void Fill(TItem itemData);

    /// <summary>What a cell has on sale.</summary>
    public abstract record Offer
    {
        public bool Selected { get; set; }
    }
}
