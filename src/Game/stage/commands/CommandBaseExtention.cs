namespace SlimeFarm;

/// <summary>What several commands do alike: carrying things on the head, and asking the stage's rules for a place or a meal.</summary>
public static class CommandBaseExtention
{
    const float Lift = 0.2f;

    /// <summary>Share of the body's height at which things lie on the head.</summary>
    const float HeadHeight = 0.9f;

    /// <summary>These float: whatever hangs on them draws them down to the ground.</summary>
    const string Balloon = "Balloon";

    const float BalloonHeight = 0.2f;

    public static bool HasReservedFood(this StageObjectBase reserver) => reserver.Props.TryGetPropsReservedBy<StagePropFood>(reserver, out _);

    /// <summary>Lifts an object onto the actor's head, or into its hands, where it bobs until its tweens are killed.</summary>
    public static void SetObjectOnActorHead(this StageActorBase actor, StageObjectBase obj, float offsetX = 0)
    {
        var handle = actor.Viewer.WorkingHandle;
        if (handle != null)
            FloatBalloon(actor, BalloonHeight, 1);
        Tween.Kill(obj.Transform);
        obj.Object.SetParent(handle?.Object ?? actor.Object);
        obj.Transform.LocalRotation = 0;
        var place = handle == null ? new Vector2(offsetX, HeadHeight * actor.Viewer.Collider.Size.Y) : Vector2.Zero;
        Sequence.For(obj.Transform)
            .Append(Tween.Jump(obj.Transform, place, height: 0.1f, Lift).Ease(Ease.OutQuad))
            .Call(() => Tween.MoveY(obj.Transform, place.Y + 0.01f, 0.3f).BackAndForth());
    }

    /// <summary>Raises a balloon's body, or lets it sink; others stay where they are.</summary>
    public static void FloatBalloon(this StageActorBase actor, float height, float seconds)
    {
        if (actor.Data.ObjectName == Balloon)
            Tween.MoveY(actor.Viewer.Renderer.Transform, height, seconds);
    }
}
