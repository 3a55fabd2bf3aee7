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

    public void Take(StageActor_Slime slime)
    {
        var look = slime.Viewer.Renderer;
        (_slime.Sprite, _slime.FlipX) = (look.Sprite, look.FlipX);
        _slime.Face = Assets.Sprite("Face/joy");
        foreach (var color in Colors)
            _slime.Effects[color] = look.Effects[color];
        Balloon.Transform.LocalPosition = new Vector2(0, slime.Viewer.BodyHeight);
    }

    public void Rise()
    {
        Tween.MoveYBy(Transform, Height, Seconds).Ease(Ease.InQuad);
        Tween.Value(Transform, -5, 5, Seconds / 4, static (t, turn) => t.LocalRotation = turn).Ease(Ease.InOutSine).BackAndForth(4);
        Tween.Value(_slime.Transform, -9, 9, Seconds / 12, static (t, turn) => t.LocalRotation = turn).Ease(Ease.InOutSine).BackAndForth(12);
        _slime.Fade(0.6f, delay: Seconds - 0.6f);
        Balloon.Fade(0.6f, delay: Seconds - 0.6f);
    }

    protected override void OnAwake() => new SceneObject("Slime", Object).Add(_slime);
}
