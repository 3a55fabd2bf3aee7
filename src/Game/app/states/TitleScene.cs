/*
 * Hangs the meadow, the background and the slimes under one root, so that Dispose removes them
 * together. The constructor points the camera at the same Yard by which the slimes are placed.
 * From then on each slime is driven by its Idler, whose Update counts a pastime down and draws the
 * next.
 */
namespace SlimeFarm;

/// <summary>The living picture behind the title: a meadow under drifting clouds on which a few slimes have nothing to do.</summary>
public sealed class TitleScene : IDisposable
{
    static readonly Yard View = new(9.6f);

    readonly SceneObject _root = new("Title");

    public TitleScene()
    {
        Services.Get<ManagerCamera>().Yard = View;
        var meadow = new SceneObject("Meadow", _root);
        var scenery = new GameStageDataPlayer_Background();
        scenery.Initialize(Services.Get<MasterData>());
        var background = new SceneObject("Background", _root).Add<GameStageBackground>();
        background.SetBackground(scenery);
        background.UpdateBackground(meadow, scenery);
        // Places count from 1, and kinds with 0 or less stay away. Place 1 stands at x = -4 with
        // depth 0; place 6 stands at -4 + 5 * 1.05 = 1.25 with depth 5 % 3 = 2.
        foreach (var kind in Services.Get<MasterData>().ActorData.SlimeDataList.Where(static kind => kind.PlaceOnTitle > 0))
            AddSlime(kind, meadow, -4 + (kind.PlaceOnTitle - 1) * 1.05f, depth: (kind.PlaceOnTitle - 1) % 3);
    }

    public void Dispose() => _root.Destroy();

    static void AddSlime(SlimeData kind, SceneObject meadow, float x, int depth) =>
        SceneObject.Create(kind.title, meadow, slime =>
        {
            slime.Transform.LocalPosition = new Vector2(x, View.LawnEnd - 0.08f - depth * 0.03f);
            slime.Transform.LocalScale = new Vector2(1.15f);
            slime.Add<SortingGroup>().SortingOrder = 100 + depth;
            slime.Add<ContactShadow>();
            var body = slime.Add<SpriteRenderer>();
            body.Sprite = Assets.Sprite("Slime/" + kind.title);
            slime.Add<SpriteAnimator>();
            // OnAwake and Update fetch the animator and the renderer from the slime, so both have
            // to be there by then.
            slime.Add(new Idler(kind.Movements, x));
        });

    /// <summary>A slime without a farm: it looks about, hops somewhere, dances, dozes.</summary>
    sealed class Idler(string movements, float home) : Component, IUpdate
    {
        const float Speed = 0.32f;

        /// <summary>Each keeps to its own patch, or they would heap up.</summary>
        const float Reach = 0.3f;

        static readonly (string State, float Weight)[] Pastimes = [("idle", 5), ("walk", 5), ("play", 2), ("sleep", 1)];

        float _left;
        float _goal;

        public void Update()
        {
            var animator = Get<SpriteAnimator>()!;
            // Starts at 0, so the first Update already chooses a pastime.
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
            _goal = home + Rng.Shared.Range(-Reach, Reach);
            // A walk lasts as long as its way: 0.24 units at a speed of 0.32 take 0.75 seconds.
            // Other pastimes keep the drawn 2 to 5 seconds.
            if (state == "walk")
                _left = MathF.Abs(_goal - Transform.LocalPosition.X) / Speed;
            animator.Play(state);
        }

        void Walk()
        {
            // Measured anew with each step, so a slime that has gone slightly past its goal turns
            // back towards it.
            var way = _goal - Transform.LocalPosition.X;
            Get<SpriteRenderer>()!.FlipX = way < 0;
            Transform.LocalPosition = Transform.LocalPosition.OffsetX(MathF.Sign(way) * Speed * Clocks.Scaled.Delta);
        }

        static string Draw()
        {
            // The weights add up to 13. A draw of 7 leaves 2 after "idle" and -3 after "walk", so
            // "walk" is taken.
            var at = Rng.Shared.Range(0, Pastimes.Sum(p => p.Weight));
            foreach (var (state, weight) in Pastimes)
            {
                if ((at -= weight) <= 0)
                    return state;
            }
            // Reached if rounding leaves a small rest after the last weight.
            return Pastimes[0].State;
        }
    }
}
