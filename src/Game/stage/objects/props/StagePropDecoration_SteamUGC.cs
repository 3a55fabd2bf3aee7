namespace SlimeFarm;

/// <summary>Moves a decoration whose pictures another player has shared.</summary>
public sealed class StagePropDecoration_SteamUGC : Component
{
    public void Setup(IReadOnlyList<Sprite>? decoSprites, float frameRate) { }
}
