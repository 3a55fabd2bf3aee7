namespace SlimeFarm;

/// <summary>What a farm in a frame can do with its scenery: be moved about, and be scrolled by hand.</summary>
public sealed partial class GameStageBackground
{
    /// <summary>Widths of the main picture for one unit of scrolling.</summary>
    const float SkyPace = 0.2f;

    public bool IsVisibleOnBackground(Vector2 point) => Area.Through(Transform.World).Contains(point);

    public Vector2 GetPositionDiff(Vector2 point) => point - Transform.ToWorld(Area.Center);

    /// <summary>
    /// Moves the viewport until the frame is in view. Of a frame that is too large, the left and the lower edge are shown.
    /// </summary>
    public void ClampFramePositionInViewport()
    {
        if (StageView is not { GOViewport.Transform: var viewport } view || !Frame.Renderer.Enabled)
            return;
        var frame = Frame.Renderer.Bounds;
        var (low, high) = (view.WorldToViewportPoint(frame.Min), view.WorldToViewportPoint(frame.Max));
        var way = new Vector2(Back(low.X, high.X), Back(low.Y, high.Y));
        viewport.Position = view.ViewportToWorldPoint(view.WorldToViewportPoint(viewport.Position) + way);

        static float Back(float low, float high) => low < 0 ? -low : Math.Min(0, 1 - high);
    }

    public void ScrollBackgroundSpriteToLeft(float moveAmount) => Scroll(Main, -SkyPace * moveAmount);

    public void ScrollBackgroundSpriteToRight(float moveAmount) => Scroll(Main, SkyPace * moveAmount);

    public void ScrollBackgroundGroundSpriteToLeft(float moveAmount) => ScrollBackgroundGroundSpriteToRight(-moveAmount);

    public void ScrollBackgroundGroundSpriteToRight(float moveAmount)
    {
        if (_ground.Renderer.Sprite is { } strip)
            Scroll(_ground.Renderer, moveAmount / strip.WorldSize.X);
    }

    /// <summary>No picture is masked: there is nothing to switch.</summary>
    public void EnableMaskRenderer(bool enable) { }

    static void Scroll(SpriteRenderer picture, float tiles)
    {
        var offset = picture.Effects[EffectNumber._OffsetUvX] + tiles;
        picture.Effects[EffectNumber._OffsetUvX] = Math.Abs(offset) > 1 ? offset % 1 : offset;
    }
}
