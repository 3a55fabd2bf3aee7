using System.Text;

namespace SlimeFarm;

/// <summary>A kind of slime in the collection, with a badge for every rarity in which the player has met it.</summary>
public sealed class UICollectionItem : Card
{
    public static readonly Vector2 CellSize = new(179, 216);

    const float BadgeSize = 24;

    static readonly ERarity[] Rarities = Enum.GetValues<ERarity>();

    readonly Well _well = new() { Size = new Vector2(155, 108) };
    readonly Text _textName = new()
    {
        Style = Theme.Caption with { Line = 23 }, Align = Align.Center, OwnAlign = Align.Center, MaxLines = 1,
    };
    readonly UISlimeStarGrade _starGrade = new(20) { OwnAlign = Align.Center };
    readonly UISlimeRarityImage[] _badges = [.. Rarities.Select(static _ => new UISlimeRarityImage(BadgeSize))];

    public UICollectionItem()
    {
        var badges = new Row { Spacing = 2, OwnAlign = Align.Center };
        foreach (var badge in _badges)
            badges.Add(badge);
        Children.Add(new Column
        {
            Anchors = Anchors.Fill, Padding = Theme.CardPadding, Spacing = 6, Align = Align.Stretch,
            Children = { _well, _textName, _starGrade, badges },
        });
    }

    public void Refresh(SlimeData kind, GameStageDataPlayer_SlimeBook book)
    {
        var isKnown = book.HasWithoutRarity(kind.guid);
        IsLocked = !isKnown;
        _well.Picture.Sprite = kind.icon;
        _well.Picture.Silhouette = isKnown ? null : Theme.Line;
        _textName.Value = isKnown ? kind.GetObjectName() : GameLocalization.GetDefault("Unobtained");
        _textName.Color = isKnown ? Theme.Ink : Theme.FlatText;
        _starGrade.SetGrade(kind.StarGrade);
        foreach (var (badge, rarity) in _badges.Zip(Rarities))
        {
            badge.SetRarity(rarity);
            badge.Silhouette = book.Has(kind.guid, rarity) ? null : Theme.Line;
        }
        Tip = isKnown ? new UIToolTipTrigger(kind.GetObjectName(), Describe(kind, book)) { CustomData = new(Slime: kind) } : null;
    }

    static string Describe(SlimeData kind, GameStageDataPlayer_SlimeBook book)
    {
        var text = new StringBuilder(kind.ActorDescriptionLocalized).Append('\n');
        foreach (var rarity in book.GetOwnedRarities(kind.guid))
        {
            var count = NumberUtils.ToWithComma(book.GetCaughtCount(kind.guid, rarity));
            text.Append($"\n{GameLocalization.GetRarity(rarity.ToString())} x {count}");
        }
        return text.ToString();
    }
}
