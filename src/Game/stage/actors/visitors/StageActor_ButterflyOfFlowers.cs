namespace SlimeFarm;

/// <summary>A butterfly: it flutters from one flower to the next.</summary>
public sealed class StageActor_ButterflyOfFlowers : StageActor_Flyer
{
    const float ChanceOfFlower = 0.6f, FlowerReach = 1;
    const float FlutterAmplitudeMin = 0.02f, FlutterAmplitudeMax = 0.08f, FlutterDurationMin = 0.2f, FlutterDurationMax = 0.4f;
    const float LifeScaleDuration = 3;

    protected override (float Low, float High) Band => (0.4f, 0.9f);

    protected override float Stray => 0.2f;

    protected override float FadeSeconds => LifeScaleDuration;

    /// <summary>Just over a flower; without one, anywhere near.</summary>
    public Vector2 GetNearFlowerTargetPosition(Vector2 start) => FindFlower(start) is { } flower
        ? flower.GetPlaceInYard() + new Vector2(Rng.Shared.Range(-0.2f, 0.2f), 0.1f)
        : CalculateTargetPosition(start);

    public void StartFlutter()
    {
        StopFlutter();
        var height = Rng.Shared.Range(FlutterAmplitudeMin, FlutterAmplitudeMax);
        Tween.MoveYBy(Viewer.Renderer.Transform, height, Rng.Shared.Range(FlutterDurationMin, FlutterDurationMax))
            .Ease(Ease.InOutSine)
            .BackAndForth();
    }

    public void StopFlutter()
    {
        var picture = Viewer.Renderer.Transform;
        Tween.Kill(picture);
        picture.LocalPosition = picture.LocalPosition with { Y = 0 };
    }

    protected override Vector2 ChooseGoal(Vector2 start) =>
        Rng.Shared.Chance(ChanceOfFlower) ? GetNearFlowerTargetPosition(start) : CalculateTargetPosition(start);

    protected override void OnFlightBegins() => StartFlutter();

    protected override void OnFlightEnds() => StopFlutter();

    /// <summary>A decoration nearby, or any flowery path.</summary>
    StagePropBase? FindFlower(Vector2 start)
    {
        var near = Props.GetPropsOfType<StagePropDecoration>().Where(one => Vector2.Distance(one.GetPlaceInYard(), start) < FlowerReach);
        if (Rng.Shared.Chance(0.5f) && near.RandomElement() is { } decoration)
            return decoration;
        return Props.DrawInstalled(EBuildingType.FloweryPath);
    }
}
