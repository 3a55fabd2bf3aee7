/*
 * Finds a standing windmill, then a crop that is stored in one, claims the crop, walks to it and
 * carries it over. Each search hands its result to a callback that enqueues the next steps, so the
 * queue grows as the work goes on; the whole delivery is laid down at once when the crop is picked
 * up. The food and the carrying flag tell what must be given back, and success, failure and a
 * fresh start all pass through LetGo.
 */
using static SlimeFarm.FindObjectCommand;

namespace SlimeFarm;

/// <summary>Carries a crop that lies about to the windmill: briskly, carefully or with many a rest.</summary>
public sealed class CarryCropToWindmillCommand : CompositeCommand
{
    const float Weary = 70, Tired = 30, Proud = 0.8f;
    const float FarForTheLazy = 2;

    /// <summary>Some kinds now and then lose what they carry; the chance is for every step.</summary>
    const string Clumsiness = "CropDropChance";

    StagePropFood? _food;
    StagePropBuilding? _windmill;
    bool _isCarrying;

    /// <summary>
    /// The windmill comes first, so that no crop is claimed before there is a place to take it.
    /// </summary>
    protected override void Begin() => FindBuilding(EBuildingType.Windmill, FindCrop);

    /// <summary>
    /// A crop that another actor holds is given up and the search begins anew, while a clumsy loss
    /// fails the whole command. A crop without a holder passes, as it is known here before its
    /// reserving step has run.
    /// </summary>
    protected override void Watch()
    {
        if (_food?.ReservedBy is { } holder && holder != Actor)
            StartOver();
        else if (_isCarrying && ((StageActorData)Actor.Data).TryGetCustomData(Clumsiness, out var chance) && Rng.Shared.Chance(chance))
            Cancel();
    }

    protected override void OnStepSuccess(IStageCommand step)
    {
        if (step is not StoreOneFoodCommand)
            return;
        Actor.SinkBalloon();
        _isCarrying = false;
        // Forgotten at once, so that LetGo does not put a stored crop on the ground when the way
        // off ends or breaks down.
        _food = null;
    }

    protected override void OnStepFailed(IStageCommand step)
    {
        if (step is ReserveObjectCommand)
            StartOver();
        else
            Cancel();
    }

    protected override void OnEnd(bool hasSucceeded) => LetGo();

    void FindCrop(StagePropBuilding windmill)
    {
        _windmill = windmill;
        Steps.Enqueue(new FindObjectCommand<StagePropFood>(
            new SearchOption<StagePropFood>
            {
                Reservable = true,
                CustomFilter = static food =>
                    food is { FoodData.StoreBuildingType: EBuildingType.Windmill, IsPossibleToArchive: true, IsLeftToPlayer: false },
            },
            (food, _) => FetchCrop(food)));
    }

    void FetchCrop(StagePropFood food)
    {
        _food = food;
        Steps.Enqueue(new ReserveObjectCommand(food));
        EnqueueApproach(food);
        // Waits behind the approach, so that manner and resting places are worked out from where
        // the crop is picked up.
        Steps.Enqueue(new CallbackCommand(() => Deliver(food, _windmill!)));
    }

    void Deliver(StagePropFood food, StagePropBuilding windmill)
    {
        _isCarrying = true;
        Actor.SetObjectOnActorHead(food);
        var pattern = DetermineCarryingPattern(food);
        Manner = pattern;
        EnqueueDelivery(food, windmill, pattern);
    }

    /// <summary>
    /// The order decides and the limits themselves do not count: fatigue 80 with energy 10 gives
    /// Lazy, fatigue 70 with energy 29 gives Careful.
    /// </summary>
    ECarryingPattern DetermineCarryingPattern(StagePropFood food)
    {
        if (Actor is not StageActor_Slime slime)
            return ECarryingPattern.Efficient;
        if (slime.Status.GetStatWithBuffs(EStatusType.Fatigue) > Weary)
            return ECarryingPattern.Lazy;
        if (slime.Status.GetStatWithBuffs(EStatusType.Energy) < Tired)
            return ECarryingPattern.Careful;
        return slime.IsFavoriteFood(food) && slime.Status.Mood.Get(EMoodType.Happy) > Proud
            ? ECarryingPattern.Proud
            : SlimeManners.Draw(Manners.Carrying, slime.Context.Rarity);
    }

    void EnqueueDelivery(StagePropFood food, StagePropBuilding windmill, ECarryingPattern manner)
    {
        var pause = Manners.CarryingPause.GetValueOrDefault(manner);
        switch (manner)
        {
            case ECarryingPattern.Proud:
                Steps.Enqueue(Rng.Shared.Chance(0.5f) ? new WaitCommand(pause) : new PlayDanceCommand());
                break;
            // A way of 3 has rests at about 1 and 2; a way of 2 or less falls through to the
            // single rest halfway.
            case ECarryingPattern.Lazy when Vector2.Distance(Actor.GetLocalPosition(), windmill.GetPlaceInYard()) > FarForTheLazy:
                EnqueueRest(windmill, 0.33f, pause);
                EnqueueRest(windmill, 0.66f, Manners.SecondCarryingPause);
                break;
            case ECarryingPattern.Careful or ECarryingPattern.Lazy:
                EnqueueRest(windmill, 0.5f, pause);
                break;
            case ECarryingPattern.Enthusiastic:
                Actor.Interaction.ShowEmote(EBehaviorType.Work);
                break;
        }
        EnqueueApproach(windmill);
        if (manner == ECarryingPattern.Proud)
            Steps.Enqueue(new WaitCommand(pause));
        Steps.Enqueue(new StoreOneFoodCommand(food, windmill));
        EnqueueWayOff(windmill, manner);
    }

    /// <summary>Stops for a while, a part of the way on.</summary>
    void EnqueueRest(StagePropBuilding windmill, float part, Pause pause)
    {
        // Reckoned when enqueued, so both rests of a lazy walk are parts of the same whole way.
        Steps.Enqueue(new MoveToPositionCommand(Vector2.Lerp(Actor.GetLocalPosition(), windmill.GetPlaceInYard(), part)));
        Steps.Enqueue(new WaitCommand(pause));
    }

    /// <summary>The less it likes the work, the further it goes off afterwards.</summary>
    void EnqueueWayOff(StagePropBuilding windmill, ECarryingPattern manner)
    {
        var distance = manner switch
        {
            ECarryingPattern.Efficient => 2f,
            ECarryingPattern.Proud => 3f,
            ECarryingPattern.Careful => 4f,
            ECarryingPattern.Lazy => 6f,
            _ => 0,
        };
        // An enthusiastic one stays at the windmill, and storing is its last step.
        if (distance == 0)
            return;
        Steps.Enqueue(new WaitCommand(Manners.PauseAfterCarrying.GetValueOrDefault(manner)));
        // The place is chosen at pick-up already; others may have moved by the time it is reached.
        Steps.Enqueue(new MoveToPositionCommand(Actor.FindRoomOnLawn(windmill.GetLocalPosition(), distance)));
    }

    /// <summary>Another one was quicker: there will be other crops.</summary>
    void StartOver()
    {
        // Restart does not call OnEnd, so crop and claim must be given back here.
        LetGo();
        Restart();
    }

    void LetGo()
    {
        if (_isCarrying && _food != null)
            Actor.PlaceObjectOnGround(_food);
        _food?.ClearReserveSafe(Actor);
        _isCarrying = false;
        _food = null;
    }
}
