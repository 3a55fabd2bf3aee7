namespace SlimeFarm;

/// <summary>Carries a crop that lies about to the windmill: briskly, carefully or with many a rest.</summary>
public sealed class CarryCropToWindmillCommand : CompositeCommand
{
    const float Weary = 70, Tired = 30, Proud = 0.8f;

    /// <summary>Some kinds now and then lose what they carry; the chance is for every step.</summary>
    const string Clumsiness = "CropDropChance";

    static readonly RarityOdds<ECarryingPattern> Manners = new()
    {
        [ERarity.Common] = [(0.7f, ECarryingPattern.Efficient), (0.9f, ECarryingPattern.Careful), (1, ECarryingPattern.Lazy)],
        [ERarity.Uncommon] =
        [
            (0.6f, ECarryingPattern.Efficient), (0.8f, ECarryingPattern.Careful), (0.9f, ECarryingPattern.Enthusiastic),
            (1, ECarryingPattern.Lazy),
        ],
        [ERarity.Rare] =
        [
            (0.4f, ECarryingPattern.Efficient), (0.7f, ECarryingPattern.Careful), (0.9f, ECarryingPattern.Enthusiastic),
            (1, ECarryingPattern.Proud),
        ],
        [ERarity.Epic] =
        [
            (0.3f, ECarryingPattern.Careful), (0.6f, ECarryingPattern.Enthusiastic), (0.9f, ECarryingPattern.Proud),
            (1, ECarryingPattern.Lazy),
        ],
        [ERarity.Legend] =
        [
            (0.4f, ECarryingPattern.Proud), (0.7f, ECarryingPattern.Enthusiastic), (0.9f, ECarryingPattern.Careful),
            (1, ECarryingPattern.Lazy),
        ],
        [ERarity.Mythic] = [(1, ECarryingPattern.Efficient)],
    };

    StagePropFood? _food;
    StagePropBuilding? _windmill;
    bool _isCarrying;

    public enum ECarryingPattern { Efficient, Careful, Proud, Lazy, Enthusiastic }

    protected override void Begin() => Steps.Enqueue(new FindObjectCommand<StagePropBuilding>(
        new SearchOption<StagePropBuilding> { CustomFilter = static b => b is { BuildingType: EBuildingType.Windmill, IsInstalled: true } },
        (windmill, _) => FindCrop(windmill)));

    protected override void Watch()
    {
        if (_food?.ReservedBy is { } holder && holder != Actor)
            StartOver();
        else if (_isCarrying && Actor.Data is StageActorData data && data.TryGetCustomData(Clumsiness, out var chance) && Rng.Shared.Chance(chance))
            Cancel();
    }

    protected override void OnStepSuccess(IStageCommand step)
    {
        if (step is not StoreOneFoodCommand)
            return;
        _isCarrying = false;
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
                CustomFilter = static food => food is { FoodData.StoreBuildingType: EBuildingType.Windmill, IsPossibleToArchive: true },
            },
            (food, _) => FetchCrop(food)));
    }

    void FetchCrop(StagePropFood food)
    {
        _food = food;
        Steps.Enqueue(new ReserveObjectCommand(food));
        EnqueueApproach(food);
        Steps.Enqueue(new CallbackCommand(() => Deliver(food, _windmill!)));
    }

    void Deliver(StagePropFood food, StagePropBuilding windmill)
    {
        _isCarrying = true;
        Actor.SetObjectOnActorHead(food);
        EnqueueDelivery(food, windmill, DetermineCarryingPattern(food));
    }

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
            : Manners.Draw(slime.Context.Rarity);
    }

    void EnqueueDelivery(StagePropFood food, StagePropBuilding windmill, ECarryingPattern manner)
    {
        switch (manner)
        {
            case ECarryingPattern.Careful:
                EnqueueRest(windmill, 0.5f, 1, 2);
                break;
            case ECarryingPattern.Proud:
                Steps.Enqueue(Rng.Shared.Chance(0.5f) ? new WaitCommand(0.5f, 1) : new PlayDanceCommand());
                break;
            case ECarryingPattern.Lazy when Vector2.Distance(Actor.GetLocalPosition(), windmill.GetLocalPosition()) > 2:
                EnqueueRest(windmill, 0.33f, 1, 2);
                EnqueueRest(windmill, 0.66f, 0.5f, 1.5f);
                break;
            case ECarryingPattern.Lazy:
                EnqueueRest(windmill, 0.5f, 1, 2);
                break;
            case ECarryingPattern.Enthusiastic:
                Actor.Interaction.ShowEmote(EBehaviorType.Work);
                break;
        }
        EnqueueApproach(windmill);
        if (manner == ECarryingPattern.Proud)
            Steps.Enqueue(new WaitCommand(0.5f, 1));
        Steps.Enqueue(new StoreOneFoodCommand(food, windmill));
        EnqueueWayOff(windmill, manner);
    }

    /// <summary>Puts the load off for a while, a part of the way on.</summary>
    void EnqueueRest(StagePropBuilding windmill, float part, float min, float max)
    {
        Steps.Enqueue(new MoveToPositionCommand(Vector2.Lerp(Actor.GetLocalPosition(), windmill.GetLocalPosition(), part)));
        Steps.Enqueue(new WaitCommand(min, max));
    }

    void EnqueueWayOff(StagePropBuilding windmill, ECarryingPattern manner)
    {
        var distance = manner switch
        {
            ECarryingPattern.Efficient => 2,
            ECarryingPattern.Careful => 4,
            ECarryingPattern.Proud => 3,
            ECarryingPattern.Lazy => 6,
            _ => 0,
        };
        if (distance == 0)
            return;
        Steps.Enqueue(new WaitCommand(0, manner == ECarryingPattern.Careful ? 3 : 2));
        Steps.Enqueue(new MoveToObjectCommand(windmill, Rng.Shared.Range(-distance, (float)distance)));
    }

    /// <summary>Another one was quicker: there will be other crops.</summary>
    void StartOver()
    {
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
