namespace SlimeFarm;

/// <summary>The border around the farm. It is seen in frame mode only.</summary>
public sealed class GameStageBackgroundFrame : Component
{
    readonly SpriteRenderer _renderer = new()
    {
        SortingLayer = StageObjectSortingGroup.WorldCanvasUI, Mode = SpriteMode.Sliced, Enabled = false,
    };

    IDisposable? _mode;

    public Sprite? Sprite
    {
        set => _renderer.Sprite = value;
    }

    public void Fit(Vector2 view)
    {
        _renderer.Size = view;
        Transform.LocalPosition = new Vector2(0, view.Y / 2);
    }

    protected override void OnAwake()
    {
        Object.Add(_renderer);
        _mode = WorldMessageBroker.Receive<ChangeFrameMode>().Subscribe(message => _renderer.Enabled = message.IsFrameMode);
    }

    protected override void OnDestroyed() => _mode?.Dispose();
}
