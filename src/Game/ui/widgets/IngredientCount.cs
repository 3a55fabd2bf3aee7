namespace SlimeFarm;

/// <summary>One ingredient: its picture, and a number that warns when there is not enough.</summary>
public sealed class IngredientCount : Row
{
    readonly Image _icon = new() { Size = new Vector2(30) };
    readonly Text _count = new() { Style = Theme.Caption with { Weight = FontWeight.ExtraBold } };

    public IngredientCount()
    {
        Align = Align.Center;
        Spacing = 4;
        Children.Add(_icon);
        Children.Add(_count);
    }

    public void Set(EItemType type, string count, bool isEnough)
    {
        _icon.Sprite = Services.Get<MasterData>().PropData.TryGetItemData(type, out var item) ? item.icon : null;
        _count.Value = count;
        _count.Color = isEnough ? Theme.Success : Theme.Alert;
    }
}
