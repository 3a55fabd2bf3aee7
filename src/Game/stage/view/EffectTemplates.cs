namespace SlimeFarm;

/// <summary>What each kind of effect shows: short, soft and round. Lengths are units of the stage, colours tint white pictures.</summary>
public static class EffectTemplates
{
    const float WordSeconds = 2.6f, NumberSeconds = 1;

    static readonly Color Gold = Color.Hex("#ffe07a");
    static readonly Color Mint = Color.Hex("#a5f08a");
    static readonly Color Rose = Color.Hex("#ffc4da");

    static readonly Dictionary<EEffects, Template> Made = new()
    {
        [EEffects.SlimeGetNew] = Make("SlimeGetNew", effect => effect.Placed()
            .Throw(EffectParts.Puffs(count: 14, speed: (0.7f, 1.2f), size: (0.55f, 0.95f)))
            .Throw(EffectParts.Stars(count: 4, Gold), at: new Vector2(0, 0.3f))),
        [EEffects.SlimeDust] = Make("SlimeDust", effect => effect.Placed()
            .Throw(EffectParts.Puffs(count: 6, speed: (0.3f, 0.6f), size: (0.25f, 0.5f)))),
        [EEffects.GemGet] = Make("GemGet", effect => effect.Placed()
            .Show(Gem, seconds: 0.32f, gem =>
            {
                Tween.MoveY(gem.Transform, 0.5f, 0.32f);
                gem.Fade(0.1f, delay: 0.22f);
            })
            .Throw(EffectParts.GemSparks(), delay: 0.26f, at: new Vector2(0, 0.6f))),
        [EEffects.GemGetText] = Make("GemGetText", effect => AddNumber(effect, height: 0.25f)),
        [EEffects.GemConsumeTextWithGem] = Make("GemConsumeTextWithGem", effect => AddNumber(effect, height: 0.45f, hasGem: true)),
        [EEffects.NotiText] = Make("NotiText", effect => AddWords(effect, lift: 0)),
        [EEffects.NotiTextAtWorld] = Make("NotiTextAtWorld", effect => AddWords(effect, lift: 0.35f)),
        [EEffects.SlimeMergeComplete] = Make("SlimeMergeComplete", effect => effect.Placed()
            .Show(EffectParts.Picture("Ring"), seconds: 0.45f, ring => JoinRing(ring, Rose), at: new Vector2(-0.4f, 0.2f))
            .Show(EffectParts.Picture("Ring"), seconds: 0.45f, ring => JoinRing(ring, Gold), at: new Vector2(0.4f, 0.2f))
            .Swell("Flash", Color.White, from: 0.6f, to: 3, seconds: 0.5f, delay: 0.4f, at: new Vector2(0, 0.2f))
            .Swell("Ring", Gold, from: 0.8f, to: 3, seconds: 0.6f, delay: 0.42f, at: new Vector2(0, 0.2f))
            .Throw(EffectParts.Stars(count: 10, Gold), delay: 0.42f, at: new Vector2(0, 0.2f))),
        [EEffects.BuffGeneralForSender] = Make("BuffGeneralForSender", effect => effect.With(new SetParentFeedback())
            .Swell("Ring", Mint, from: 0.4f, to: 5, seconds: 0.9f, at: new Vector2(0, 0.25f))
            .Swell("Ring", Mint, from: 0.4f, to: 5, seconds: 0.9f, delay: 0.25f, at: new Vector2(0, 0.25f))),
        [EEffects.BuffGeneralForReceiver] = Make("BuffGeneralForReceiver", effect => effect.With(new SetParentFeedback())
            .Throw(new ParticleEmitter
            {
                Sprite = EffectParts.Picture("Arrow"), Tint = Color.Hex("#d8ffb0"), Burst = 2, Rate = 10, Duration = 0.7f,
                Area = new Vector2(0.6f, 0.2f), Life = (0.6f, 0.8f), Angle = 90, Speed = (0.6f, 0.85f), Size = (0.7f, 1.1f),
            }, at: new Vector2(0, 0.15f))),
        [EEffects.BuffFloweryPathForSender] = Make("BuffFloweryPathForSender", effect => effect.With(new SetParentFeedback())
            .Throw(new ParticleEmitter
            {
                Sprite = EffectParts.Picture("Petal"), Burst = 6, Rate = 16, Duration = 0.6f, Area = new Vector2(0.8f, 0.1f),
                Life = (1, 1.5f), Angle = (65, 115), Speed = (0.5f, 0.9f), Pull = new Vector2(0.15f, -0.6f), Spin = (-160, 160),
                Size = (0.45f, 0.8f),
            })),
        [EEffects.SlimeEvolve] = Make("SlimeEvolve", effect => AddCocoon(effect, static () => Gold, hasRays: false)),
    };

    static EffectTemplates()
    {
        foreach (var rarity in Enum.GetValues<ERarity>())
        {
            var soft = rarity == ERarity.Common
                ? Gold // its grey suits a label, not a feast
                : Color.Lerp(GameColors.GetRarityColor(rarity), Color.White, 0.3f);
            Func<Color> color = rarity == ERarity.Mythic ? GameColors.GetMythicOutlineColor : () => soft;
            Made[EEffects.SlimeEvolve_Common + (int)rarity] =
                Make($"SlimeEvolve_{rarity}", effect => AddCocoon(effect, color, hasRays: rarity >= ERarity.Epic));
            Made[EEffects.SlimeSold_Common + (int)rarity] = Make($"SlimeSold_{rarity}", effect => AddFarewell(effect, soft));
        }
    }

    static Sprite? Gem => Assets.Sprite("Gem/Gem_01_2");

    public static Template? Find(EEffects kind) => Made.GetValueOrDefault(kind);

    static Template Make(string name, Action<FeedbackPlayer> build) => new(name, effect =>
    {
        effect.Add(new SortingGroup { SortingLayer = StageObjectSortingGroup.WorldCanvasUI });
        build(effect.Add<FeedbackPlayer>());
    });

    static void JoinRing(SpriteRenderer ring, Color tint)
    {
        ring.Tint = tint;
        ring.Transform.LocalScale = new Vector2(1.4f);
        Tween.MoveX(ring.Transform, 0, 0.45f).Ease(Ease.InBack);
        Tween.Scale(ring.Transform, 0.8f, 0.45f);
    }

    /// <summary>A number that rises and fades, with a gem before it when it is a price.</summary>
    static void AddNumber(FeedbackPlayer effect, float height, bool hasGem = false)
    {
        effect.Object.Add(new ScreenSized());
        var text = new SceneObject("Number", effect.Object).Add(new StageText { FontSize = 32, Weight = FontWeight.ExtraBold });
        text.Transform.LocalPosition = new Vector2(0, height);
        effect.With(new SetParentFeedback())
            .With(new MoveFeedback { Seconds = 0.7f, Ease = Ease.OutCubic })
            .With(new TextFeedback(text))
            .With(new ActionFeedback(() => Fade(text, 0.3f, delay: NumberSeconds - 0.3f)) { Seconds = NumberSeconds });
        if (!hasGem)
            return;
        effect.Show(Gem, NumberSeconds, gem =>
        {
            gem.Transform.LocalScale = new Vector2(0.8f);
            gem.Transform.LocalPosition = text.Transform.LocalPosition + new Vector2(-text.Size.X / 2 - 0.1f, -0.07f);
            gem.Fade(0.3f, delay: NumberSeconds - 0.3f);
        });
    }

    /// <summary>Words on ink glass, which pops up and stays long enough to be read.</summary>
    static void AddWords(FeedbackPlayer effect, float lift)
    {
        effect.Object.Add(new ScreenSized());
        var node = new SceneObject("Words", effect.Object);
        var text = new StageText { FontSize = 24, EdgeColor = Color.Clear };
        var box = node.Add(new TextBackgroundSpriteFitter { Words = text, Lift = lift });
        node.Add(text);
        effect.With(new MoveFeedback { Seconds = 0.3f })
            .With(new TextFeedback(text))
            .With(new ActionFeedback(PopUp) { Seconds = WordSeconds });

        void PopUp()
        {
            box.SetText(text.Text);
            node.Transform.LocalScale = new Vector2(0.4f);
            Tween.Scale(node.Transform, 1, 0.22f).Ease(Ease.OutBack);
            Fade(text, 0.3f, delay: WordSeconds - 0.3f);
        }
    }

    static void Fade(StageText text, float seconds, float delay) =>
        Tween.Value(text, 1, 0, seconds, static (t, alpha) => t.Color = t.Color with { A = alpha }).After(delay);

    /// <summary>The cocoon opens when its sparks end. By then it no longer hangs on the slime, which may be gone.</summary>
    static void AddCocoon(FeedbackPlayer effect, Func<Color> color, bool hasRays)
    {
        var sparks = new ParticleEmitter
        {
            Sprite = EffectParts.Picture("Spark"), Tint = color(), Rate = 14, Area = new Vector2(0.7f, 0.5f), Life = (0.5f, 0.9f),
            Angle = (80, 100), Speed = (0.2f, 0.5f), Spin = (-90, 90), Size = (0.4f, 0.9f), Growth = (0.3f, 1),
        };
        var cocoon = new SceneObject("Cocoon", effect.Object).Add(new Cocoon(color, hasRays));
        effect.Placed()
            .With(new ScaleFeedback())
            .Throw(sparks)
            .With(new ActionFeedback(() => cocoon.Grow(sparks.Duration)))
            .With(new SetParentFeedback { KeepsWorldPose = true, Seconds = 1.2f });
    }

    static void AddFarewell(FeedbackPlayer effect, Color color)
    {
        var node = new SceneObject("Farewell", effect.Object);
        var balloon = new SceneObject("Balloon", node).Add(new SpriteRenderer { Sprite = EffectParts.Picture("Balloon"), Tint = color });
        var farewell = node.Add(new Farewell { Balloon = balloon });
        effect.Placed()
            .Throw(EffectParts.Stars(count: 9, color), at: new Vector2(0, 0.2f))
            .With(new ActionFeedback(farewell.Rise) { Seconds = Farewell.Seconds });
    }
}
