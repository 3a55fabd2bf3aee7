/*
 * Builds the shows of the baby kinds, some of which grown slimes play too. A show method runs once
 * and only queues: Then, Wait, Do and Act append steps to the shared _steps, which play after the
 * method has returned. Whatever is read or drawn in the method body is therefore fixed before the
 * first step moves, while lambdas given to Do run at their turn. Targets are absolute, sizes
 * against 1 and places against _home, so a show needs its own last steps back to size 1, angle 0
 * and height 0.
 */
using static SlimeFarm.Engine.Ease;

namespace SlimeFarm;

sealed partial class PettingShow
{
    /// <summary>One quick squash.</summary>
    void PettingAnimation_BabyYellow()
    {
        Then(Size(1.04f, 0.9f, 0.08f, InCubic));
        Then(Size(0.98f, 1.02f, 0.18f, OutCubic));
        Then(Size(1, 1, 0.12f));
    }

    /// <summary>Shakes its head.</summary>
    void PettingAnimation_BabyPink() => Shake((-3, 0.05f), (3, 0.05f), (-2, 0.04f), (2, 0.04f), (-1, 0.03f), (1, 0.03f), (0, 0.06f));

    /// <summary>Leaps, lies flat for a second and pops back.</summary>
    void PettingAnimation_BabyGreen()
    {
        Then(Size(1.06f, 0.85f, 0.08f, InCubic));
        Then(Lift(0.02f, 0.2f, OutQuad), Size(0.85f, 1.25f, 0.2f, OutCubic));
        Then(Lift(0, 0.15f, InQuad), Size(1.1f, 0.75f, 0.15f, InCubic));
        Wait(1);
        Then(Size(1, 1, 0.12f));
    }

    /// <summary>Wobbles like jelly until it settles.</summary>
    void PettingAnimation_BabyBlue()
    {
        Then(Size(1.15f, 0.75f, 0.12f, InCubic));
        Then(Turn(-3, 0.35f), Size(0.92f, 1.15f, 0.35f, OutSine));
        Then(Turn(3, 0.4f), Size(1.08f, 0.88f, 0.4f));
        Then(Turn(-2, 0.35f), Size(0.96f, 1.08f, 0.35f));
        Then(Turn(1, 0.3f), Size(1.03f, 0.96f, 0.3f));
        Then(Turn(0, 0.25f), Size(1, 1, 0.25f));
    }

    /// <summary>Bubbles three times.</summary>
    void PettingAnimation_BabyPoison()
    {
        // A bubble ends stretched, not at 1, and the next squash starts from there; the closing
        // Size brings the body to rest.
        Bubble((1.1f, 0.82f, 0.1f), (0.95f, 1.12f, 0.15f));
        Bubble((1.08f, 0.85f, 0.1f), (0.96f, 1.1f, 0.15f));
        Bubble((1.05f, 0.9f, 0.08f), (0.98f, 1.05f, 0.12f));
        Then(Size(1, 1, 0.1f));
    }

    /// <summary>Drifts to two places and home.</summary>
    void PettingAnimation_BabyBalloon()
    {
        Then(Size(1.04f, 0.92f, 0.1f, InCubic));
        Drift(0.98f, 1.03f, 0.6f, OutSine);
        Wag((2, 0.2f), (-2, 0.25f), (0, 0.15f));
        Drift(0.99f, 1.02f, 0.5f, InOutSine);
        Wag((-2, 0.2f), (2, 0.2f), (0, 0.15f));
        // Both drifts drew their places at random, but targets count from home, so 0 and 0 lead
        // back from anywhere.
        Then(Go(0, 0.6f), Lift(0, 0.6f), Size(1, 1, 0.6f));
    }

    /// <summary>Flares up and flickers.</summary>
    void PettingAnimation_BabyFire()
    {
        Then(Size(1.3f, 1.3f, 0.15f, OutCubic));
        // Queued with Do so that the picture speeds up only when the flare has reached 1.3; called
        // directly, it would change before the show starts.
        Do(() => slime.Animator.SetSpeed(3));
        Wobble((1.35f, 1.35f, 0.1f), (1.25f, 1.25f, 0.2f), (1.33f, 1.33f, 0.1f), (1.27f, 1.27f, 0.2f), (1.3f, 1.3f, 0.1f));
        Then(Size(1.15f, 1.15f, 0.2f, InSine));
        Then(Size(1, 1, 0.25f));
        Do(slime.Animator.ResetSpeed);
    }

    /// <summary>Rises and rolls over once.</summary>
    void PettingAnimation_BabyEgg()
    {
        Act(AnimNamesHash.Move);
        Then(Lift(0.05f, 0.2f, OutQuad));
        Wait(0.2f);
        // Roll moves the picture inside Body, so it adds to the lift. After a full 360 degrees the
        // sine is 0 and the cosine 1, which puts the picture back where it was.
        Then(Roll(360, 1));
        Then(Lift(0, 0.2f, InQuad));
    }

    /// <summary>Rises and spins three times.</summary>
    void PettingAnimation_BabyStar()
    {
        Then(Lift(0.1f, 0.15f, OutQuad));
        Then(Roll(1080, 0.6f));
        Then(Lift(0, 0.15f, InQuad));
    }

    /// <summary>Three hops, each lower.</summary>
    void PettingAnimation_BabyRabbit() => HopLowerAndLower(0);

    /// <summary>Rolls away and back.</summary>
    void PettingAnimation_BabyDino()
    {
        var side = DrawSide();
        Wait(0.1f);
        // With side 1 it goes left while the angle rises to 360, then right while the angle falls
        // from 0 to -360. The jump from 360 to 0 between them can't be seen, as both are upright.
        Then(Go(-0.3f * side, 0.5f), Roll(360 * side, 0.5f));
        Then(Go(0, 0.5f), Roll(-360 * side, 0.5f));
    }

    /// <summary>Hops left, right and home.</summary>
    void PettingAnimation_BabyDog()
    {
        var side = DrawSide();
        foreach (var x in (ReadOnlySpan<float>)[-0.1f, 0, 0.1f, 0])
            Jump(x * side, 0.15f, 0.28f, (1.05f, 0.95f), (0.95f, 1.05f), InOutSine);
        Then(Size(1.08f, 0.92f, 0.07f, OutBounce));
        Then(Size(1, 1, 0.105f));
    }

    /// <summary>Leaps left and right.</summary>
    void PettingAnimation_BabyChipmunk()
    {
        var side = DrawSide();
        Then(Size(1.05f, 0.95f, 0.08f, InCubic));
        Leap(-0.2f * side, 0.2f, 0.18f, (0.98f, 1.05f), (1.06f, 0.94f));
        Leap(0.2f * side, 0.2f, 0.18f, (0.98f, 1.05f), (1.06f, 0.94f));
        Leap(-0.1f * side, 0.1f, 0.15f, (0.99f, 1.03f), (1.03f, 0.97f));
        Leap(0, 0.08f, 0.15f, (0.99f, 1.02f), (1.02f, 0.98f));
        Then(Size(1, 1, 0.1f));
    }

    /// <summary>Turns its back, shivers and pounces home.</summary>
    void PettingAnimation_BabyCat()
    {
        var side = DrawSide();
        Then(Size(1.03f, 0.97f, 0.1f, InCubic));
        Face(-side);
        Act(AnimNamesHash.Move);
        Then(Go(0.25f * side, 1, OutQuad), Size(0.98f, 1.02f, 1, OutQuad));
        Wait(0.2f);
        Shake((-2, 0.04f), (2, 0.04f), (-1.5f, 0.03f), (1.5f, 0.03f), (-1, 0.03f), (1, 0.03f), (0, 0.04f));
        Face(side);
        Act(AnimNamesHash.Play);
        Jump(0, 0.08f, 0.3f, (1.05f, 0.95f), (0.95f, 1.05f));
        Then(Size(1.06f, 0.94f, 0.08f, OutBounce));
        Then(Size(1, 1, 0.12f));
    }

    /// <summary>Lies flat, dozes and stretches.</summary>
    void PettingAnimation_BabyOctopus(float width, float height)
    {
        // Babies pass 1.5 by 0.25 and lie almost flat; grown ones pass 1.1 by 0.9 and only sag a
        // little. The stretch afterwards is the same for both.
        Act(AnimNamesHash.Sleep);
        Then(Size(width, height, 0.1f, InCubic));
        Wait(1);
        Act(AnimNamesHash.Idle);
        Then(Size(0.8f, 1.2f, 0.15f, OutQuad));
        Then(Size(1.05f, 0.95f, 0.15f, OutQuad));
        Wait(0.15f);
        Then(Size(0.95f, 1.05f, 0.15f, InQuad));
        Then(Size(1, 1, 0.1f));
    }

    /// <summary>Freezes, then stretches slowly.</summary>
    void PettingAnimation_BabyButterfly()
    {
        // Speed 0 stops the sprite animation but not the tweens, so the body still stretches while
        // the picture stands still, until ResetSpeed 2.5 seconds later.
        Do(() => slime.Animator.SetSpeed(0));
        Wait(0.5f);
        Then(Size(0.92f, 1.1f, 1.5f));
        Wait(0.5f);
        Do(() => slime.Interaction.ShowEmote(EBehaviorType.CarryCropToWindmill));
        Do(slime.Animator.ResetSpeed);
        Then(Size(1.1f, 0.9f, 1.2f));
        Then(Size(1, 1, 0.8f));
    }

    /// <summary>Half fades and hovers.</summary>
    void PettingAnimation_BabyGhost()
    {
        var (height, alpha) = (Rng.Shared.Range(0.05f, 0.1f), Rng.Shared.Range(0.4f, 0.6f));
        Then(Size(0.85f, 0.85f, 0.1f, InCubic), Lift(height, 0.1f, OutQuad), Fade(alpha, 0.1f, InCubic));
        Wait(1);
        // Alpha is read here while the show is being queued, before the fade has begun, so it is
        // the value from before the show and not the drawn 0.4 to 0.6.
        Then(Size(1, 1, 0.15f, OutCubic), Lift(0, 0.15f, InQuad), Fade(Viewer.Renderer.Alpha, 0.15f, OutCubic));
    }

    void Bubble((float Width, float Height, float Seconds) flat, (float Width, float Height, float Seconds) tall)
    {
        Then(Size(flat.Width, flat.Height, flat.Seconds, InCubic));
        Then(Size(tall.Width, tall.Height, tall.Seconds, OutCubic));
    }

    /// <summary>
    /// The last turn has to be 0, as nothing in here straightens the body. Unlike Shake, it gives
    /// all turns the same ease.
    /// </summary>
    void Wag(params ReadOnlySpan<(float Degrees, float Seconds)> turns)
    {
        foreach (var (degrees, seconds) in turns)
            Then(Turn(degrees, seconds));
    }

    /// <summary>To anywhere near and above its place.</summary>
    void Drift(float width, float height, float seconds, Ease ease) => Then(
        Go(Rng.Shared.Range(-0.3f, 0.3f), seconds, ease), Lift(Rng.Shared.Range(0.1f, 0.4f), seconds, ease),
        Size(width, height, seconds, ease));

    /// <summary>Turns to where it leaps, gets longer on the way and lands flat.</summary>
    void Leap(float x, float height, float seconds, (float Width, float Height) flight, (float Width, float Height) landing)
    {
        Do(() => Viewer.LookAtForLocalPosition(new Vector2(_home + x, 0)));
        // The slime's transform moves sideways while Body arcs above it, so the two don't fight
        // over one position.
        Then(Go(x, seconds, OutQuad), Tween.Jump(Body, Vector2.Zero, height, seconds), Size(flight.Width, flight.Height, seconds, OutQuad));
        Then(Size(landing.Width, landing.Height, seconds / 3, OutBounce));
    }

    /// <summary>Three hops, each lower than the one before, that carry the slime so many units to a side.</summary>
    void HopLowerAndLower(float way)
    {
        // The pairs are parts of the way: with 0.3 the hops land at 0.198, 0.288 and 0.3, so they
        // get shorter as they get lower. With 0 the slime hops on the spot.
        Hop(0.1f, 0.15f, (0.33f * way, 0.66f * way), (0.95f, 1.1f), (1.08f, 0.85f));
        Hop(0.06f, 0.12f, (0.86f * way, 0.96f * way), (0.97f, 1.06f), (1.04f, 0.92f));
        Hop(0.03f, 0.1f, (way, way), (0.98f, 1.03f), (1.02f, 0.97f));
        // Up and down take 0.3, 0.24 and 0.2 seconds, and this step 0.08: together the 0.82 of
        // HopsSeconds, which has to follow when a time changes here.
        Then(Size(1, 1, 0.08f));
    }

    /// <summary>
    /// The seconds count once for the way up and again for the way down, so a hop lasts twice as
    /// long.
    /// </summary>
    void Hop(
        float height, float seconds, (float Top, float End) way, (float Width, float Height) rise, (float Width, float Height) landing)
    {
        Then(Lift(height, seconds, OutQuad), Size(rise.Width, rise.Height, seconds, OutQuad), Go(way.Top, seconds, OutQuad));
        Then(Lift(0, seconds, InQuad), Size(landing.Width, landing.Height, seconds, InQuad), Go(way.End, seconds, InQuad));
    }

    Tween Fade(float alpha, float seconds, Ease ease) =>
        Tween.To(Viewer.Renderer, static r => r.Alpha, alpha, seconds, static (r, a) => r.Alpha = a).Ease(ease);
}
