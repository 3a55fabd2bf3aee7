using static SlimeFarm.FindObjectCommand;

namespace SlimeFarm;

/// <summary>Goes to a piece of food nearby and eats it, in one of many manners.</summary>
public sealed partial class EatCommand : CompositeCommand
{
    /// <summary>How far the nose reaches.</summary>
    const float Reach = 1;

    /// <summary>Fullness below which it shows what it would like, though nothing drives it to grow.</summary>
    const float Hungry = 40;

    /// <summary>Marks among the steps of one who carries its meal off.</summary>
    const string PickupFood = "PickupFood", PlaceFood = "PlaceFood";

    StagePropFood? _food;
    bool _isCarryingFood;

    protected override void Begin() => Steps.Enqueue(new FindObjectCommand<StagePropFood>(
        new SearchOption<StagePropFood>
        {
            Reservable = true, CustomFilter = food => !food.IsLeftToPlayer && Actor.GetSideDistance(food.GetLocalPosition()) < Reach,
        },
        Choose));

    protected override void Watch()
    {
        if (_food == null || _isCarryingFood)
            return;
        var isEating = Steps.CurrentCommand is InteractCommand;
        var isTaken = _food.ReservedBy is { } holder && holder != Actor;
        if (!_food.IsValid && isEating)
            End(EStageCommandState.Success); // who has had enough leaves the rest, and the rest is gone
        else if (!_food.IsValid || isTaken || (isEating && DistanceTo(_food) > Actor.GetInteractRange()))
            Cancel();
    }

    protected override void OnStepBegin(IStageCommand step)
    {
        if (step is InteractCommand)
            Actor.FSMBehavior.Enter(EBehaviorType.Eat);
    }

    protected override void OnStepSuccess(IStageCommand step)
    {
        if (step is InteractCommand)
            End(EStageCommandState.Success);
        else if (step is MoveToObjectCommand && _food?.ReservedBy != Actor)
            Cancel();
        else if (step is CheckIdCommand { TargetId: PickupFood })
            PickUpFood();
        else if (step is CheckIdCommand { TargetId: PlaceFood })
            PlaceFoodOnGround();
    }

    protected override void OnStepFailed(IStageCommand step)
    {
        var isPatient = step is FindObjectCommand<StagePropFood> && Rng.Shared.Range(0, 5) == 0;
        if (isPatient)
            ShowWish();
        End(isPatient ? EStageCommandState.CancelledAndNextStep : EStageCommandState.Failed);
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        if (_isCarryingFood)
            PlaceFoodOnGround();
        _food?.ClearReserveSafe(Actor);
        Actor.ClearReserveSafe(Actor); // whoever was called to a meal has kept itself free for it
        if (hasSucceeded)
            TutorialBusRouter.Current?.Publish(new TutorialEvent(TutorialEventType.SlimeCommand_Complete, $"{Actor.InstanceID}", this));
    }

    float DistanceTo(StageObjectBase food) => Vector2.Distance(Actor.GetLocalPosition(), food.GetLocalPosition());

    /// <summary>What makes it grow goes before what lies nearer.</summary>
    void Choose(StagePropFood nearest, IReadOnlyList<StagePropFood> all)
    {
        if (Actor is not StageActor_Slime slime)
        {
            Cancel();
            return;
        }
        _food = all.Where(food => slime.IsFavoriteFood(food)).MinBy(DistanceTo) ?? nearest;
        slime.Interaction.ShowEmote(EBehaviorType.Eat);
        var mustGetIt = IsStarving(slime) || slime.Context.IsOnTutorial; // a lesson waits for the meal
        if (mustGetIt || !slime.Status.IsDoingStupidThing()) // or another one may snatch it away
            Steps.Enqueue(new ReserveObjectCommand(_food));
        var pattern = ChooseManner(slime, _food);
        Manner = pattern;
        EnqueueEatingSequence(_food, pattern);
    }

    void PickUpFood()
    {
        _isCarryingFood = true;
        Actor.SetObjectOnActorHead(_food!);
    }

    void PlaceFoodOnGround()
    {
        _isCarryingFood = false;
        Actor.PlaceObjectOnGround(_food!);
    }

    /// <summary>Nothing to eat: it tells what it dreams of.</summary>
    void ShowWish()
    {
        if (Actor is not StageActor_Slime slime || slime.Status.Stats.Get(EStatusType.Fullness) is not { } fullness)
            return;
        if (slime.SlimeData.EvolveFavorieFoodExp.Count == 0)
            return;
        var needed = slime.Context.NeedFoodForEvolve;
        var wish = needed.Count > 0
            ? FindFood(needed.Except(slime.Context.RequiredFoodForEvolve).RandomElement())
            : fullness.Current < Hungry ? slime.SlimeData.EvolveFavorieFoodExp.Keys.RandomElement() : null;
        if (wish != null)
            slime.EmojiController.ShowCustomIcon(wish.icon);
    }

    static FoodData? FindFood(string? guid) => Services.Get<MasterData>().FoodData.TryGetData(guid, out var food) ? food : null;
}
