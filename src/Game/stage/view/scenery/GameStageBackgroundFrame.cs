using SkiaSharp;

namespace SlimeFarm;

/// <summary>The border around the farm. It is seen in frame mode only.</summary>
public sealed class GameStageBackgroundFrame : Component
{
    IDisposable? _mode;
    bool _isFrameMode;
    bool _isWanted;

    public SpriteRenderer Renderer { get; } = new()
    {
        SortingLayer = StageObjectSortingGroup.WorldCanvasUI, Mode = SpriteMode.Sliced, Enabled = false,
    };

    /// <summary>The picture's own box, around its origin.</summary>
    public Bounds Bounds => Renderer.Sprite is { } sprite
        ? new Bounds(sprite.ToLocal(new Vector2(0, sprite.Size.Height)), sprite.ToLocal(new Vector2(sprite.Size.Width, 0)))
        : default;

    public float SpritePixelsPerUnit => Renderer.Sprite?.PixelsPerUnit ?? 100;

    public SKRectI SpriteBorder => Renderer.Sprite?.Border ?? default;

    public void Refresh(Vector2 size, Sprite? sprite)
    {
        SetSize(size);
        SetSprite(sprite);
        SetEnable(sprite != null);
    }

    public void SetSprite(Sprite? sprite) => Renderer.Sprite = sprite;

    public void SetSize(Vector2 size) => Renderer.Size = size;

    public void SetLocalPosition(Vector2 position) => Transform.LocalPosition = position;

    public void SetEnable(bool enable)
    {
        _isWanted = enable;
        Renderer.Enabled = enable && _isFrameMode && Renderer.Sprite != null;
    }

    protected override void OnAwake()
    {
        Object.Add(Renderer);
        _mode = WorldMessageBroker.Receive<ChangeFrameMode>().Subscribe(message =>
        {
            _isFrameMode = message.IsFrameMode;
            SetEnable(_isWanted);
        });
    }

    protected override void OnDestroyed() => _mode?.Dispose();
}
