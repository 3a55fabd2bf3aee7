namespace SlimeFarm;

/// <summary>A picture behind the interface's pages.</summary>
public sealed class StageWallPaperData : StageSceneryData
{
    public Sprite? WallPaperImage { get; set; }

    public ValueTask<Sprite?> GetWallPaperSprite() => new(WallPaperImage);
}
