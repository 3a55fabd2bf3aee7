namespace SlimeFarm;

/// <summary>The badge of a rarity; its name is in the tooltip.</summary>
public sealed class UISlimeRarityImage : Image
{
    public UISlimeRarityImage(float size) => Size = new Vector2(size);

    public void SetRarity(ERarity rarity)
    {
        if (!Enum.IsDefined(rarity))
        {
            Log.Warning($"Invalid rarity index: {(int)rarity}");
            return;
        }
        Sprite = Assets.Sprite("UI/rarity-" + rarity.ToString().ToLowerInvariant());
        Tip = new UIToolTipTrigger("")
        {
            CustomDescription = $"{GameLocalization.GetRarity("Rarity")}: {GameLocalization.GetRarity(rarity.ToString())}",
        };
    }
}
