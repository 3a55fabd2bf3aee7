namespace SlimeFarm;

/// <summary>
/// What several commands do alike: handing the actor over to the rules, carrying things on the head, knowing what a slime likes.
/// </summary>
public static class CommandBaseExtention
{
    /// <summary>From the head to the ground.</summary>
    public const float HopSeconds = 0.25f;

    const float LiftSeconds = 0.2f;

    /// <summary>Part of the body's height at which things lie on the head.</summary>
    const float HeadHeight = 0.9f;

    /// <summary>These slimes rise while they carry something, and sink again without it.</summary>
    const string Balloon = "Balloon";

    const float BalloonHeight = 0.2f;

    /// <summary>The player gets everything that the actor has in its pockets.</summary>
    public static void TryTransferItemToPlayer(this StageActorBase actor)
    {
        var context = actor.RootObj.GameStageData.GetContext();
        foreach (var (type, count) in actor.Inventory.Items)
            context.Logic.TryPickup(context.Data.Player.Context.Inventory, actor, type, count, 0, false);
        actor.Inventory.Clear();
    }

    /// <summary>False without a bungalow, and when the rules refuse.</summary>
    public static bool TrySlimeArchiveToBungalow(this StageActorBase actor) =>
        actor.Props.HasBuilding(EBuildingType.SlimeBungalow) && actor is StageActor_Slime slime
            && RulesOf(actor).TrySlimeArchiveToBungalow(slime);

    public static bool TryUsePlayground(this StageActorBase actor, StagePropBuilding building) =>
        RulesOf(actor).TryUsePlayground(actor.InstanceID, building);

    public static bool TryUseLogBench(this StageActorBase actor, StagePropBuilding building)
    {
        try
        {
            return RulesOf(actor).TryUseLogBench(actor.InstanceID, building);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"Seating {actor.ObjectName} on a bench failed");
            return false;
        }
    }

    /// <summary>The guest pays and eats at once. One that gets nothing shows it.</summary>
    public static async Task<bool> TryBuyFoodInRestaurant(this StageActorBase actor, StagePropBuilding building)
    {
        try
        {
            if (await RulesOf(actor).TryBuyFoodInRestaurant(actor, building, autoEat: true, checkGem: true))
                return true;
            actor.Interaction.ShowEmote(EBehaviorType.Die);
            actor.FSMBehavior.ChangeTo(EBehaviorType.Idle);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Exception(e, $"The meal of {actor.ObjectName} failed");
        }
        return false;
    }

    public static Vector2 ConvertLocalToWorld(this StageObjectBase obj, Vector2 localPosition) =>
        obj.RootObj.IsAlive() ? obj.RootTransform.ToWorld(localPosition) : localPosition;

    /// <summary>Whether it makes the slime grow up.</summary>
    public static bool IsFavoriteFood(this StageActor_Slime slime, StagePropFood food) =>
        slime.SlimeData.EvolveFavorieFoodExp.GetValueOrDefault(food.FoodData) > 0;

    public static bool HasAnyDust(this StageObjectBase actor) => actor.Props.TryGet<StagePropETC_Dust>(EItemType.ETC_Dust, out _);

    public static bool HasAnyGemObject(this StageObjectBase actor) => actor.Props.TryGet<StagePropETC_Gem>(EItemType.Gem, out _);

    public static bool HasReservedFoodFor(this StageObjectBase reserver) =>
        reserver.Props.TryGetPropsReservedBy<StagePropFood>(reserver, out _);

    /// <summary>
    /// A standing building of a kind that the slime likes. One of each kind is drawn first: many benches don't outweigh the fountain.
    /// </summary>
    public static StagePropBuilding? FindFavoriteBuilding(this StageActorBase actor)
    {
        if (actor is not StageActor_Slime slime)
            return null;
        var (favorite, kinds) = (default(StagePropBuilding), 0);
        foreach (var kind in slime.SlimeData.FavoriteBuildings)
        {
            if (actor.Props.DrawInstalled(kind.eBuildingType) is { } building && Rng.Shared.Range(0, ++kinds) == 0)
                favorite = building;
        }
        return favorite;
    }

    /// <summary>Lifts an object onto the actor's head, where it rides until somebody puts it down.</summary>
    public static void SetObjectOnActorHead(this StageActorBase actor, StageObjectBase obj, float offsetX = 0)
    {
        var body = actor.Viewer.Renderer;
        var head = actor.Viewer.WorkingHandle?.LocalPosition ?? new Vector2(0, HeadHeight * actor.Viewer.Collider.Size.Y);
        var place = head.OffsetX(offsetX);
        HandOver(obj, body.Object);
        Tween.Jump(obj.Transform, place, height: 0.1f, LiftSeconds).Ease(Ease.OutQuad)
            .OnComplete(() => obj.Object.Add(new CarriedObject { Body = body, Place = place }));
        FloatBalloon(actor, BalloonHeight);
    }

    /// <summary>Lets what the actor carries hop to the ground before its feet.</summary>
    public static void PlaceObjectOnGround(this StageActorBase actor, StageObjectBase obj)
    {
        var ahead = actor.Viewer.Direction * actor.GetInteractRange() * 0.25f;
        actor.Toss(obj, actor.GetLocalPosition().OffsetX(ahead), height: 0.05f, HopSeconds).Ease(Ease.InCubic);
    }

    /// <summary>Lets what the actor carries fly to a place on the farm.</summary>
    public static Tween Toss(this StageActorBase actor, StageObjectBase obj, Vector2 place, float height, float seconds)
    {
        obj.EndRide();
        HandOver(obj, obj.RootTransform.Object);
        FloatBalloon(actor, 0, seconds: 0.5f);
        return Tween.Jump(obj.Transform, place, height, seconds);
    }

    /// <summary>Its load is gone without having been put down.</summary>
    public static void SinkBalloon(this StageActorBase actor) => FloatBalloon(actor, 0);

    /// <summary>From now on it moves by itself.</summary>
    public static void EndRide(this StageObjectBase obj)
    {
        if (obj.Get<CarriedObject>() is { } ride)
            obj.Object.Remove(ride);
    }

    /// <summary>From a roof, out of a pool. It has left that only when it lands, also when it hops anew on its way down.</summary>
    public static Tween HopToGround(this StageActorBase actor)
    {
        var (place, perch) = (actor.GetGroundBelow(), actor.Perch);
        place.X = actor.NavAgent.KeepInYard(actor.GetLocalPosition().X + Rng.Shared.Range(-0.2f, 0.2f));
        Tween.Kill(actor.Transform);
        actor.Perch = perch;
        actor.Viewer.LookAtForLocalPosition(place);
        return Tween.Jump(actor.Transform, place, height: 0.2f, 0.5f).Ease(Ease.InCubic).OnEnd(() => actor.Perch = null);
    }

    /// <summary>Its place decides how large it looks. A size kept from the place before would grow with every carrier.</summary>
    static void HandOver(StageObjectBase obj, SceneObject parent)
    {
        Tween.Kill(obj.Transform);
        obj.Object.SetParent(parent);
        obj.Transform.LocalScale = Vector2.One;
    }

    static GameStageLogic RulesOf(StageActorBase actor) => actor.RootObj.GameStageData.GetContext().Logic;

    static void FloatBalloon(StageActorBase actor, float height, float seconds = 1)
    {
        if (actor.Data.ObjectName != Balloon)
            return;
        Tween.Kill(actor.Viewer.Renderer.Transform); // it may still be rising
        Tween.MoveY(actor.Viewer.Renderer.Transform, height, seconds);
    }
}
