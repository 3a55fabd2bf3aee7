namespace SlimeFarm;

/// <summary>
/// Scenery out of packs. It stands behind the fence as in its editor: all layers at the scale at which the base fills the sky.
/// </summary>
public sealed partial class GameStageBackground
{
    /// <summary>So much of it lies behind the lawn, so that no gap shows.</summary>
    const float SharedFoot = 0.06f;

    bool TrySetSharedBackground(StageBackgroundSetDataSteamUGC? set)
    {
        if (set is not { CachedSprite: { } sprites, CachedScrollSpeed: { } speeds, CachedAnimationFrame: { } frames })
        {
            Log.Warning("Failed to load ugc background");
            return false;
        }
        SetBackgroundImage(sprites.GetValueOrDefault(PackSlots.Base));
        SetBackgroundFrameImage(sprites.GetValueOrDefault(PackSlots.Frame));
        SetBackgroundGroundImage(sprites.GetValueOrDefault(PackSlots.Ground), SpeedOf(PackSlots.Ground));
        for (var layer = 0; layer <= LastLayer; layer++)
        {
            var isWhole = layer != PackSlots.Base && speeds.ContainsKey(layer) && frames.ContainsKey(layer);
            SetBackgroundImageLayer(layer, isWhole ? sprites.GetValueOrDefault(layer) : null, SpeedOf(layer));
        }
        return true;

        Vector2 SpeedOf(int slot) => new(speeds.GetValueOrDefault(slot), 0);
    }

    void FitSharedPictures(float fence)
    {
        var foot = fence - SharedFoot;
        var pixel = (Area.Max.Y - foot) / (Main.Sprite?.Loose?.Size.Height ?? PackSlots.TallestBase);
        Fit(Main);
        foreach (var layer in _layers)
            Fit(layer.Renderer);

        void Fit(SpriteRenderer picture)
        {
            if (picture.Sprite is not { Loose: not null } sprite)
                return;
            var scale = pixel * sprite.PixelsPerUnit;
            picture.Size = sprite.WorldSize with { X = Area.Size.X / scale };
            picture.Transform.LocalScale = new Vector2(scale);
            picture.Transform.LocalPosition = new Vector2(0, foot);
        }
    }
}
