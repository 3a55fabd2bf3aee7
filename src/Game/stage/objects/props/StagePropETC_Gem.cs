namespace SlimeFarm;

/// <summary>A pile of gems, the larger the more there are.</summary>
public sealed class StagePropETC_Gem : StagePropETC
{
    public int GemCount => ItemCount;

    public void UpdateGemSprite() { }

    /// <summary>Picks the gems up when the pointer is near.</summary>
    public void CheckMouseClickDistance() { }
}
