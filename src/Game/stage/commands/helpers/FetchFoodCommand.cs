namespace SlimeFarm;

/// <summary>A dog takes as much food as its head bears, and carries it to the windmill.</summary>
public abstract class FetchFoodCommand : ChoreCommand
{
    protected const int MostFoods = 10;

    /// <summary>How far it stretches for food.</summary>
    protected const float Reach = 0.5f;

    const float Wobble = 0.05f, Pause = 1, Stagger = 0.1f;

    readonly List<StagePropFood> _carried = [];

    protected static bool IsForWindmill(StagePropFood food) =>
        food is { IsValid: true, FoodData.StoreBuildingType: EBuildingType.Windmill, IsPossibleToArchive: true };

    /// <summary>What is not in the windmill yet comes off the head.</summary>
    protected override void OnEnd(bool hasSucceeded)
    {
        foreach (var food in _carried.Where(food => food.IsValid && food.Object.Parent == Actor.Viewer.Renderer.Object).ToArray())
            Actor.PlaceObjectOnGround(food);
        ReleaseFoods();
    }

    /// <summary>What lies around the dog and belongs to nobody else.</summary>
    protected void TakeAround()
    {
        var place = Actor.GetWorldPosition();
        Take(Actor.Props.GetPropsOfType<StagePropFood>().Where(food =>
            IsForWindmill(food) && Vector2.Distance(food.GetWorldPosition(), place) <= Reach));
    }

    protected void Take(IEnumerable<StagePropFood> foods)
    {
        foreach (var food in foods.ToArray())
        {
            if (_carried.Count == MostFoods || !food.TryReserve(Actor))
                continue;
            _carried.Add(food);
            Actor.SetObjectOnActorHead(food, Rng.Shared.Range(-Wobble, Wobble));
        }
        if (_carried.Count == 0)
        {
            Cancel();
            return;
        }
        Steps.Enqueue(new WaitCommand(Pause));
        FindBuilding(EBuildingType.Windmill, windmill =>
        {
            EnqueueApproach(windmill);
            Steps.Enqueue(new CallbackCommand(() => Store(windmill)));
        });
    }

    /// <summary>One piece after another; some may have spoiled on the way.</summary>
    void Store(StagePropBuilding windmill) =>
        Steps.Enqueue(new StoreManyFoodsCommand([.. _carried.Where(static food => food.IsValid)], windmill, Stagger));
}
