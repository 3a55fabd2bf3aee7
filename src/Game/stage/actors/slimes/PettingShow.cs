using static SlimeFarm.Engine.Ease;

namespace SlimeFarm;

/// <summary>
/// A slime's answer to a pat: a short show of its body, each kind in its own way. The steps follow each other; the slime ends where it
/// may walk.
/// </summary>
sealed partial class PettingShow(StageActor_Slime slime)
{
    readonly Sequence _steps = Sequence.For(slime);
    readonly float _home = slime.GetLocalPosition().X;
    string _lastMovement = AnimNamesHash.Idle;

    StageObjectSpriteViewer Viewer => slime.Viewer;

    /// <summary>What is squashed, lifted and turned, about the slime's feet.</summary>
    Transform Body => Viewer.VisualRoot;

    /// <param name="type">The kind of show; some kinds know several.</param>
    /// <param name="finished">Called once, also when the show is broken off.</param>
    public void Play(EPettingAnimationType type, Action finished)
    {
        slime.ResetPicture();
        (Body.LocalPosition, Body.LocalRotation, Body.LocalScale) = (Vector2.Zero, 0, Vector2.One);
        Choose(type)();
        _steps.OnComplete(() => AdjustLastPosition(finished)).OnKill(finished);
    }

    Action Choose(EPettingAnimationType type) => type switch
    {
        EPettingAnimationType.BabyYellow => Pick(0.7f, PettingAnimation_BabyYellow, PettingAnimation_BabyPink, PettingAnimation_BabyGreen),
        EPettingAnimationType.BabyPink => Pick(0.7f, PettingAnimation_BabyPink, PettingAnimation_BabyYellow, PettingAnimation_BabyGreen),
        EPettingAnimationType.BabyGreen => Pick(0.7f, PettingAnimation_BabyGreen, PettingAnimation_BabyPink, PettingAnimation_BabyYellow),
        EPettingAnimationType.BabyBlue => PettingAnimation_BabyBlue,
        EPettingAnimationType.BabyPoison => PettingAnimation_BabyPoison,
        EPettingAnimationType.BabyBalloon => PettingAnimation_BabyBalloon,
        EPettingAnimationType.BabyFire => PettingAnimation_BabyFire,
        EPettingAnimationType.BabyEgg => PettingAnimation_BabyEgg,
        EPettingAnimationType.BabyStar => PettingAnimation_BabyStar,
        EPettingAnimationType.BabyRabbit => PettingAnimation_BabyRabbit,
        EPettingAnimationType.BabyDino => PettingAnimation_BabyDino,
        EPettingAnimationType.BabyDog => PettingAnimation_BabyDog,
        EPettingAnimationType.BabyChipmunk => PettingAnimation_BabyChipmunk,
        EPettingAnimationType.BabyCat => PettingAnimation_BabyCat,
        EPettingAnimationType.BabyOctopus => () => PettingAnimation_BabyOctopus(1.5f, 0.25f),
        EPettingAnimationType.BabyButterfly => PettingAnimation_BabyButterfly,
        EPettingAnimationType.BabyGhost => PettingAnimation_BabyGhost,
        EPettingAnimationType.Yellow => Pick(0.5f, PettingAnimation_BabyYellow, PettingAnimation_EvolvedBasic),
        EPettingAnimationType.Pink => Pick(0.5f, PettingAnimation_BabyPink, PettingAnimation_EvolvedBasic),
        EPettingAnimationType.Green => Pick(0.5f, PettingAnimation_BabyGreen, PettingAnimation_EvolvedBasic),
        EPettingAnimationType.Blue => PettingAnimation_EvolvedBlue,
        EPettingAnimationType.Poison => Pick(0.5f, PettingAnimation_BabyPoison, PettingAnimation_EvolvedPoison),
        EPettingAnimationType.Balloon => Pick(0.5f, PettingAnimation_BabyBalloon, PettingAnimation_EvolvedBalloon),
        EPettingAnimationType.Fire => Pick(0.5f, PettingAnimation_BabyFire, PettingAnimation_EvolvedFire),
        EPettingAnimationType.Egg => PettingAnimation_EvolvedEgg,
        EPettingAnimationType.Star => Pick(0.5f, PettingAnimation_EvolvedStar1, PettingAnimation_EvolvedStar2),
        EPettingAnimationType.Rabbit => Pick(0.5f, PettingAnimation_EvolvedRabbit1, PettingAnimation_EvolvedRabbit2),
        EPettingAnimationType.Dino => PettingAnimation_EvolvedDino,
        EPettingAnimationType.Dog => Pick(0.5f, PettingAnimation_EvolvedDog1, PettingAnimation_EvolvedDog2),
        EPettingAnimationType.Chipmunk => Pick(0.5f, PettingAnimation_BabyChipmunk, PettingAnimation_EvolvedChipmunk),
        EPettingAnimationType.Cat => Pick(0.33f, PettingAnimation_BabyCat, PettingAnimation_EvolvedCat, PettingAnimation_EvolvedCat2),
        EPettingAnimationType.Octopus => Pick(0.5f, () => PettingAnimation_BabyOctopus(1.1f, 0.9f), PettingAnimation_EvolvedOctopus),
        EPettingAnimationType.Butterfly => Pick(0.5f, PettingAnimation_BabyButterfly, PettingAnimation_EvolvedButterfly),
        EPettingAnimationType.Ghost => Pick(0.5f, PettingAnimation_BabyGhost, PettingAnimation_EvolvedGhost),
        _ => PettingAnimation_Default,
    };

    /// <summary>The usual show, or else one of the others.</summary>
    static Action Pick(float chance, Action usual, params Action[] others) => Rng.Shared.Chance(chance) ? usual : others.RandomElement()!;

    /// <summary>Left or right.</summary>
    static float DrawSide() => GameRandom.Direction1D(1);

    void PettingAnimation_Default()
    {
        Then(Size(1.08f, 0.8f, 0.08f, InCubic));
        Then(Size(0.98f, 1.05f, 0.18f, OutCubic));
        Then(Size(1, 1, 0.12f));
    }

    /// <summary>Some shows carry the slime away, a few even out of the yard.</summary>
    void AdjustLastPosition(Action finished)
    {
        var place = slime.GetWorldPosition();
        var home = slime.NavAgent.NavMap.Clamp(place);
        if (Vector2.DistanceSquared(place, home) < 1e-6f || !slime.IsAlive())
        {
            Arrive();
            return;
        }
        Viewer.LookAt(home);
        slime.Animator.Play(AnimNamesHash.Move);
        Tween.Move(slime.Transform, home, 0.25f, world: true).OnComplete(Arrive).OnKill(finished);

        void Arrive()
        {
            slime.Animator.Play(_lastMovement);
            finished();
        }
    }

    /// <summary>The next step: all of it begins together.</summary>
    void Then(params ReadOnlySpan<Tween> together)
    {
        _steps.Append(together[0]);
        foreach (var tween in together[1..])
            _steps.Join(tween);
    }

    void Wait(float seconds) => _steps.Wait(seconds);

    void Do(Action action) => _steps.Call(action);

    void Act(string movement, float speed = 1) => Do(() => slime.Animator.Play(movement, speed));

    /// <summary>Goes on with its movement at the usual speed.</summary>
    void Repeat() => slime.Animator.PlayRepeatLastAnimation();

    /// <summary>Turns to a side, below 0 to the left.</summary>
    void Face(float side) => Do(() => Viewer.SetDirection(side > 0));

    /// <summary>One size after another.</summary>
    void Wobble(params ReadOnlySpan<(float Width, float Height, float Seconds)> sizes)
    {
        foreach (var (width, height, seconds) in sizes)
            Then(Size(width, height, seconds));
    }

    /// <summary>From one side to the other, and at last upright.</summary>
    void Shake(params ReadOnlySpan<(float Degrees, float Seconds)> turns)
    {
        for (var i = 0; i < turns.Length; i++)
            Then(Turn(turns[i].Degrees, turns[i].Seconds, i == 0 ? OutQuad : i == turns.Length - 1 ? OutSine : InOutQuad));
    }

    /// <summary>An arc to a place, drawn out long in its first half and flat in the second.</summary>
    void Jump(
        float x, float height, float seconds, (float Width, float Height) rise, (float Width, float Height) landing, Ease ease = OutQuad) =>
        Then(
            Go(x, seconds, ease), Tween.Jump(Body, Vector2.Zero, height, seconds).Ease(ease),
            Size(rise.Width, rise.Height, seconds / 2, OutQuad),
            Size(landing.Width, landing.Height, seconds / 2, InQuad).After(seconds / 2));

    Tween Size(float width, float height, float seconds, Ease ease = InOutSine) =>
        Tween.Scale(Body, new Vector2(width, height), seconds).Ease(ease);

    Tween Lift(float height, float seconds, Ease ease = InOutSine) => Tween.MoveY(Body, height, seconds).Ease(ease);

    /// <summary>To so many units beside the place where the show began.</summary>
    Tween Go(float x, float seconds, Ease ease = InOutSine) => Tween.MoveX(slime.Transform, _home + x, seconds).Ease(ease);

    /// <summary>The same at once, as deep in the yard as it stood.</summary>
    void Reappear(float x) => Do(() => slime.SetLocalPosition(slime.GetLocalPosition() with { X = _home + x }));

    Tween Turn(float degrees, float seconds, Ease ease = InOutSine) => Tween.Rotate(Body, degrees, seconds).Ease(ease);

    /// <summary>Turns the picture about its middle, through every degree.</summary>
    Tween Roll(float degrees, float seconds) => Tween.Value(Viewer, 0, degrees, seconds, static (viewer, angle) =>
    {
        var picture = viewer.Renderer.Transform;
        var (sin, cos) = MathF.SinCos(angle * (MathF.PI / 180));
        picture.LocalRotation = angle;
        picture.LocalPosition = viewer.Collider.Size.Y / 2 * new Vector2(sin, 1 - cos);
    }).Ease(InOutSine);
}
