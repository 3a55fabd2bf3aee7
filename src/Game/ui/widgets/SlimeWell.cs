namespace SlimeFarm;

/// <summary>A slime's picture in the colour of its rarity, with the badge on the corner.</summary>
public sealed class SlimeWell : Well
{
    readonly UISlimeRarityImage _rarity;

    public SlimeWell(float size) : base(room: size * 0.1f)
    {
        Size = new Vector2(size);
        _rarity = Add(new UISlimeRarityImage(size * 0.34f) { Position = new Vector2(-size * 0.08f) });
    }

    public void Show(StageActor_Slime slime) => Show(slime.SlimeData, slime.Context);

    public void Show(SlimeData? kind, StageActor_SlimeContext life)
    {
        Show(kind, life.Rarity);
        Picture.ShowSlime(kind, life);
    }

    public void Show(SlimeData? kind, ERarity rarity)
    {
        Picture.ClearEffects();
        (Picture.Sprite, Picture.Silhouette) = (kind?.icon, null);
        Frame = GameColors.GetRarityColor(rarity);
        _rarity.Visible = true;
        _rarity.SetRarity(rarity);
    }

    /// <summary>A place for somebody who is still to come.</summary>
    public void ShowNobody()
    {
        Picture.ClearEffects();
        (Picture.Sprite, Picture.Silhouette) = (Assets.Sprite("UI/unknown-slime"), Theme.Line);
        Frame = null;
        _rarity.Visible = false;
    }
}

/// <summary>Pictures of slimes.</summary>
public static class SlimePictures
{
    public static void ShowSlime(this Image image, StageActor_Slime slime) => image.ShowSlime(slime.SlimeData, slime.Context);

    /// <summary>Shows a slime in the odd colours that some have.</summary>
    public static void ShowSlime(this Image image, SlimeData? kind, StageActor_SlimeContext life)
    {
        image.Sprite = kind?.icon;
        image.ClearEffects();
        if (life is { IsColorMutation: true, CustomHSV: var color })
            AllInOneShaderUtil.HSV(image.Effects, color.H, color.S, color.V);
    }
}
