namespace SlimeFarm;

/// <summary>A kind that may come out of a merge; whom the player has never met stays a surprise.</summary>
public sealed class UISlimeMergeResultItem : Column
{
    readonly Well _picture = new(room: 6) { Size = new Vector2(70, 62) };
    readonly UISlimeStarGrade _starGrade = new(14);

    public UISlimeMergeResultItem()
    {
        Align = Align.Center;
        Spacing = 4;
        Children.Add(_picture);
        Children.Add(_starGrade);
    }

    public void Setup(SlimeData kind, bool isKnown)
    {
        _picture.Picture.Sprite = isKnown ? kind.icon : Assets.Sprite("UI/unknown-slime");
        _picture.Picture.Silhouette = isKnown ? null : Theme.FlatIcon;
        _starGrade.SetGrade(kind.StarGrade);
        Tip = new Tip("", isKnown ? kind.GetObjectName() : GameLocalization.GetDefault("Unobtained"));
    }
}
