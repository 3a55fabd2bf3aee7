using R3;

namespace SlimeFarm;

/// <summary>Frames the slime that the player has chosen last with a mark at each corner.</summary>
public sealed class SlimeActor_SelectIndicator : Component
{
    IDisposable? _choice;
    SceneObject? _marks;

    public required StageActor_Slime Slime { get; init; }

    public void Show(bool show)
    {
        if (show)
            _marks ??= Build();
        _marks?.SetActive(show);
    }

    protected override void OnEnabled() => _choice = UIMessageBroker.Receive<BM_UICommonSlimeHud>()
        .Subscribe(message => Show(message.Command == BM_UICommonSlimeHud.ECommand.ShowSlime && message.Payload == Slime));

    protected override void OnDisabled() => _choice?.Dispose();

    SceneObject Build()
    {
        var marks = new SceneObject("Marks", Slime.Viewer.Renderer.Object);
        var frame = Slime.Viewer.Collider;
        foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(-1, 1), (1, 1), (-1, -1), (1, -1)])
        {
            var corner = new SceneObject("Corner", marks);
            corner.Transform.LocalPosition = frame.Offset + frame.Size / 2 * new Vector2(x, y);
            corner.Add(new SpriteRenderer { Sprite = Assets.Sprite("Select/corner"), FlipX = x > 0, FlipY = y < 0 });
        }
        return marks;
    }
}
