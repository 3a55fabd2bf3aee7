namespace SlimeFarm;

/// <summary>The pieces from which <see cref="EffectTemplates"/> puts effects together.</summary>
static class EffectParts
{
    public static Sprite? Picture(string name) => Assets.Sprite("Effect/" + name);

    public static ParticleEmitter Puffs(int count, Spread speed, Spread size) => new()
    {
        Sprite = Picture("Puff"), Tint = Color.Hex("#f3ecdf"), Burst = count, Duration = 0, Area = new Vector2(0.2f, 0.04f),
        Life = (0.4f, 0.7f), Angle = (0, 180), Speed = speed, Pull = new Vector2(0, -0.4f), Spin = (-60, 60), Size = size,
        Growth = (0.6f, 1.1f),
    };

    public static ParticleEmitter Stars(int count, Color tint) => new()
    {
        Sprite = Picture("Star"), Tint = tint, Burst = count, Duration = 0, Area = new Vector2(0.3f, 0.1f),
        Life = (0.6f, 0.9f), Angle = (40, 140), Speed = (0.8f, 1.3f), Pull = new Vector2(0, -1.8f), Spin = (-220, 220), Size = (0.7f, 1.1f),
        Growth = (1, 0.6f),
    };

    public static ParticleEmitter GemSparks() => new()
    {
        Sprite = Picture("GemSpark"), Burst = 9, Duration = 0, Life = (0.4f, 0.65f), Speed = (0.6f, 1.2f),
        Pull = new Vector2(0, -1.5f), Spin = (-300, 300), Size = (0.5f, 0.85f), Growth = (1, 0.4f),
    };

    /// <summary>Whoever shows the effect says where: below what, and on which point.</summary>
    public static FeedbackPlayer Placed(this FeedbackPlayer effect) => effect.With(new SetParentFeedback()).With(new MoveFeedback());

    public static FeedbackPlayer Throw(this FeedbackPlayer effect, ParticleEmitter emitter, float delay = 0, Vector2 at = default)
    {
        AddNode(effect, at).Add(emitter);
        return effect.With(new ParticlesFeedback(emitter) { Delay = delay, Seconds = emitter.Duration + emitter.Life.Max });
    }

    /// <summary>Shows a picture while <paramref name="move"/> does something with it.</summary>
    public static FeedbackPlayer Show(
        this FeedbackPlayer effect, Sprite? picture, float seconds, Action<SpriteRenderer> move, float delay = 0, Vector2 at = default)
    {
        var renderer = AddNode(effect, at).Add(new SpriteRenderer { Sprite = picture, Enabled = false });
        return effect.With(new ActionFeedback(Begin, () => renderer.Enabled = false) { Delay = delay, Seconds = seconds });

        void Begin()
        {
            renderer.Enabled = true;
            renderer.Transform.LocalPosition = at;
            move(renderer);
        }
    }

    /// <summary>A picture grows and fades away.</summary>
    public static FeedbackPlayer Swell(
        this FeedbackPlayer effect, string picture, Color tint, float from, float to, float seconds, float delay = 0,
        Vector2 at = default) =>
        effect.Show(Picture(picture), seconds, renderer =>
        {
            renderer.Tint = tint;
            renderer.Transform.LocalScale = new Vector2(from);
            Tween.Scale(renderer.Transform, to, seconds);
            renderer.Fade(seconds);
        }, delay, at);

    public static Tween Fade(this SpriteRenderer renderer, float seconds, float delay = 0) =>
        Tween.Value(renderer, renderer.Alpha, 0, seconds, static (r, alpha) => r.Alpha = alpha).Ease(Ease.InQuad).After(delay);

    static SceneObject AddNode(FeedbackPlayer effect, Vector2 at)
    {
        var node = new SceneObject("Part", effect.Object);
        node.Transform.LocalPosition = at;
        return node;
    }
}
