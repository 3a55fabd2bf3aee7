namespace SlimeFarm;

/// <summary>A kind of slime with its stars; one that the player has never met stays a surprise.</summary>
public sealed class UISlimeItem : Column
{
    const float Room = 0.1f, RoomOfUnknown = 0.2f;

    readonly Well _picture;
    readonly UISlimeStarGrade _starGrade;

    public UISlimeItem(Vector2 size, float starSize)
    {
        _picture = Add(new Well { Size = size });
        _starGrade = Add(new UISlimeStarGrade(starSize));
        (Spacing, Align) = (4, Align.Center);
    }

    public void Setup(SlimeData kind, GameStageDataPlayer_SlimeBook book)
    {
        var isKnown = book.HasWithoutRarity(kind.guid);
        _picture.Picture.Sprite = isKnown ? kind.icon : Assets.Sprite("UI/unknown-slime");
        _picture.Picture.Margin = _picture.Height * (isKnown ? Room : RoomOfUnknown);
        _picture.Picture.Silhouette = isKnown ? null : Theme.FlatIcon;
        _picture.Tip = new UIToolTipTrigger("", isKnown ? kind.GetObjectName() : GameLocalization.GetDefault("Unobtained"));
        _starGrade.SetGrade(kind.StarGrade);
    }
}
