/*
 * Queues the shows of the grown slimes on the shared _steps, with the same building blocks as the
 * babies' shows. Clip lengths and random draws are read while the show is queued, so waits and
 * moments can be computed from them beforehand. Several shows stop away from _home: the slime then
 * stays there, unless AdjustLastPosition finds it outside the walkable map and walks it in. When a
 * show completes, _lastMovement is played, so a show may finish in another movement, or set that
 * field to choose what follows.
 */
using static SlimeFarm.Engine.Ease;

namespace SlimeFarm;

sealed partial class PettingShow
{
    /// <summary>All three hops of a rabbit.</summary>
    const float HopsSeconds = 0.82f;

    /// <summary>Swells while it eats, falls asleep and wakes.</summary>
    void PettingAnimation_EvolvedBlue()
    {
        Do(() => slime.Interaction.ShowEmote(EBehaviorType.Sleep));
        Act(AnimNamesHash.Eat, 2);
        Then(Size(1.1f, 1.1f, 2, OutBack));
        // No step wakes it: it sleeps through the two seconds of shrinking, and Arrive then plays
        // _lastMovement, which is still Idle.
        Act(AnimNamesHash.Sleep);
        Then(Size(1, 1, 2));
    }

    /// <summary>Shrinks trembling, then bursts back to size.</summary>
    void PettingAnimation_EvolvedPoison()
    {
        // From 0.9 to 0.65 the squeezes get tighter, shorter and wilder: 0.2 down to 0.08 seconds,
        // 2 up to 8 degrees.
        Tighten(0.9f, 0.2f, 2, 3, 0.3f);
        Act(AnimNamesHash.Pet, 2);
        Tighten(0.8f, 0.2f, 4, 5, 0.5f);
        Tighten(0.7f, 0.15f, 6, 8, 0.7f);
        Tighten(0.65f, 0.08f, 8, 10, 1);
        Wait(0.05f);
        Act(AnimNamesHash.Play, 4);
        Then(Size(1.3f, 1.3f, 0.15f).Ease(OutBack, strength: 2), Tween.PunchRotation(Body, 15, 0.15f, 5, 0.8f));
        Then(Tween.PunchScale(Body, new Vector2(0.1f), 0.3f, 8, 0.5f));
        Then(Size(1.1f, 1.1f, 0.2f, OutQuad));
        Wobble((0.95f, 0.95f, 0.15f), (1.02f, 1.02f, 0.1f), (1, 1, 0.12f));
    }

    /// <summary>Sinks, naps and rises.</summary>
    void PettingAnimation_EvolvedBalloon()
    {
        Then(Lift(-0.1f, 0.5f));
        Act(AnimNamesHash.Sleep);
        Wait(4);
        Then(Lift(0, 0.5f));
    }

    /// <summary>Dashes off and trots home.</summary>
    void PettingAnimation_EvolvedFire()
    {
        var side = DrawSide();
        Then(Size(1.1f, 0.85f, 0.1f, InCubic));
        Face(side);
        Act(AnimNamesHash.Move, 3);
        Jump(0.5f * side, 0.15f, 0.4f, (0.9f, 1.15f), (1.1f, 0.9f));
        Then(Size(1.15f, 0.85f, 0.08f, OutBounce));
        Then(Size(0.95f, 1.05f, 0.1f));
        Wait(0.1f);
        Face(-side);
        Act(AnimNamesHash.Move, 3.5f);
        // The walk takes 1 second, the stretch and the squash only 0.175 each. After holds the
        // squash back until the stretch is done; without it both would pull at the scale together.
        Then(Go(0, 1, InOutQuad), Size(0.92f, 1.12f, 0.175f, OutQuad), Size(1.08f, 0.92f, 0.175f, InQuad).After(0.175f));
        Then(Size(1.12f, 0.88f, 0.08f, OutBounce));
        Wobble((0.96f, 1.04f, 0.1f), (1.02f, 0.98f, 0.08f), (1, 1, 0.12f));
    }

    /// <summary>Runs out on one side and comes back from the other.</summary>
    void PettingAnimation_EvolvedEgg()
    {
        const float far = 3;
        var side = DrawSide();
        Act(AnimNamesHash.Move, 3);
        Wobble((1.05f, 0.95f, 0.1f), (1, 1, 0.1f));
        Face(side);
        // The fade waits 0.1 and takes 0.3, so it ends with the 0.4 of the run, and the slime is
        // invisible before Reappear moves it across.
        Then(
            Go(far * side, 0.4f, InQuad), Size(0.7f, 1.2f, 0.2f, InQuad), Size(0.5f, 1.3f, 0.2f, InCubic).After(0.2f),
            Fade(0, 0.3f, InCubic).After(0.1f));
        // With side 1 it has left at 3 and now stands at -3, so the run to 0 goes the same way and
        // needs no new Face.
        Reappear(-far * side);
        Then(
            Go(0, 0.4f, OutQuad), Size(0.7f, 1.2f, 0.2f, OutQuad), Size(1, 1, 0.2f, OutQuad).After(0.2f), Fade(1, 0.3f, OutCubic));
        Then(Size(1.08f, 0.92f, 0.1f, OutBounce));
        Wobble((0.96f, 1.04f, 0.12f), (1.02f, 0.98f, 0.1f), (1, 1, 0.12f));
    }

    /// <summary>Poses in the air, to all sides.</summary>
    void PettingAnimation_EvolvedStar1()
    {
        // Played at speed 3, the clip takes a third of its length: 1.5 seconds make poses of 0.5.
        var pose = slime.Animator.GetAnimationClipLength(AnimNamesHash.Play) / 3;
        Then(Size(1.025f, 0.975f, 0.1f, InCubic));
        Then(Lift(0.1f, 0.4f, OutQuad), Size(1.15f, 1.05f, 0.4f).Ease(OutBack, strength: 1.2f));
        Wobble((1.175f, 1.085f, 0.15f), (1.125f, 1.06f, 0.15f), (1.15f, 1.075f, 0.1f));
        Act(AnimNamesHash.Play, 3);
        foreach (var side in (ReadOnlySpan<float>)[1, -1, 1])
        {
            Face(side);
            Wait(pose);
            Do(Repeat);
        }
        Face(-1);
        Wobble((1.175f, 1.085f, 0.15f), (1.125f, 1.06f, 0.15f));
        // The two wobbles have used 0.3 of the pose. A pose of 0.5 leaves 0.2 to wait; one of 0.2
        // would give a negative time, so the wait becomes 0.
        Wait(Math.Max(0, pose - 0.3f));
        Then(Size(1.075f, 1.035f, 0.2f, InCubic));
        Then(Lift(0, 0.3f, InQuad), Size(0.925f, 0.925f, 0.3f, InQuad));
        Then(Size(1.05f, 0.95f, 0.08f, OutBounce));
        Wobble((0.975f, 1.025f, 0.1f), (1.01f, 0.99f, 0.08f), (1, 1, 0.12f));
    }

    /// <summary>Glitters.</summary>
    void PettingAnimation_EvolvedStar2()
    {
        var seconds = Rng.Shared.Range(0.2f, 0.3f);
        // A swing of 0.25 seconds gives 1.8 / 0.25 = 7.2, cut down to 7, so slow and quick
        // glitters last about equally long.
        Then(Tween.Value(Viewer, 0, 2, seconds, static (viewer, glow) => viewer.UpdateShader_Glow(Color.White, glow))
            .Ease(InOutSine).BackAndForth((int)(1.8f / seconds)));
        // Whichever end of the swing the count stops at, the glow is put out here.
        Do(() => Viewer.UpdateShader_Glow(Color.White, 0));
    }

    /// <summary>Hops on the spot like its children.</summary>
    void PettingAnimation_EvolvedRabbit1()
    {
        Act(AnimNamesHash.Move, 2);
        // Half of 0.82 is 0.41: a clip up to that length runs at least twice during the hops even
        // at the usual speed. A longer one keeps speed 2, and a length of 0 changes nothing.
        if (slime.Animator.GetAnimationClipLength(AnimNamesHash.Move) is > 0 and <= HopsSeconds / 2)
            Do(Repeat); // a short step is quick enough as it is
        HopLowerAndLower(0);
    }

    /// <summary>Hops away.</summary>
    void PettingAnimation_EvolvedRabbit2()
    {
        var side = DrawSide();
        Face(side);
        Act(AnimNamesHash.Move, 2);
        HopLowerAndLower(0.3f * side);
        // Speed 2 halves the clip, so firstStep is when its first run ends: a clip of 0.6 gives
        // 0.3. CallAt sets Repeat at that time among the hops already queued; Do would put it
        // after them. The pattern skips a length of 0 and a time beyond the hops.
        if (slime.Animator.GetAnimationClipLength(AnimNamesHash.Move) / 2 is > 0 and < HopsSeconds and var firstStep)
            _steps.CallAt(firstStep, Repeat);
    }

    /// <summary>Stomps forward, then shows off.</summary>
    void PettingAnimation_EvolvedDino()
    {
        var side = DrawSide();
        Then(Size(1.05f, 0.95f, 0.15f, InCubic));
        Face(side);
        Act(AnimNamesHash.Play, 3);
        Then(Go(0.25f * side, 2, Linear), Size(0.98f, 1.02f, 1), Size(1, 1, 1).After(1));
        Then(Size(1.06f, 0.94f, 0.1f, OutQuad));
        Then(Size(0.98f, 1.02f, 0.12f));
        Act(AnimNamesHash.Play, 1.2f);
        // Waits for one run at speed 1.2: a clip of 1.2 seconds takes 1.
        Wait(slime.Animator.GetAnimationClipLength(AnimNamesHash.Play) / 1.2f);
        Then(Size(1, 1, 0.15f));
    }

    /// <summary>Curls up for a nap.</summary>
    void PettingAnimation_EvolvedDog1()
    {
        Act(AnimNamesHash.Pet, 2);
        Wait(0.5f);
        Act(AnimNamesHash.Sleep, 2);
        Wait(2);
        Act(AnimNamesHash.Pet, 2);
        Wait(0.5f);
    }

    /// <summary>Leaps and wags.</summary>
    void PettingAnimation_EvolvedDog2()
    {
        var side = DrawSide();
        Then(Size(1.1f, 0.9f, 0.1f, InCubic));
        Face(side);
        Act(AnimNamesHash.Move, 2.5f);
        Jump(Rng.Shared.Range(0.3f, 0.6f) * side, 0.12f, 0.5f, (0.95f, 1.08f), (1.05f, 0.95f));
        Then(Size(1.1f, 0.9f, 0.08f, OutBounce));
        Then(Size(0.98f, 1.02f, 0.12f));
        Act(AnimNamesHash.Play, 2);
        Wobble((1.03f, 0.97f, 0.15f), (0.97f, 1.03f, 0.15f), (1.02f, 0.98f, 0.12f), (1, 1, 0.1f));
        Wait(0.3f);
    }

    /// <summary>Three to five mad dashes, each with a flatter hop, then home.</summary>
    void PettingAnimation_EvolvedChipmunk()
    {
        var dashes = Rng.Shared.Range(3, 6);
        var place = 0f;
        Then(Size(1.1f, 0.9f, 0.05f, InCubic));
        Act(AnimNamesHash.Play, 4);
        for (var i = 0; i < dashes; i++)
        {
            // A dash is at most 0.5 long, and shorter near 2 units from home: at 1.8 the limit is
            // 0.2.
            var limit = Math.Min(0.5f, 2 - Math.Abs(place));
            var dash = Rng.Shared.Range(-limit, limit);
            Face(dash);
            Then(Go(place + dash, 0.12f, OutQuad), Size(0.96f, 1.04f, 0.12f, OutQuad));
            // The slide covers the dash and the hop carries on by a fifth of it: from 0, a dash of
            // 0.5 slides to 0.5 and lands at 0.6. The place is added up here because the slime
            // itself hasn't moved yet while the steps are queued.
            place += 1.2f * dash;
            // With three dashes the heights are 0.08, 0.055 and 0.03. Dividing by dashes - 1 needs
            // at least two dashes.
            Jump(place, 0.08f - 0.05f * i / (dashes - 1), 0.15f, (1.04f, 0.96f), (1.02f, 0.98f));
        }
        Face(-place);
        Act(AnimNamesHash.Play, 3.5f);
        Then(Go(0, 0.3f, InOutQuad), Size(0.95f, 1.05f, 0.3f, InOutQuad));
        Then(Size(1.08f, 0.92f, 0.06f, OutBounce));
        Wobble((0.98f, 1.02f, 0.12f), (1.01f, 0.99f, 0.15f), (0.99f, 1.01f, 0.15f), (1, 1, 0.1f));
    }

    /// <summary>Dashes, freezes, shivers and comes back.</summary>
    void PettingAnimation_EvolvedCat()
    {
        var side = DrawSide();
        Then(Size(1.08f, 0.92f, 0.08f, InCubic));
        Face(side);
        Act(AnimNamesHash.Move, 3);
        Then(Go(0.4f * side, 0.35f, OutQuad), Size(0.95f, 1.05f, 0.35f, OutQuad));
        Face(-side);
        Do(() => slime.Animator.SetSpeed(0.5f));
        Then(Go(0.45f * side, 0.1f, OutQuad), Size(1.1f, 0.9f, 0.1f, InCubic));
        Wait(0.15f);
        Then(Tween.PunchScale(Body, new Vector2(0.08f, -0.08f), 0.2f, 3, 0.5f));
        Shake((-3, 0.04f), (3, 0.04f), (-2, 0.03f), (2, 0.03f), (0, 0.04f));
        Act(AnimNamesHash.Move, 3.5f);
        Then(Go(0, 0.3f, InOutQuad), Size(0.95f, 1.05f, 0.3f, InOutQuad));
        Then(Size(1.12f, 0.88f, 0.08f, OutQuad), Tween.PunchRotation(Body, Rng.Shared.Range(-10f, 10), 0.15f, 5, 0.3f));
        Then(Size(1, 1, 0.15f, OutBack));
        // Set at once and not as a step, which is enough, as Arrive reads it only when the show is
        // over.
        _lastMovement = AnimNamesHash.Pet;
    }

    /// <summary>Three pounces, each shorter.</summary>
    void PettingAnimation_EvolvedCat2()
    {
        var side = DrawSide();
        Then(Size(1.075f, 0.925f, 0.1f, InCubic));
        Face(side);
        Act(AnimNamesHash.Play, 3);
        // The places 0.25, 0.45 and 0.6 count from home, so the pounces themselves are 0.25, 0.2
        // and 0.15 long.
        Jump(0.25f * side, 0.05f, 0.35f, (0.96f, 1.05f), (1.04f, 0.96f));
        Crouch((1.06f, 0.94f, 0.08f), (0.98f, 1.02f, 0.1f));
        Jump(0.45f * side, 0.025f, 0.3f, (0.97f, 1.04f), (1.03f, 0.97f));
        Crouch((1.05f, 0.95f, 0.07f), (0.99f, 1.01f, 0.09f));
        Act(AnimNamesHash.Play, 2.5f);
        Jump(0.6f * side, 0.01f, 0.25f, (0.98f, 1.03f), (1.02f, 0.98f));
        Crouch((1.04f, 0.96f, 0.06f), (0.99f, 1.01f, 0.08f));
        Then(Size(1, 1, 0.12f).Ease(OutBack, strength: 1.05f));
    }

    /// <summary>Glides off, shrinks and pops up.</summary>
    void PettingAnimation_EvolvedOctopus()
    {
        var side = DrawSide();
        Face(side);
        Act(AnimNamesHash.Move, 2);
        Then(Go(Rng.Shared.Range(0.3f, 0.6f) * side, 0.4f, OutQuad), Size(0.9f, 0.9f, 0.4f, OutQuad));
        Then(Size(0.95f, 0.95f, 0.3f));
        Wait(0.5f);
        Then(Size(1, 1, 0.3f, OutBack));
        Wait(0.5f);
    }

    /// <summary>Springs up and flutters three times.</summary>
    void PettingAnimation_EvolvedButterfly()
    {
        Then(Size(1.1f, 0.85f, 0.12f, InCubic));
        Then(Swing(Lift(0.01f, 0.3f), OutElastic), Swing(Size(0.95f, 1.08f, 0.3f), OutElastic));
        Act(AnimNamesHash.Play, 5);
        Wobble((1.03f, 0.98f, 0.25f), (0.98f, 1.03f, 0.25f), (1.02f, 0.99f, 0.25f), (0.99f, 1.02f, 0.25f), (1.01f, 0.99f, 0.2f));
        Then(Swing(Lift(0, 0.3f), InElastic), Swing(Size(1, 1, 0.3f), InElastic));
        Then(Size(1.05f, 0.95f, 0.1f, OutQuad));
        Wobble((0.98f, 1.02f, 0.12f), (1, 1, 0.1f));
    }

    /// <summary>Vanishes and stands one step aside.</summary>
    void PettingAnimation_EvolvedGhost()
    {
        var side = DrawSide();
        Then(
            Tween.Value(Viewer, 0, 1, 0.3f, static (viewer, blend) => viewer.UpdateShader_Ghost(0, 0, blend)),
            Size(0.8f, 0.8f, 0.3f, InCubic));
        Reappear(side);
        Then(Tween.PunchRotation(Body, Rng.Shared.Range(-15f, 15), 0.3f, 5, 0.5f), Size(1.1f, 1.1f, 0.15f, OutBack));
        Wait(1);
        Then(Size(0.7f, 0.7f, 0.1f, InCubic));
        // Takes the blend back to 0 while the body is at its smallest, just before it pops up to
        // full size.
        Do(() => Viewer.UpdateShader_Ghost(0, 0, 0));
        Then(Size(1, 1, 0.2f, OutBack));
        Act(AnimNamesHash.Play);
        Wait(1);
    }

    void Tighten(float size, float seconds, float degrees, int vibrato, float elasticity) =>
        Then(Size(size, size, seconds, InCubic), Tween.PunchRotation(Body, degrees, seconds, vibrato, elasticity));

    void Crouch((float Width, float Height, float Seconds) flat, (float Width, float Height, float Seconds) settled)
    {
        Then(Size(flat.Width, flat.Height, flat.Seconds, OutBounce));
        Wobble(settled);
    }

    /// <summary>
    /// Lift and Size have already set an ease; this one replaces it and adds the strength and
    /// period that they don't take.
    /// </summary>
    static Tween Swing(Tween tween, Ease ease) => tween.Ease(ease, strength: 1.2f, period: 0.5f);
}
