namespace SlimeFarm.Engine;

/// <summary>Shows the picture of a <see cref="SpriteSource"/>: unless one is given, of the nearest one above.</summary>
public sealed class SpriteFollowTarget : Component
{
    public SpriteSource? Source { get; set; }

    public SpriteRenderer? Target { get; set; }

    protected override void OnAwake()
    {
        Source ??= Object.GetInParent<SpriteSource>();
        Target ??= Get<SpriteRenderer>();
    }

    protected override void OnEnabled()
    {
        if (Source == null)
            return;
        Source.OnSpriteChanged += Show;
        Show(Source.GetSprite());
    }

    protected override void OnDisabled() => Source?.OnSpriteChanged -= Show;

    void Show(Sprite? sprite) => Target?.Sprite = sprite;
}
