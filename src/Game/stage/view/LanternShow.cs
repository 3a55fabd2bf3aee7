namespace SlimeFarm;

/// <summary>Paper lanterns float up from a place, and fireworks burst over it, as long as the show plays.</summary>
public sealed class LanternShow : Component
{
    const float NextRocket = 0.9f, NextLantern = 1.6f;
    const float LanternSeconds = 11, LanternHeight = 3.2f, LanternLight = 0.6f;

    static readonly Template Lantern = new("Lantern", static thing =>
    {
        thing.Add(new SpriteRenderer { Sprite = EffectParts.Picture("Lantern") });
        thing.Add(new Lamp { Color = BuildingLight.Warm, Reach = 0.5f, Intensity = LanternLight });
    });

    readonly List<Firework> _rockets = [];
    bool _plays;

    /// <summary>Hangs a show behind a building, for templates.</summary>
    public static LanternShow Build(SceneObject thing)
    {
        var sky = new SceneObject("Show", thing);
        sky.Add(new SortingGroup { SortingLayer = StageObjectSortingGroup.Prop_Decoration_Back, SortsAlone = true });
        return sky.Add<LanternShow>();
    }

    /// <summary>Not in the store: nothing flies there, so rocket would be heaped on rocket.</summary>
    public void Play()
    {
        _plays = true;
        if (!IsRunning || Tween.IsRunning(this))
            return;
        SendRocket();
        SendLantern();
    }

    /// <summary>Nothing new rises; what is in the air goes its way.</summary>
    public void Stop()
    {
        _plays = false;
        Tween.Kill(this);
    }

    /// <summary>After a pause in which nobody could see it, it goes on.</summary>
    protected override void OnEnabled()
    {
        if (_plays)
            Play();
    }

    protected override void OnDisabled() => Tween.Kill(this);

    void SendRocket()
    {
        var rocket = _rockets.Find(static one => !one.IsInTheAir);
        if (rocket == null)
            _rockets.Add(rocket = new SceneObject("Firework", Object).Add(new Firework { Burst = Pop }));
        rocket.Launch(new Vector2(Rng.Shared.Range(-0.9f, 0.9f), 0.4f), Rng.Shared.Range(1.3f, 2.4f));
        Tween.Delay(this, NextRocket * Rng.Shared.Range(0.5f, 1.5f), SendRocket);
    }

    void SendLantern()
    {
        var lantern = Lantern.Spawn(Object);
        var (transform, picture, light) = (lantern.Transform, lantern.Get<SpriteRenderer>()!, lantern.Get<Lamp>()!);
        transform.LocalPosition = new Vector2(Rng.Shared.Range(-0.5f, 0.5f), 0.3f);
        transform.LocalScale = Vector2.Zero;
        Tween.Scale(transform, Rng.Shared.Range(0.6f, 0.9f), 1).Ease(Ease.OutBack);
        Tween.MoveXBy(transform, GameRandom.Direction1D(Rng.Shared.Range(0.1f, 0.25f)), Rng.Shared.Range(2f, 3f))
            .Ease(Ease.InOutSine)
            .BackAndForth();
        Tween.MoveYBy(transform, LanternHeight, LanternSeconds).Ease(Ease.InSine).OnComplete(lantern.Destroy);
        picture.Fade(2, delay: LanternSeconds - 2);
        Tween.Value(light, LanternLight, 0, 2, static (lamp, intensity) => lamp.Intensity = intensity).After(LanternSeconds - 2);
        Tween.Delay(this, NextLantern * Rng.Shared.Range(0.7f, 1.3f), SendLantern);
    }

    static void Pop() => Services.Get<ManagerSound>().PlaySFX($"Luminarie/Firework{Rng.Shared.Range(0, 3)}", 0.25f);
}
