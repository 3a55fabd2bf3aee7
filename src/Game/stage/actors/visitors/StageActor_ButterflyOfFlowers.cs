namespace SlimeFarm;

/// <summary>A butterfly: it flutters from one flower to the next.</summary>
public sealed class StageActor_ButterflyOfFlowers : StageActor_Flyer
{
    const float ChanceOfFlower = 0.6f, FlowerReach = 1;

    protected override (float Low, float High) Band => (0.4f, 0.9f);

    protected override float Stray => 0.2f;

    protected override float FadeSeconds => 3;

    protected override Vector2 ChooseGoal(Vector2 start)
    {
        if (Rng.Shared.Chance(ChanceOfFlower) && FindFlower(start) is { } flower)
            return flower.GetPlaceInYard() + new Vector2(Rng.Shared.Range(-0.2f, 0.2f), 0.1f);
        return base.ChooseGoal(start);
    }

    protected override void OnFlightBegins() =>
        Tween.MoveYBy(Viewer.Renderer.Transform, Rng.Shared.Range(0.02f, 0.08f), Rng.Shared.Range(0.2f, 0.4f))
            .Ease(Ease.InOutSine)
            .BackAndForth();

    protected override void OnFlightEnds()
    {
        var picture = Viewer.Renderer.Transform;
        Tween.Kill(picture);
        picture.LocalPosition = picture.LocalPosition with { Y = 0 };
    }

    /// <summary>A decoration nearby, or any flowery path.</summary>
    StagePropBase? FindFlower(Vector2 start)
    {
        var near = Props.GetPropsOfType<StagePropDecoration>().Where(one => Vector2.Distance(one.GetPlaceInYard(), start) < FlowerReach);
        if (Rng.Shared.Chance(0.5f) && near.RandomElement() is { } decoration)
            return decoration;
        return Props.TryGet(EBuildingType.FloweryPath, out var paths) ? paths.Where(static path => path.IsInstalled).RandomElement() : null;
    }
}
