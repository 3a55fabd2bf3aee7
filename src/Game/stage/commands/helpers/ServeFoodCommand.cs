using static SlimeFarm.FindObjectCommand;

namespace SlimeFarm;

/// <summary>Brings a starving slime something to eat out of a store, and goes home.</summary>
public abstract class ServeFoodCommand(
    EBuildingType store, SearchOption<StageActor_Slime>? slimeOption, SearchOption<StagePropBuilding>? storageOption) : ChoreCommand
{
    const float Starving = 0.5f;

    /// <summary>How far from the slime the food may land.</summary>
    const float Scatter = 0.3f;

    StageActor_Slime? _slime;
    GameItemInventory? _stock;
    StagePropFood? _food, _thrown;

    protected override void Begin() => Steps.Enqueue(new FindObjectCommand<StageActor_Slime>(
        slimeOption
            ?? new SearchOption<StageActor_Slime> { Reservable = true, SearchMethod = ESearchMethod.Random, CustomFilter = IsStarving },
        (slime, _) =>
        {
            if (!slime.TryReserve(Actor))
            {
                Cancel();
                return;
            }
            _slime = slime;
            if (storageOption == null)
                FindBuilding(store, FetchFood);
            else
                Steps.Enqueue(new FindObjectCommand<StagePropBuilding>(storageOption, (building, _) => FetchFood(building)));
        }));

    /// <summary>Nobody walks on to a store that others have emptied.</summary>
    protected override void Watch()
    {
        if (_stock?.HasAnyFood() == false)
            Cancel();
    }

    protected override void OnStepBegin(IStageCommand step)
    {
        if (step is TakeOutAnyFoodCommand)
            _stock = null; // the dog itself may take the last piece
    }

    protected override void OnStepSuccess(IStageCommand step)
    {
        if (step is TakeOutAnyFoodCommand && Actor.Props.TryGetPropsReservedBy<StagePropFood>(Actor, out var foods))
            CarryToSlime(foods[0]);
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        Serve();
        ReleaseFoods(except: _thrown);
        _slime?.ClearReserveSafe(Actor);
    }

    /// <summary>A slime that serves feeds those who are a little hungrier than it would bear to be.</summary>
    float GetThreshold() => Actor.Data is SlimeData slime
        ? 0.9f * slime.AIPlanner.plans.Single(static plan => plan.title == "EatWhenHungry").conditionList[0].thresholdValue
        : Starving;

    bool IsStarving(StageActor_Slime slime) =>
        !slime.Context.IsInBungalow && slime.Status.GetStatWithBuffs(EStatusType.Fullness) < GetThreshold();

    void FetchFood(StagePropBuilding building)
    {
        if (!building.Inventory.HasAnyFood())
        {
            Cancel();
            return;
        }
        _stock = building.Inventory;
        EnqueueApproach(building);
        Steps.Enqueue(new TakeOutAnyFoodCommand(building.Inventory));
    }

    void CarryToSlime(StagePropFood food)
    {
        _food = food;
        food.SetIsPossibleToArchive(false); // or somebody would tidy it away
        Actor.SetObjectOnActorHead(food);
        Steps.Enqueue(new MoveToClosestActorCommand(_slime!));
        Steps.Enqueue(new CallbackCommand(Serve));
        if ((Actor as StageActor_Helper)?.FindHome() is { } home)
            Steps.Enqueue(new MoveToObjectCommand(home, useBuildingOffset: true));
    }

    /// <summary>Throws the food to the slime, who wakes up for it; when something went wrong, it lands at the dog's feet.</summary>
    void Serve()
    {
        if (_food is not { IsValid: true } food)
            return;
        (_food, _thrown) = (null, food);
        var isThere = _slime is { IsValid: true } && Vector2.Distance(_slime.GetWorldPosition(), Actor.GetWorldPosition()) < 1;
        var guest = isThere ? _slime : null;
        var place = (guest ?? Actor).GetLocalPosition().OffsetX(-Scatter, Scatter);
        Actor.Toss(food, place with { X = Actor.NavAgent.KeepInYard(place.X) }, height: 0.2f, seconds: 0.5f).OnComplete(() =>
        {
            food.ClearReserveSafe(Actor);
            guest?.WakeUp();
        });
    }
}

/// <summary>Serves crops from the windmill.</summary>
public sealed class Happy_ServeFoodCropsCommand(
    SearchOption<StageActor_Slime>? slimeOption = null, SearchOption<StagePropBuilding>? storageOption = null)
    : ServeFoodCommand(EBuildingType.Windmill, slimeOption, storageOption);

/// <summary>Serves dishes from the restaurant.</summary>
public sealed class Happy_ServeFoodInRestaurantCommand(
    SearchOption<StageActor_Slime>? slimeOption = null, SearchOption<StagePropBuilding>? storageOption = null)
    : ServeFoodCommand(EBuildingType.Restaurant, slimeOption, storageOption);
