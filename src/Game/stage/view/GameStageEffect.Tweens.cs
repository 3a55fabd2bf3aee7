namespace SlimeFarm;

/// <summary>Squash and stretch: what makes buildings and dropped things feel like things.</summary>
public sealed partial class GameStageEffect
{
    const string ArrivalLock = nameof(ShowSlimeJumpIntoTheWorld);
    const float FallSeconds = 0.18f, SinkSeconds = 0.5f, RiseSeconds = 0.6f;

    /// <summary>Until one building has taken the place of another.</summary>
    public const float RebuildingSeconds = SinkSeconds + RiseSeconds;

    /// <summary>A building that has gone into the ground, or comes out of it.</summary>
    static readonly Vector2 Sunken = new(1.1f, 0);

    /// <summary>Something falls from a hand onto its place and bounces.</summary>
    public void ShowStageObjectDropEffect(StageObjectBase stageobj, Vector2 localPosition, Action? onComplete = null)
    {
        stageobj.SetLocalPosition(localPosition + 0.2f * Rng.Shared.InsideUnitCircle + new Vector2(0, 0.3f));
        Fall(stageobj, localPosition, squash: 0.08f, bounce: 0.1f, onComplete);
    }

    /// <summary>A building lands, the heavier the harder.</summary>
    public void ShowBuildingInstallEffect(StagePropBuilding? building, Action? onComplete = null)
    {
        if (building == null)
            return;
        var strength = BuildingKinds.Of(building.BuildingType).Weight;
        var place = building.GetLocalPosition();
        building.SetLocalPosition(place.OffsetY(0.1f * strength));
        Fall(building, place, 0.08f * strength, 0.1f * strength, onComplete);
        ShowSlimeGetNew(building, 2);
    }

    /// <summary>The old building of two goes into the ground.</summary>
    public static Tween SinkIntoGround(StagePropBuilding building) =>
        Tween.Scale(building.Transform, Sunken, SinkSeconds).Ease(Ease.InBack);

    /// <summary>The new one comes out of it.</summary>
    public Tween RiseFromGround(StagePropBuilding building)
    {
        building.Transform.LocalScale = Sunken;
        ShowSlimeGetNew(building, 2);
        return Tween.Scale(building.Transform, 1, RiseSeconds).Ease(Ease.OutBack);
    }

    /// <summary>A building gives way under the finger.</summary>
    public void ShowBuildingTouchEffect(StagePropBase? buildingProp, float intensityScaler = 1)
    {
        if (buildingProp is not StagePropBuilding building
            || BuildingKinds.Of(building.BuildingType) is not { Softness: > 0 and var softness })
            return;
        var strength = Math.Clamp(softness * intensityScaler, 0, 1);
        var transform = building.Transform;
        Tween.Complete(transform); // a building that is still landing must not stay in the air
        Sequence.For(transform)
            .Append(Tween.Scale(transform, Squash(0.08f * strength), 0.08f))
            .Append(Tween.Scale(transform, Squash(-0.05f * strength), 0.12f))
            .Append(Tween.Scale(transform, Squash(0.02f * strength), 0.08f).Ease(Ease.InOutQuad))
            .Append(Tween.Scale(transform, 1, 0.12f));
    }

    public void ShowSlimeJumpIntoTheWorld(StageActor_Slime slime, Action? onCallback = null)
    {
        const float seconds = 0.3f;
        var (transform, place) = (slime.Transform, slime.GetLocalPosition());
        if (slime.Hold < EHold.Placed)
            slime.TakeOver(ArrivalLock); // a dance would begin in the air, and end there
        transform.LocalScale = Vector2.Zero;
        transform.LocalPosition = place.OffsetY(0.025f);
        var jump = Sequence.For(transform)
            .Append(Tween.Scale(transform, 1, seconds).Ease(Ease.OutBack))
            .Join(Tween.Jump(transform, place, height: 0.1f, seconds).Ease(Ease.InCubic))
            .OnEnd(() => slime.LetGo(ArrivalLock));
        if (onCallback != null)
            jump.OnComplete(onCallback);
    }

    /// <summary>An extra gift spins out of a harvest. Nobody can take it before it has landed.</summary>
    public void BonusItemDropEffect(StageObjectBase? obj)
    {
        if (obj == null || !obj.TryReserve(obj))
            return;
        var transform = obj.Transform;
        var place = obj.GetLocalPosition();
        var side = Rng.Shared.Range(-0.25f, 0.25f);
        var top = place + new Vector2(side / 2, 0.3f + 0.15f * Rng.Shared.Value);
        obj.Landing = place.OffsetX(side);
        Tween.SpinBy(transform, 360 * Rng.Shared.Range(-2, 3), 0.8f);
        Sequence.For(obj)
            .Append(Tween.Move(transform, top, 0.3f).Ease(Ease.OutExpo))
            .Wait(0.2f)
            .Append(Tween.Move(transform, place.OffsetX(side), 0.3f).Ease(Ease.InQuad))
            .OnEnd(() =>
            {
                obj.Landing = null;
                obj.ClearReserve();
            });
    }

    static void Fall(StageObjectBase thing, Vector2 to, float squash, float bounce, Action? onComplete)
    {
        var transform = thing.Transform;
        thing.Landing = to;
        var fall = Sequence.For(transform)
            .Append(Tween.Move(transform, to, FallSeconds).Ease(Ease.InCubic))
            .Join(Tween.Scale(transform, Squash(squash), 0.07f));
        foreach (var height in (ReadOnlySpan<float>)[bounce, bounce / 2])
        {
            fall.Append(Tween.MoveY(transform, to.Y + height, 0.07f))
                .Append(Tween.MoveY(transform, to.Y, 0.08f).Ease(Ease.InQuad));
        }
        fall.Append(Tween.Scale(transform, 1, 0.08f)).OnEnd(() => thing.Landing = null);
        if (onComplete != null)
            fall.OnComplete(onComplete);
    }

    /// <summary>Wide and low; a negative amount makes it narrow and high.</summary>
    static Vector2 Squash(float amount) => new(1 + amount, 1 - amount);
}
