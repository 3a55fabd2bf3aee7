namespace SlimeFarm;

/// <summary>A slime's picture in the colour of its rarity, with the badge on the corner; the two rarest get laurels.</summary>
public sealed class SlimeWell : Well
{
    const float Room = 0.1f, RoomOfNobody = 0.2f;

    readonly UISlimeRarityImage _rarity;
    readonly Image _laurels;

    public SlimeWell(float size)
    {
        Size = new Vector2(size);
        _laurels = Add(new Image { Anchors = Anchors.Center, Size = new Vector2(size * 1.18f) });
        _rarity = Add(new UISlimeRarityImage(Math.Clamp(size * 0.34f, 28, 76)) { Position = new Vector2(-size * 0.08f) });
    }

    public void Show(StageActor_Slime slime) => Show(slime.SlimeData, slime.Context);

    /// <summary>Of a slime whose life is not known only the kind is shown.</summary>
    public void Show(SlimeData? kind, StageActor_SlimeContext? life) => Show(kind, life?.Rarity, life?.OddColor);

    public void Show(SlimeData? kind, ERarity? rarity, Hue? oddColor = null)
    {
        Picture.ShowSlime(kind, oddColor);
        Picture.Silhouette = null;
        Picture.Margin = Height * Room;
        SetRarity(rarity);
    }

    /// <summary>A place for somebody who is still to come.</summary>
    public void ShowNobody()
    {
        Picture.ShowSlime(null, null);
        (Picture.Sprite, Picture.Silhouette) = (Assets.Sprite("UI/unknown-slime"), Theme.Line);
        Picture.Margin = Height * RoomOfNobody;
        SetRarity(null);
    }

    public void SetRarity(ERarity? rarity)
    {
        Frame = rarity == null ? null : Theme.Of(rarity.Value);
        _laurels.Sprite = rarity >= ERarity.Legend ? Assets.Sprite(rarity == ERarity.Mythic ? "UI/frame-mythic" : "UI/frame-legend") : null;
        _rarity.Visible = rarity != null;
        if (rarity != null)
            _rarity.SetRarity(rarity.Value);
    }
}

/// <summary>Pictures of slimes.</summary>
public static class SlimePictures
{
    public static void ShowSlime(this Image image, StageActor_Slime slime) => image.ShowSlime(slime.SlimeData, slime.Context.OddColor);

    /// <summary>Odd colours are those of the body; the face, which is part of the usual picture, keeps its own.</summary>
    public static void ShowSlime(this Image image, SlimeData? kind, Hue? oddColor)
    {
        image.ClearEffects();
        (image.Sprite, image.Face) = (kind?.icon, null);
        if (kind == null || oddColor is not { } color)
            return;
        (image.Sprite, image.Face) = (Assets.Sprite("Slime/" + kind.name), Assets.Sprite("Face/idle"));
        AllInOneShaderUtil.HSV(image.Effects, color.H, color.S, color.V);
    }
}
