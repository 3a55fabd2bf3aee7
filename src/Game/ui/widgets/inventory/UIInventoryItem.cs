namespace SlimeFarm;

/// <summary>A plain line for any list of items: picture, name and count.</summary>
public sealed class UIInventoryItem : Row
{
    readonly Image _imageIcon = new() { Size = new Vector2(48) };
    readonly Text _textItemName = new() { Style = Theme.Body, Color = Theme.Ink, Grow = 1 };
    readonly Text _textItemCount = new() { Style = Theme.Body, Color = Theme.SoftInk };

    public UIInventoryItem()
    {
        (Spacing, Align) = (12, Align.Center);
        Add(_imageIcon);
        Add(_textItemName);
        Add(_textItemCount);
    }

    /// <summary>An item that the game does not know leaves the line blank.</summary>
    public void Refresh(EItemType type, int count)
    {
        Services.Get<MasterData>().PropData.TryGetItemData(type, out var item);
        _imageIcon.Sprite = item?.icon;
        _textItemName.Value = item?.GetObjectName() ?? "";
        _textItemCount.Value = item == null ? "" : $"{count}";
    }
}
