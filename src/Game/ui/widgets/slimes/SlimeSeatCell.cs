namespace SlimeFarm;

/// <summary>One seat: a slime, room for one, or a seat that is still to be bought. The slime bows when its gems are taken.</summary>
public abstract class SlimeSeatCell : Card
{
    const float ChosenScale = 1.25f;

    readonly SlimeWell _slime = new(88) { Anchors = Anchors.Center, Position = new Vector2(0, -8) };
    readonly UISlimeStarGrade _stars = new(19) { Anchors = Anchors.Bottom, Position = new Vector2(0, -7) };
    readonly Image _favorite = new("UI/heart") { Size = new Vector2(34), Anchors = Anchors.TopRight, Position = new Vector2(-6, 6) };
    readonly Image _emptySeat = new("UI/unknown-slime") { Size = new Vector2(64), Anchors = Anchors.Center, Silhouette = Theme.Line };
    readonly Price _buySlotCost = new(Theme.SmallestLetters);

    protected SlimeSeatCell()
    {
        BuySeat = new Column
        {
            Anchors = Anchors.Center, Spacing = 8, Align = Align.Center,
            Children = { new Image("UI/glyph-plus") { Size = new Vector2(44), Silhouette = Theme.SoftInk }, _buySlotCost },
        };
        foreach (var part in new Control[] { _slime, _stars, _favorite, _emptySeat, BuySeat })
            Children.Add(part);
    }

    public SlimeSeatList.ItemData? ItemData { get; private set; }

    protected Column BuySeat { get; }

    Vector2 RestingScale => new(IsSelected ? ChosenScale : 1);

    public void Refresh(SlimeSeatList.ItemData item, int ownedGems)
    {
        ItemData = item;
        var gems = item.slime?.Inventory;
        ListenWhileShown(() => gems?.OnItemCountUpdated += OnItemCountUpdated, () => gems?.OnItemCountUpdated -= OnItemCountUpdated);
        SetEmpty();
        if (item.IsBuySlot)
            SetBuySlot(item.BuySlotCost, ownedGems);
        else if (item.slime is { } slime)
            SetSlime(slime, item.selected);
    }

    protected virtual void SetBuySlot(int cost, int ownedGems)
    {
        (Name, IsLocked, _emptySeat.Visible, BuySeat.Visible) = ("BuySeat", false, false, true);
        _buySlotCost.Visible = cost > 0;
        _buySlotCost.Set(cost, ownedGems);
    }

    void SetEmpty()
    {
        (Name, Tip, IsSelected) = (null, null, false);
        _slime.Visible = _stars.Visible = _favorite.Visible = BuySeat.Visible = false;
        IsLocked = _emptySeat.Visible = true;
    }

    void SetSlime(StageActor_Slime slime, bool isSelected)
    {
        (Name, Tip) = ($"Slime{slime.InstanceID}", new UIToolTipTrigger("", RichText.Escape(slime.ObjectName)));
        (IsLocked, IsSelected, _emptySeat.Visible, _slime.Visible) = (false, isSelected, false, true);
        _favorite.Visible = slime.Context.IsFavorite;
        _stars.Visible = true;
        _stars.SetGrade(slime.SlimeData.StarGrade);
        _slime.Show(slime);
        _slime.Picture.Scale = RestingScale;
    }

    void OnItemCountUpdated(EItemType type, int count)
    {
        if (type != EItemType.Gem || count != 0)
            return;
        var (icon, rest) = (_slime.Picture, RestingScale);
        Tween.Kill(icon);
        (icon.Scale, icon.Offset) = (rest, Vector2.Zero);
        Sequence.For(icon)
            .Append(icon.ScaleTo(rest * new Vector2(1.08f, 0.8f), 0.08f).Ease(Ease.InCubic))
            .Join(icon.PunchOffset(new Vector2(5, 0), 0.08f, vibrato: 20))
            .Append(icon.ScaleTo(rest * new Vector2(0.98f, 1.05f), 0.18f).Ease(Ease.OutCubic))
            .Append(icon.ScaleTo(rest * new Vector2(1.02f, 0.98f), 0.12f).Ease(Ease.InOutSine))
            .Append(icon.ScaleTo(rest, 0.12f))
            .Real()
            .OnEnd(() => icon.Scale = RestingScale);
    }
}
