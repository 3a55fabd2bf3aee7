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
        _steps.OnComplete(() => ReturnToYard(finished)).OnKill(finished);
    }

    Action Choose(EPettingAnimationType type) => type switch
    {
        EPettingAnimationType.BabyYellow => Pick(0.7f, BabyYellow, BabyPink, BabyGreen),
        EPettingAnimationType.BabyPink => Pick(0.7f, BabyPink, BabyYellow, BabyGreen),
        EPettingAnimationType.BabyGreen => Pick(0.7f, BabyGreen, BabyPink, BabyYellow),
        EPettingAnimationType.BabyBlue => BabyBlue,
        EPettingAnimationType.BabyPoison => BabyPoison,
        EPettingAnimationType.BabyBalloon => BabyBalloon,
        EPettingAnimationType.BabyFire => BabyFire,
        EPettingAnimationType.BabyEgg => BabyEgg,
        EPettingAnimationType.BabyStar => BabyStar,
        EPettingAnimationType.BabyRabbit => BabyRabbit,
        EPettingAnimationType.BabyDino => BabyDino,
        EPettingAnimationType.BabyDog => BabyDog,
        EPettingAnimationType.BabyChipmunk => BabyChipmunk,
        EPettingAnimationType.BabyCat => BabyCat,
        EPettingAnimationType.BabyOctopus => () => BabyOctopus(1.5f, 0.25f),
        EPettingAnimationType.BabyButterfly => BabyButterfly,
        EPettingAnimationType.BabyGhost => BabyGhost,
        EPettingAnimationType.Yellow => Pick(0.5f, BabyYellow, EvolvedBasic),
        EPettingAnimationType.Pink => Pick(0.5f, BabyPink, EvolvedBasic),
        EPettingAnimationType.Green => Pick(0.5f, BabyGreen, EvolvedBasic),
        EPettingAnimationType.Blue => EvolvedBlue,
        EPettingAnimationType.Poison => Pick(0.5f, BabyPoison, EvolvedPoison),
        EPettingAnimationType.Balloon => Pick(0.5f, BabyBalloon, EvolvedBalloon),
        EPettingAnimationType.Fire => Pick(0.5f, BabyFire, EvolvedFire),
        EPettingAnimationType.Egg => EvolvedEgg,
        EPettingAnimationType.Star => Pick(0.5f, EvolvedStar1, EvolvedStar2),
        EPettingAnimationType.Rabbit => Pick(0.5f, EvolvedRabbit1, EvolvedRabbit2),
        EPettingAnimationType.Dino => EvolvedDino,
        EPettingAnimationType.Dog => Pick(0.5f, EvolvedDog1, EvolvedDog2),
        EPettingAnimationType.Chipmunk => Pick(0.5f, BabyChipmunk, EvolvedChipmunk),
        EPettingAnimationType.Cat => Pick(0.33f, BabyCat, EvolvedCat, EvolvedCat2),
        EPettingAnimationType.Octopus => Pick(0.5f, () => BabyOctopus(1.1f, 0.9f), EvolvedOctopus),
        EPettingAnimationType.Butterfly => Pick(0.5f, BabyButterfly, EvolvedButterfly),
        EPettingAnimationType.Ghost => Pick(0.5f, BabyGhost, EvolvedGhost),
        _ => Default,
    };

    /// <summary>The usual show, or else one of the others.</summary>
    static Action Pick(float chance, Action usual, params Action[] others) => Rng.Shared.Chance(chance) ? usual : others.RandomElement()!;

    /// <summary>Left or right.</summary>
    static float DrawSide() => GameRandom.Direction1D(1);

    void Default()
    {
        Then(Size(1.08f, 0.8f, 0.08f, InCubic));
        Then(Size(0.98f, 1.05f, 0.18f, OutCubic));
        Then(Size(1, 1, 0.12f));
    }

    /// <summary>Some shows carry the slime away, a few even out of the yard.</summary>
    void ReturnToYard(Action finished)
    {
        var place = slime.GetWorldPosition();
        var home = slime.NavAgent.NavMap.Clamp(place);
        if (Vector2.DistanceSquared(place, home) < 1e-6f || !slime.IsAlive())
        {
            slime.Animator.Play(AnimNamesHash.Idle);
            finished();
            return;
        }
        Viewer.LookAt(home);
        slime.Animator.Play(AnimNamesHash.Move);
        Tween.Move(slime.Transform, home, 0.25f, world: true).OnEnd(finished);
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
