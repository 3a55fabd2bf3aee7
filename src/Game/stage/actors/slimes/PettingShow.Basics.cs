using static SlimeFarm.Engine.Ease;

namespace SlimeFarm;

sealed partial class PettingShow
{
    /// <summary>The plainest evolved slimes share these.</summary>
    void EvolvedBasic()
    {
        Action[] shows = [HopAside, LookAround, HopOnTheSpot, Sway, BreatheDeeply, PuffUp, () => Step(-0.05f, 0), () => Step(0.05f, 0.1f)];
        shows.RandomElement()!();
    }

    void HopAside()
    {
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

    void LookAround()
    {
        foreach (var side in (ReadOnlySpan<float>)[-1, 1, -1, 1])
        {
            Face(side);
            Wobble((1.02f, 0.98f, 0.08f), (1, 1, 0.08f));
            Wait(0.15f);
        }
    }

    void HopOnTheSpot()
    {
        var height = Rng.Shared.Range(0.01f, 0.03f);
        for (var hops = Rng.Shared.Range(1, 3); hops > 0; hops--)
            Jump(0, height, 0.25f, (0.97f, 1.03f), (1.03f, 0.97f));
        Then(Size(1, 1, 0.1f));
    }

    void Sway()
    {
        Act(Rng.Shared.Chance(0.5f) ? AnimNamesHash.Pet : AnimNamesHash.Idle, 1.2f);
        Then(Go(-0.02f, 0.15f), Size(0.98f, 1.02f, 0.15f));
        Then(Go(0.03f, 0.2f), Size(1.02f, 0.98f, 0.2f));
        Then(Go(-0.01f, 0.18f), Size(0.99f, 1.01f, 0.18f));
        Then(Go(0.02f, 0.15f), Size(1.01f, 0.99f, 0.15f));
        Then(Go(0, 0.24f), Size(1, 1, 0.12f));
    }

    void BreatheDeeply()
    {
        foreach (var (size, seconds) in (ReadOnlySpan<(float, float)>)
            [(1.04f, 0.4f), (0.96f, 0.35f), (1.03f, 0.35f), (0.98f, 0.3f), (1.01f, 0.25f), (1, 0.2f)])
        {
            Then(Size(size, size, seconds));
            Wait(0.08f);
        }
    }

    void PuffUp()
    {
        Then(Size(1.15f, 0.95f, 0.12f, InCubic));
        Wait(0.2f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1, -1, 1])
        {
            Face(side);
            Wobble((1.17f, 0.89f, 0.12f), (1.15f, 0.9f, 0.12f));
        }
        Then(Size(1.1f, 0.91f, 0.25f, OutSine));
        Wobble((1.05f, 0.92f, 0.25f), (1.02f, 0.96f, 0.2f), (1, 1, 0.2f));
    }

    /// <summary>To the left it comes back, to the right it goes on.</summary>
    void Step(float there, float then)
    {
        Face(there);
        Act(AnimNamesHash.Move, 1.5f);
        Then(Go(there, 0.3f, InOutQuad), Size(0.98f, 1.02f, 0.3f, InOutQuad));
        Then(Go(then, 0.3f, InOutQuad), Size(1, 1, 0.3f, InOutQuad));
    }
}
