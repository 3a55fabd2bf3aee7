namespace SlimeFarm;

/// <summary>One ingredient: its picture and a number. Colour and a sign tell whether there is enough.</summary>
public sealed class IngredientCount : Row
{
    readonly Image _icon = new() { Size = new Vector2(38) };
    readonly Image _mark = new() { Size = new Vector2(21), Anchors = Anchors.BottomRight, Position = new Vector2(9, 6) };
    readonly Text _count = new() { Style = Theme.Caption with { Weight = FontWeight.ExtraBold } };

    public IngredientCount()
    {
        Align = Align.Center;
        Spacing = 11;
        Add(_icon).Add(_mark);
        Add(_count);
    }

    /// <param name="type">The ingredient.</param>
    /// <param name="count">What stands beside it.</param>
    /// <param name="isEnough">None where nothing is asked of the player.</param>
    public void Set(EItemType type, string count, bool? isEnough)
    {
        _icon.Sprite = Services.Get<MasterData>().PropData.TryGetItemData(type, out var item) ? item.icon : null;
        _count.Value = count;
        _count.Color = isEnough switch { true => Theme.Success, false => Theme.Alert, null => Theme.SoftInk };
        _mark.Sprite = isEnough == null ? null : Assets.Sprite(isEnough.Value ? "UI/mark-enough" : "UI/mark-missing");
    }
}
