namespace SlimeFarm;

/// <summary>What several commands do alike: carrying things on the head, finding a favourite place.</summary>
public static class CommandBaseExtention
{
    const float LiftSeconds = 0.2f;

    /// <summary>Part of the body's height at which things lie on the head.</summary>
    const float HeadHeight = 0.9f;

    /// <summary>These slimes rise while they carry something, and sink again without it.</summary>
    const string Balloon = "Balloon";

    const float BalloonHeight = 0.2f;

    public static bool HasReservedFood(this StageObjectBase reserver) =>
        reserver.Props.TryGetPropsReservedBy<StagePropFood>(reserver, out _);

    /// <summary>
    /// A standing building of a kind that the slime likes. The kind is drawn first, so that many benches don't outweigh the one fountain.
    /// </summary>
    public static StagePropBuilding? FindFavoriteBuilding(this StageActorBase actor)
    {
        if (actor is not StageActor_Slime { SlimeData.FavoriteBuildings: { Count: > 0 } favorites })
            return null;
        return actor.Props.TryGet(favorites.RandomElement()!.eBuildingType, out var buildings)
            ? buildings.Where(static building => building.IsInstalled).RandomElement()
            : null;
    }

    /// <summary>Lifts an object onto the actor's head, or into its hands, where it bobs until somebody takes it off.</summary>
    public static void SetObjectOnActorHead(this StageActorBase actor, StageObjectBase obj)
    {
        var hands = actor.Viewer.WorkingHandle;
        var place = hands == null ? new Vector2(0, HeadHeight * actor.Viewer.Collider.Size.Y) : Vector2.Zero;
        var carried = obj.Transform;
        Tween.Kill(carried);
        obj.Object.SetParent((hands ?? actor.Transform).Object);
        Tween.Jump(carried, place, height: 0.1f, LiftSeconds).Ease(Ease.OutQuad)
            .OnComplete(() => Tween.MoveY(carried, place.Y + 0.01f, 0.3f).BackAndForth());
        FloatBalloon(actor, BalloonHeight);
    }

    /// <summary>Gives the object back to the farm, where it stands.</summary>
    public static void TakeObjectOffActorHead(this StageActorBase actor, StageObjectBase obj)
    {
        Tween.Kill(obj.Transform);
        obj.Object.SetParent(obj.RootTransform.Object);
        FloatBalloon(actor, 0);
    }

    static void FloatBalloon(StageActorBase actor, float height)
    {
        if (actor.Data.ObjectName == Balloon)
            Tween.MoveY(actor.Viewer.Renderer.Transform, height, 1);
    }
}
