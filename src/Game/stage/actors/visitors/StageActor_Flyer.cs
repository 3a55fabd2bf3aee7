namespace SlimeFarm;

/// <summary>
/// A small visitor that lives for less than a minute: it flies in curves, rests, flies on and fades away. It never walks, decides nothing,
/// and nobody can touch it.
/// </summary>
public abstract class StageActor_Flyer : StageActorBase
{
    const string FlyerLock = "Flyer";
    const int ShortestLife = 20, LongestLife = 60;
    const float ShortestFlight = 5, LongestFlight = 15, LongestRest = 5;

    /// <summary>How far the points of a flight stray from the straight line, and how many lie on it.</summary>
    const float StraySideways = 0.5f;

    const int FewestTurns = 5, MostTurns = 10;

    /// <summary>Its y is a height over the beds, before which it flies.</summary>
    protected override Perspective CreatePerspective() => new() { Owner = this, Bias = -Band.High };

    /// <summary>Heights in which it flies.</summary>
    protected abstract (float Low, float High) Band { get; }

    /// <summary>How far a point of a flight strays upwards and downwards.</summary>
    protected abstract float Stray { get; }

    /// <summary>Seconds in which it appears and vanishes.</summary>
    protected abstract float FadeSeconds { get; }

    public override void Ready()
    {
        BehaviorAI.LockBehavior(FlyerLock);
        base.Ready();
        Transform.LocalScale = Vector2.Zero;
        Tween.Scale(Transform, 1, FadeSeconds);
        Tween.Delay(this, Rng.Shared.Range(ShortestLife, LongestLife), Disappear);
        FlyOn();
    }

    /// <summary>It has neither hunger nor moods.</summary>
    public override void OnTickSec_ForSlowUpdate(float deltaTime) { }

    public override void OnMouseEnter() { }

    public override void OnMouseExit() { }

    public override void OnDoubleClick(bool leftControl) { }

    protected virtual Vector2 ChooseGoal(Vector2 start) => Clamp(start + GameRandom.Direction2D(1));

    protected virtual void OnFlightBegins() { }

    protected virtual void OnFlightEnds() { }

    protected Vector2 Clamp(Vector2 place) => place with { Y = Math.Clamp(place.Y, Band.Low, Band.High) };

    /// <summary>In the dark many have had enough.</summary>
    void FlyOn()
    {
        if (GetDayPhase() is EDayPhase.Night or EDayPhase.Dawn && Rng.Shared.Chance(0.5f))
        {
            Disappear();
            return;
        }
        var points = PlanFlight(GetLocalPosition());
        var length = 0f;
        for (var i = 1; i < points.Length; i++)
            length += Vector2.Distance(points[i - 1], points[i]);
        OnFlightBegins();
        var seconds = Math.Clamp(length / DrawSpeed(GetDayPhase()), ShortestFlight, LongestFlight);
        Tween.Path(Transform, points, seconds, at => LookAhead(points, at))
            .Ease(Ease.InOutSine)
            .OnComplete(Rest);
    }

    Vector2[] PlanFlight(Vector2 start)
    {
        var goal = ChooseGoal(start);
        var points = new Vector2[Rng.Shared.Range(FewestTurns, MostTurns) + 2];
        (points[0], points[^1]) = (start, goal);
        for (var i = 1; i < points.Length - 1; i++)
        {
            var stray = new Vector2(Rng.Shared.Range(-StraySideways, StraySideways), Rng.Shared.Range(-Stray, Stray));
            points[i] = Clamp(Vector2.Lerp(start, goal, i / (points.Length - 1f)) + stray);
        }
        return points;
    }

    void LookAhead(Vector2[] points, int at)
    {
        if (at < points.Length - 1)
            Viewer.LookAtForLocalPosition(points[at + 1]);
    }

    void Rest()
    {
        OnFlightEnds();
        Tween.Delay(this, LongestRest * Rng.Shared.Value, FlyOn);
    }

    /// <summary>It may go on flying while it shrinks.</summary>
    void Disappear() => Tween.Scale(Transform, 0, FadeSeconds).OnComplete(Despawn);

    static float DrawSpeed(EDayPhase phase) => phase switch
    {
        EDayPhase.Evening => Rng.Shared.Range(0.125f, 0.35f),
        EDayPhase.Night => Rng.Shared.Range(0.05f, 0.1f),
        EDayPhase.Dawn => Rng.Shared.Range(0.1f, 0.15f),
        _ => Rng.Shared.Range(0.25f, 0.7f),
    };
}
