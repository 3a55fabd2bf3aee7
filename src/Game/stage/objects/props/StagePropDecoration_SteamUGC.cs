namespace SlimeFarm;

/// <summary>Moves a decoration whose pictures another player has shared.</summary>
public sealed class StagePropDecoration_SteamUGC : Component
{
    public required StagePropDecoration Decoration { get; init; }

    /// <summary>Sits beside the decoration's picture.</summary>
    public required SheetPlayer Player { get; init; }

    public void Setup(IReadOnlyList<Sprite>? decoSprites, float frameRate)
    {
        if (decoSprites is not { Count: > 0 })
        {
            Log.Warning("StagePropDecoration_SteamUGC no sprites");
            return;
        }
        Player.Frames = decoSprites;
        Player.FramesPerSecond = frameRate;
        Player.Play();
    }

    protected override void OnFirstFrame()
    {
        if (Decoration.Viewer.Renderer.Sprite != null)
            return;
        Log.Warning("[StagePropDecoration_SteamUGC] No sprite found");
        Decoration.Despawn();
    }
}
