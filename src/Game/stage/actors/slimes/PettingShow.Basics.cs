/*
 * Builds eight small shows for the plainest grown kinds and draws one of them per call. A show
 * only queues steps on _steps. Places count from _home and not from the step before, so the
 * numbers in a row are positions, not moves. Seven shows end at home; the two steps to the right
 * leave the slime 0.1 beside it, and AdjustLastPosition moves it only if that lies outside the
 * walkable map.
 */
using static SlimeFarm.Engine.Ease;

namespace SlimeFarm;

sealed partial class PettingShow
{
    /// <summary>The plainest evolved slimes share these.</summary>
    void PettingAnimation_EvolvedBasic()
    {
        Action[] shows =
        [
            PettingAnimation_EvolvedBasicSlime0, PettingAnimation_EvolvedBasicSlime1, PettingAnimation_EvolvedBasicSlime2,
            PettingAnimation_EvolvedBasicSlime3, PettingAnimation_EvolvedBasicSlime4, PettingAnimation_EvolvedBasicSlime5,
            PettingAnimation_EvolvedBasicSlime6, PettingAnimation_EvolvedBasicSlime7,
        ];
        // Runs the drawn show at once, as Play hangs its ending on the sequence right after this
        // returns.
        shows.RandomElement()!();
    }

    /// <summary>Hops aside.</summary>
    void PettingAnimation_EvolvedBasicSlime0()
    {
        // The sign is part of the way, so Face(way) and Face(-way) turn the slime out and home
        // again.
        var way = DrawSide() * Rng.Shared.Range(0.05f, 0.1f);
        Then(Size(1.05f, 0.95f, 0.08f, InCubic));
        Face(way);
        Act(AnimNamesHash.Move, 2);
        Jump(way, 0.05f, 0.25f, (0.97f, 1.03f), (1.03f, 0.97f));
        Then(Size(1.05f, 0.95f, 0.06f, OutBounce));
        Then(Size(0.98f, 1.02f, 0.08f));
        Face(-way);
        Act(AnimNamesHash.Move, 1.5f);
        Then(Go(0, 0.2f, InOutQuad), Size(0.99f, 1.01f, 0.2f, InOutQuad));
        Then(Size(1, 1, 0.1f));
    }

    /// <summary>Looks around.</summary>
    void PettingAnimation_EvolvedBasicSlime1()
    {
        Act(Rng.Shared.Chance(0.5f) ? AnimNamesHash.Idle : AnimNamesHash.Move);
        foreach (var (side, pause) in (ReadOnlySpan<(float, float)>)[(-1, 0.15f), (1, 0.15f), (-1, 0.15f), (1, 0.1f)])
        {
            Face(side);
            Wobble((1.02f, 0.98f, 0.08f), (1, 1, 0.08f));
            Wait(pause);
        }
    }

    /// <summary>Hops on the spot.</summary>
    void PettingAnimation_EvolvedBasicSlime2()
    {
        var height = Rng.Shared.Range(0.01f, 0.03f);
        Jump(0, height, 0.25f, (0.97f, 1.03f), (1.03f, 0.97f));
        // The upper bound is not drawn: 1 or 2 comes up, and only 2 adds a second hop.
        if (Rng.Shared.Range(1, 3) == 2)
            Then(Tween.Jump(Body, Vector2.Zero, height, 0.25f));
        Then(Size(1, 1, 0.1f));
    }

    /// <summary>Sways.</summary>
    void PettingAnimation_EvolvedBasicSlime3()
    {
        Act(Rng.Shared.Chance(0.5f) ? AnimNamesHash.Pet : AnimNamesHash.Idle, 1.2f);
        Then(Go(-0.02f, 0.15f), Size(0.98f, 1.02f, 0.15f));
        // From -0.02 to 0.03 is a move of 0.05, the widest of the sway; the later ones are 0.04,
        // 0.03, 0.01 and 0.01.
        Then(Go(0.03f, 0.2f), Size(1.02f, 0.98f, 0.2f));
        Then(Go(-0.01f, 0.18f), Size(0.99f, 1.01f, 0.18f));
        Then(Go(0.02f, 0.15f), Size(1.01f, 0.99f, 0.15f));
        Then(Go(0.01f, 0.12f), Size(1, 1, 0.12f));
        Then(Go(0, 0.12f));
    }

    /// <summary>Breathes deeply.</summary>
    void PettingAnimation_EvolvedBasicSlime4()
    {
        foreach (var (size, seconds, pause) in (ReadOnlySpan<(float, float, float)>)
            [(1.04f, 0.4f, 0.1f), (0.96f, 0.35f, 0.1f), (1.03f, 0.35f, 0.08f), (0.98f, 0.3f, 0.08f), (1.01f, 0.25f, 0.05f)])
        {
            Then(Size(size, size, seconds));
            Wait(pause);
        }
        Then(Size(1, 1, 0.2f));
    }

    /// <summary>Puffs itself up.</summary>
    void PettingAnimation_EvolvedBasicSlime5()
    {
        Then(Size(1.15f, 0.95f, 0.12f, InCubic));
        Wait(0.2f);
        Act(AnimNamesHash.Move);
        // The size stays near 1.15 by 0.9 in this loop, so the slime turns while puffed up and
        // lets the air out afterwards.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1, -1, 1])
        {
            Face(side);
            Wobble((1.17f, 0.89f, 0.12f), (1.15f, 0.9f, 0.12f));
        }
        Then(Size(1.1f, 0.91f, 0.25f, OutSine));
        Wobble((1.05f, 0.92f, 0.25f), (1.02f, 0.96f, 0.2f), (1, 1, 0.2f));
    }

    /// <summary>A step to the left and back.</summary>
    void PettingAnimation_EvolvedBasicSlime6() => Step(-0.05f, 0);

    /// <summary>Two steps to the right.</summary>
    void PettingAnimation_EvolvedBasicSlime7() => Step(0.05f, 0.1f);

    /// <summary>
    /// The slime turns once, toward the first place. From -0.05 to 0 it comes back without turning
    /// round; from 0.05 to 0.1 it goes on.
    /// </summary>
    void Step(float there, float then)
    {
        Face(there);
        Act(AnimNamesHash.Move, 1.5f);
        Then(Go(there, 0.3f, InOutQuad), Size(0.98f, 1.02f, 0.3f, InOutQuad));
        Then(Go(then, 0.3f, InOutQuad), Size(1, 1, 0.3f, InOutQuad));
    }
}
