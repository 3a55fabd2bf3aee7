namespace SlimeFarm;

/// <summary>The living picture behind the title: a meadow under drifting clouds on which a few slimes have nothing to do.</summary>
public sealed class TitleScene : IDisposable
{
    /// <summary>Height of the ground line on the reference picture.</summary>
    const float GroundLine = 930;

    const float PixelsPerUnit = 200;

    static readonly string[] Slimes = ["BabyGhost", "BabyCat", "BabyFire", "BabyYellow", "BabyBlue"];

    readonly SceneObject _root = new("Title");

    public TitleScene()
    {
        Layer("Background/Meadow/sky", 1080, 0);
        Layer("Background/Meadow/clouds-horizon", 660, 0.5f);
        Layer("Background/Meadow/clouds", 470, 4);
        Layer("Background/Meadow/hills-far", 845, 0);
        Layer("Background/Meadow/hills-near", 980, 0);
        Layer("Background/Meadow/trees", 980, 0);
        var ground = Layer("Ground/ground", 0, 0);
        ground.Transform.LocalPosition = new Vector2(0, Height(GroundLine));
        for (var i = 0; i < Slimes.Length; i++)
            AddSlime(Slimes[i], -4 + i * 1.6f, depth: i % 3);
    }

    public void Dispose() => _root.Destroy();

    static float Height(float pixel) => (540 - pixel) / PixelsPerUnit;

    /// <summary>A picture across the whole view with its lower edge at a height of the reference picture.</summary>
    SceneObject Layer(string picture, float bottom, float pixelsPerSecond) =>
        SceneObject.Create(picture, _root, layer =>
        {
            layer.Transform.LocalPosition = new Vector2(0, Height(bottom));
            var renderer = layer.Add<SpriteRenderer>();
            renderer.SortingOrder = _root.Children.Count;
            renderer.Sprite = Assets.Sprite(picture);
            renderer.Mode = SpriteMode.Tiled;
            renderer.Size = (renderer.Sprite?.WorldSize ?? Vector2.One) * new Vector2(5, 1); // an odd number: the middle one fills the view
            if (pixelsPerSecond > 0 && renderer.Sprite is { } sprite)
                layer.Add(new Drift(renderer, pixelsPerSecond / sprite.Size.Width));
        });

    void AddSlime(string kind, float x, int depth) =>
        SceneObject.Create(kind, _root, slime =>
        {
            slime.Transform.LocalPosition = new Vector2(x, Height(GroundLine + 22 + depth * 14));
            slime.Transform.LocalScale = new Vector2(1.55f);
            slime.Add<SortingGroup>().SortingOrder = 100 + depth;
            slime.Add<ContactShadow>();
            var body = slime.Add<SpriteRenderer>();
            body.Sprite = Assets.Sprite("Slime/" + kind);
            slime.Add<SpriteAnimator>();
            slime.Add(new Idler(kind.EndsWith("Ghost") ? "hover" : "slime"));
        });

    /// <summary>Lets a tiled picture wander slowly to the left.</summary>
    sealed class Drift(SpriteRenderer renderer, float tilesPerSecond) : Component, IUpdate
    {
        public void Update() => renderer.Effects[EffectNumber._OffsetUvX] = (float)(Clocks.Real.Now * tilesPerSecond % 1);
    }

    /// <summary>A slime without a farm: it looks about, hops somewhere, dances, dozes.</summary>
    sealed class Idler(string movements) : Component, IUpdate
    {
        const float Speed = 0.32f, Reach = 4.3f;

        static readonly (string State, float Weight)[] Pastimes = [("idle", 5), ("walk", 5), ("play", 2), ("sleep", 1)];

        float _left;
        float _goal;

        public void Update()
        {
            var animator = Get<SpriteAnimator>()!;
            _left -= Clocks.Scaled.Delta;
            if (animator.State == "walk")
                Walk();
            if (_left <= 0)
                Choose(animator);
        }

        protected override void OnAwake() => Get<SpriteAnimator>()!.Clips = Animations.Get(movements);

        void Choose(SpriteAnimator animator)
        {
            var state = Draw();
            _left = Rng.Shared.Range(2f, 5f);
            _goal = Rng.Shared.Range(-Reach, Reach);
            if (state == "walk")
                _left = MathF.Abs(_goal - Transform.LocalPosition.X) / Speed;
            animator.Play(state);
        }

        void Walk()
        {
            var way = _goal - Transform.LocalPosition.X;
            Get<SpriteRenderer>()!.FlipX = way < 0;
            Transform.LocalPosition = Transform.LocalPosition.OffsetX(MathF.Sign(way) * Speed * Clocks.Scaled.Delta);
        }

        static string Draw()
        {
            var at = Rng.Shared.Range(0, Pastimes.Sum(p => p.Weight));
            foreach (var (state, weight) in Pastimes)
            {
                if ((at -= weight) <= 0)
                    return state;
            }
            return Pastimes[0].State;
        }
    }
}
