namespace SlimeFarm;

/// <summary>
/// A small visitor that lives for less than a minute: it flies in curves, rests, flies on and fades away. It never walks, decides nothing,
/// and nobody can touch it.
/// </summary>
public abstract class StageActor_Flyer : StageActorBase
{
    public enum EState { NpcStateInit, NpcStateWait, NpcStateIdle, NpcStateRandomMove }

    const string FlyerLock = "Flyer";
    const int LifeTimeMin = 20, LifeTimeMax = 60;
    const float FlyTimeMin = 5, FlyTimeMax = 15, LongestRest = 5;

    /// <summary>How far the points of a flight stray from the straight line, and how many lie on it.</summary>
    const float PathRandomRangeX = 0.5f;

    const int PathMidPointMin = 5, PathMidPointMax = 10;

    const float SpeedNormalMin = 0.25f, SpeedNormalMax = 0.7f, SpeedEveningMin = 0.125f, SpeedEveningMax = 0.35f;
    const float SpeedNightMin = 0.05f, SpeedNightMax = 0.1f, SpeedDawnMin = 0.1f, SpeedDawnMax = 0.15f;

    Tween? _lifeScaleTween, _lifeTimer;

    public EState State { get; private set; }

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
        _lifeScaleTween = Tween.Scale(Transform, 1, FadeSeconds);
        _lifeTimer = Tween.Delay(this, Rng.Shared.Range(LifeTimeMin, LifeTimeMax), Disappear);
        FlyOn();
    }

    /// <summary>It has neither hunger nor moods.</summary>
    public override void OnTickSec_ForSlowUpdate(float deltaTime) { }

    public override void OnMouseEnter() { }

    public override void OnMouseExit() { }

    public override void OnDoubleClick(bool leftControl) { }

    public override void OnDespawn()
    {
        base.OnDespawn();
        CleanupResources();
    }

    /// <summary>Ends its life timer, its rest and all its movements.</summary>
    public void CleanupResources()
    {
        foreach (var moved in (ReadOnlySpan<object>)[this, Transform, Viewer.Renderer.Transform])
            Tween.Kill(moved);
    }

    /// <summary>It may go on flying while it shrinks.</summary>
    public void Disappear()
    {
        _lifeTimer?.Kill();
        _lifeScaleTween?.Kill();
        _lifeScaleTween = Tween.Scale(Transform, 0, FadeSeconds).OnComplete(Despawn);
    }

    /// <summary>Seconds that it feels like flying; -1 when it has had enough, as many have in the dark.</summary>
    public static float GetFlyTimeByPhase(EDayPhase phase) => phase switch
    {
        EDayPhase.Night or EDayPhase.Dawn => Rng.Shared.Chance(0.5f) ? -1 : Rng.Shared.Range(1f, 2f),
        EDayPhase.Evening => Rng.Shared.Range(2f, 5f),
        _ => Rng.Shared.Range(5f, 10f),
    };

    public static float GetSpeedFactorByPhase(EDayPhase phase) => phase switch
    {
        EDayPhase.Evening => Rng.Shared.Range(SpeedEveningMin, SpeedEveningMax),
        EDayPhase.Night => Rng.Shared.Range(SpeedNightMin, SpeedNightMax),
        EDayPhase.Dawn => Rng.Shared.Range(SpeedDawnMin, SpeedDawnMax),
        _ => Rng.Shared.Range(SpeedNormalMin, SpeedNormalMax),
    };

    public static float CalculatePathLength(Vector2[] points) => points.Zip(points.Skip(1), Vector2.Distance).Sum();

    public float CalculateMoveDuration(float pathLength) =>
        Math.Clamp(pathLength / GetSpeedFactorByPhase(GetDayPhase()), FlyTimeMin, FlyTimeMax);

    /// <summary>A step away in any direction, at a height at which it flies.</summary>
    public Vector2 CalculateTargetPosition(Vector2 start) => Clamp(start + GameRandom.Direction2D(1));

    public Vector2[] GeneratePathPoints(Vector2 start, Vector2 target, int midCount)
    {
        var points = new Vector2[midCount + 2];
        (points[0], points[^1]) = (start, target);
        for (var i = 1; i <= midCount; i++)
        {
            var stray = new Vector2(Rng.Shared.Range(-PathRandomRangeX, PathRandomRangeX), Rng.Shared.Range(-Stray, Stray));
            points[i] = Clamp(Vector2.Lerp(start, target, i / (midCount + 1f)) + stray);
        }
        return points;
    }

    /// <summary>Flies there in curves, and rests.</summary>
    public void MoveToTargetPosition(Vector2 start, Vector2 target, int midCount)
    {
        var points = GeneratePathPoints(start, target, midCount);
        Tween.Path(Transform, points, CalculateMoveDuration(CalculatePathLength(points)), at => LookAhead(points, at))
            .Ease(Ease.InOutSine)
            .OnComplete(Rest);
    }

    protected virtual Vector2 ChooseGoal(Vector2 start) => CalculateTargetPosition(start);

    protected virtual void OnFlightBegins() { }

    protected virtual void OnFlightEnds() { }

    protected Vector2 Clamp(Vector2 place) => place with { Y = Math.Clamp(place.Y, Band.Low, Band.High) };

    void FlyOn()
    {
        State = EState.NpcStateIdle;
        if (GetFlyTimeByPhase(GetDayPhase()) < 0)
        {
            Disappear();
            return;
        }
        State = EState.NpcStateRandomMove;
        var start = GetLocalPosition();
        OnFlightBegins();
        MoveToTargetPosition(start, ChooseGoal(start), Rng.Shared.Range(PathMidPointMin, PathMidPointMax));
    }

    void LookAhead(Vector2[] points, int at)
    {
        if (at < points.Length - 1)
            Viewer.LookAtForLocalPosition(points[at + 1]);
    }

    void Rest()
    {
        State = EState.NpcStateWait;
        OnFlightEnds();
        Tween.Delay(this, LongestRest * Rng.Shared.Value, FlyOn);
    }
}
