namespace SlimeFarm.Engine;

/// <summary>Sets the picture of its object and tells its followers.</summary>
public sealed class SpriteSource : Component
{
    public event Action<Sprite?>? OnSpriteChanged;

    /// <summary>The object's own, unless another is given.</summary>
    public SpriteRenderer? SpriteRenderer { get => field ??= Get<SpriteRenderer>(); set; }

    public Sprite? GetSprite() => SpriteRenderer?.Sprite;

    public void SetSprite(Sprite? sprite)
    {
        if (SpriteRenderer is not { } renderer || renderer.Sprite == sprite)
            return;
        renderer.Sprite = sprite;
        OnSpriteChanged?.Invoke(sprite);
    }
}
