namespace SlimeFarm;

/// <summary>One research: what it gives, what the next step would give, and what that costs.</summary>
public sealed class UISlimeLaboratoryItem : ListCard
{
    readonly Text _textLevelUpEffect = NewValue();
    readonly Text _textLevelUpNextEffect = NewValue();
    readonly Image _next = new("UI/glyph-arrow") { Size = new Vector2(18), Silhouette = Theme.SoftInk };
    readonly Price _textPrice = new() { OwnAlign = Align.Center };
    readonly JellyButton _buttonLevelUp = new() { Height = 58 };
    readonly Text _textMax = new() { Style = Theme.Button, Color = Theme.SoftInk, Align = Align.Center };

    public UISlimeLaboratoryItem()
    {
        Fact.Children.Clear();
        Fact.Add(new Row { Spacing = 8, Align = Align.Center, Children = { _textLevelUpEffect, _next, _textLevelUpNextEffect } });
        Right.Add(_textPrice);
        Right.Add(_buttonLevelUp);
        Right.Add(_textMax);
    }

    /// <param name="item">The research.</param>
    /// <param name="farmLevel">A small farm has to wait with some of them.</param>
    /// <param name="ownedGems">For the colour of the price.</param>
    public void Setup(Data_BuildingSlimeLaboratory.SlimeLaboratoryItem item, int farmLevel, int ownedGems)
    {
        var data = item.Research!;
        var isLocked = item.IsLevelUpAvailable && farmLevel < item.LimitFarmLevel;
        IsLocked = Well.IsLocked = isLocked;
        Well.Picture.Sprite = item.Icon;
        ItemName.Value = item.Name;
        ItemDesc.Value = data.DescLocalized;
        Needs.Visible = isLocked;
        NeedsText.Value = GameLocalization.GetProp_Building("NeedFarmLevel", new TextArgs { ["level"] = item.LimitFarmLevel });
        _textLevelUpEffect.Value = data.DescribeValue(item.EffectValue);
        _textLevelUpNextEffect.Value = data.DescribeEffect(item.NextEffectValue);
        _textLevelUpEffect.Visible = _next.Visible = item.NextEffectValue != item.EffectValue;
        Fact.Visible = !isLocked && _textLevelUpNextEffect.Value != "";
        ShowButton(item, isLocked, ownedGems);
    }

    void ShowButton(Data_BuildingSlimeLaboratory.SlimeLaboratoryItem item, bool isLocked, int ownedGems)
    {
        _textPrice.Visible = _buttonLevelUp.Visible = item.IsLevelUpAvailable && !isLocked;
        _textPrice.Set(item.PriceForLevelup, ownedGems);
        _buttonLevelUp.Name = $"Research{item.EffectType}";
        _buttonLevelUp.Label = GameLocalization.Get("Panel", "FarmHouse.LevelUp");
        _buttonLevelUp.Color = ownedGems >= item.PriceForLevelup ? JellyColor.Leaf : JellyColor.Milk;
        _buttonLevelUp.Clicked = new BM_SlimeLaboratoryLevelup(item).Invoke;
        _buttonLevelUp.Subject = item.Level;
        _textMax.Visible = !item.IsLevelUpAvailable;
        _textMax.Value = GameLocalization.GetProp_Building("Max");
    }

    static Text NewValue() => new() { Style = Theme.Caption, Color = Theme.SoftInk };
}
