namespace SlimeFarm;

/// <summary>A kind of slime in the collection, with a badge for every rarity in which the player has met it.</summary>
public sealed class UICollectionItem : Card
{
    public static readonly Vector2 CellSize = new(179, 216);

    const float BadgeSize = 24;

    static readonly ERarity[] Rarities = Enum.GetValues<ERarity>();

    readonly Well _well = new() { Size = new Vector2(155, 108), OwnAlign = Align.Center };
    readonly Image _type = new() { Size = new Vector2(30), Position = new Vector2(4) };
    readonly Image _effectRarityCollectAll = new("UI/rarity-mythic")
    {
        Size = new Vector2(44), Anchors = Anchors.TopRight, Position = new Vector2(12, -16), Rotation = 20,
    };
    readonly TipArea _rarities = new() { OwnAlign = Align.Center };
    readonly Text _textName = new()
    {
        Style = Theme.SmallCellName, Align = Align.Center, OwnAlign = Align.Center, MaxLines = 1,
    };
    readonly UISlimeStarGrade _starGrade = new(20) { OwnAlign = Align.Center };
    readonly UISlimeRarityImage[] _badges = [.. Rarities.Select(static _ => new UISlimeRarityImage(BadgeSize))];

    public UICollectionItem()
    {
        var badges = _rarities.Add(new Row { Spacing = 2 });
        foreach (var (badge, rarity) in _badges.Zip(Rarities))
        {
            badge.SetRarity(rarity);
            badge.Touchable = false; // the row has one tooltip for all of them
            badges.Add(badge);
        }
        _well.Add(_type);
        _well.Add(_effectRarityCollectAll);
        Children.Add(new Column
        {
            Anchors = Anchors.Fill, Padding = Theme.CellPadding, Spacing = 6, Align = Align.Stretch,
            Children = { _well, _textName, _starGrade, _rarities },
        });
    }

    public void Refresh(SlimeData slime, bool owned, ERarity[] ownedRarities)
    {
        IsLocked = !owned;
        (_well.Picture.Sprite, _well.Picture.Silhouette) = (slime.icon, owned ? null : Theme.Line);
        _type.Sprite = Assets.Sprite(slime.EvolveData != null ? "UI/form-basic" : "UI/form-evolved");
        _textName.Value = owned ? slime.GetObjectName() : GameLocalization.GetDefault("Unobtained");
        _textName.Color = owned ? Theme.Ink : Theme.FlatText;
        _starGrade.SetGrade(slime.StarGrade);
        Tip = owned
            ? new UIToolTipTrigger(slime.GetObjectName(), slime.ActorDescriptionLocalized) { CustomData = new(Slime: slime) }
            : new UIToolTipTrigger(slime.GetObjectName(), GameLocalization.GetDefault("Unobtained"));
        ShowRarities(ownedRarities);
    }

    void ShowRarities(ERarity[] owned)
    {
        _effectRarityCollectAll.Visible = owned.Length == Rarities.Length;
        _well.Frame = _effectRarityCollectAll.Visible ? Theme.Of(ERarity.Mythic) : null;
        foreach (var (badge, rarity) in _badges.Zip(Rarities))
            badge.Silhouette = owned.Contains(rarity) ? null : Theme.Line;
        var lines = string.Concat(Rarities.Select(rarity => DescribeRarity(rarity, owned.Contains(rarity))));
        var share = NumberUtils.ToPercent(owned.Length / (float)Rarities.Length);
        _rarities.Tip = new UIToolTipTrigger("", $"{lines}{share} {GameLocalization.GetDefault("Complete1")}");
    }

    static string DescribeRarity(ERarity rarity, bool isOwned)
    {
        var line = $"{GameLocalization.GetRarity(rarity.ToString())} {UISlimeDiscoveredState.Describe(isOwned)}";
        return isOwned ? line + "\n" : $"<color={GameColors.Text.HexAlert}>{line}</color>\n";
    }
}
