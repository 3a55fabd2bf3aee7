namespace SlimeFarm;

/// <summary>A kind of slime with its stars; of one that the player has never met only its outline shows.</summary>
public sealed class UISlimeItem : Column
{
    readonly SlimeWell _picture;
    readonly UISlimeStarGrade _starGrade;

    public UISlimeItem(float size, float starSize)
    {
        _picture = Add(new SlimeWell(size));
        _starGrade = Add(new UISlimeStarGrade(starSize));
        (Spacing, Align) = (4, Align.Center);
    }

    public void Setup(SlimeData data, bool isUnknown, ERarity? rarity = null)
    {
        _picture.Show(data, rarity);
        _picture.Picture.Silhouette = isUnknown ? Theme.Line : null;
        _picture.Tip = new UIToolTipTrigger("", isUnknown ? GameLocalization.GetDefault("Unobtained") : data.GetObjectName());
        _starGrade.SetGrade(data.StarGrade);
    }
}
