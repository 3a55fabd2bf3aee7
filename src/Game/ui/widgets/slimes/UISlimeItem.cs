namespace SlimeFarm;

/// <summary>A kind of slime with its stars; one that the player has never met stays a surprise.</summary>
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
        if (isUnknown)
            _picture.ShowNobody();
        else
            _picture.Show(data, rarity);
        _picture.SetRarity(rarity);
        _picture.Tip = new UIToolTipTrigger("", isUnknown ? GameLocalization.GetDefault("Unobtained") : data.GetObjectName());
        _starGrade.SetGrade(data.StarGrade);
    }
}
