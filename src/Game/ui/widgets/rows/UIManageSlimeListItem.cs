namespace SlimeFarm;

/// <summary>One seat on the farm: a slime, room for one, or the next seat with its price.</summary>
public sealed class UIManageSlimeListItem : Card
{
    readonly SlimeWell _slime = new(104) { Anchors = Anchors.Center };
    readonly Image _favorite = new("UI/heart") { Size = new Vector2(34), Anchors = Anchors.TopRight, Position = new Vector2(-6, 6) };
    readonly Image _emptySeat = new("UI/unknown-slime") { Size = new Vector2(64), Anchors = Anchors.Center, Silhouette = Theme.Line };
    readonly Column _buySeat;
    readonly Price _buySlotCost = new(22);

    public UIManageSlimeListItem()
    {
        _buySeat = new Column
        {
            Anchors = Anchors.Center, Spacing = 8, Align = Align.Center,
            Children = { new Image("UI/glyph-plus") { Size = new Vector2(44), Silhouette = Theme.SoftInk }, _buySlotCost },
        };
        foreach (var part in new Control[] { _slime, _favorite, _emptySeat, _buySeat })
            Children.Add(part);
    }

    public void Refresh(UICommonManageSlimeList.ItemData item, int ownedGems)
    {
        var slime = item.Slime;
        _slime.Visible = slime != null;
        _favorite.Visible = slime?.Context.IsFavorite == true;
        _buySeat.Visible = item.BuySlotCost > 0;
        _emptySeat.Visible = slime == null && !_buySeat.Visible;
        IsLocked = _emptySeat.Visible;
        Name = slime != null ? $"Slime{slime.InstanceID}" : _buySeat.Visible ? "BuySeat" : null;
        Tip = slime != null ? new UIToolTipTrigger("", RichText.Escape(slime.ObjectName)) : null;
        if (slime != null)
            _slime.Show(slime);
        else if (_buySeat.Visible)
            _buySlotCost.Set(item.BuySlotCost, ownedGems);
    }
}
