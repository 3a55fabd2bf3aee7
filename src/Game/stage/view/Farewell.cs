namespace SlimeFarm;

/// <summary>A slime that was sold waves goodbye below a balloon.</summary>
public sealed class Farewell : Component
{
    public const float Seconds = 2.4f;

    const float Height = 1.7f;

    /// <summary>What a slime's picture may carry in its colours.</summary>
    static readonly EffectNumber[] Colors = [EffectNumber._HsvShift, EffectNumber._HsvSaturation, EffectNumber._HsvBright];

    readonly SpriteRenderer _slime = new();

    /// <summary>The knot's end lies on the slime's head.</summary>
    public required SpriteRenderer Balloon { get; init; }

    /// <summary>Takes on a slime's looks; its feet lie so far from the middle of the effect.</summary>
    public void Take(StageActor_Slime slime, Vector2 feet)
    {
        var look = slime.Viewer.Renderer;
        (_slime.Sprite, _slime.FlipX) = (look.Sprite, look.FlipX);
        _slime.Face = Assets.Sprite("Face/joy");
        foreach (var color in Colors)
            _slime.Effects[color] = look.Effects[color];
        _slime.Transform.LocalPosition = feet;
        Balloon.Transform.LocalPosition = feet.OffsetY(slime.Viewer.BodyHeight);
    }

    public void Rise()
    {
        Tween.MoveYBy(Transform, Height, Seconds).Ease(Ease.InQuad);
        Sway(Transform, degrees: 5, times: 4);
        Sway(_slime.Transform, degrees: 9, times: 12);
        _slime.Fade(0.6f, delay: Seconds - 0.6f);
        Balloon.Fade(0.6f, delay: Seconds - 0.6f);
    }

    protected override void OnAwake() => new SceneObject("Slime", Object).Add(_slime);

    static void Sway(Transform transform, float degrees, int times) =>
        Tween.Value(transform, -degrees, degrees, Seconds / times, static (t, turn) => t.LocalRotation = turn)
            .Ease(Ease.InOutSine).BackAndForth(times);
}
