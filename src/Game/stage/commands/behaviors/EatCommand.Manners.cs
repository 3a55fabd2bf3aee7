namespace SlimeFarm;

public sealed partial class EatCommand
{
    /// <summary>Part of its fullness below which a slime forgets its manners.</summary>
    const float Starving = 0.1f;

    /// <summary>Happiness from which a favourite food is worth a dance.</summary>
    const float Joyful = 0.7f;

    static readonly RarityOdds<EEatingPattern> Manners = new()
    {
        [ERarity.Common] = [(0.7f, EEatingPattern.Direct), (0.9f, EEatingPattern.Observe), (1, EEatingPattern.CarryAndEat)],
        [ERarity.Uncommon] =
        [
            (0.5f, EEatingPattern.Direct), (0.7f, EEatingPattern.Observe), (0.9f, EEatingPattern.CircleAndEat),
            (1, EEatingPattern.CarryAndEat),
        ],
        [ERarity.Rare] =
        [
            (0.3f, EEatingPattern.Direct), (0.6f, EEatingPattern.Observe), (0.8f, EEatingPattern.CircleAndEat),
            (1, EEatingPattern.CarryAndEat),
        ],
        [ERarity.Epic] =
        [
            (0.2f, EEatingPattern.Observe), (0.5f, EEatingPattern.CircleAndEat), (0.7f, EEatingPattern.SlowApproach),
            (0.8f, EEatingPattern.JoyfulDance), (1, EEatingPattern.CarryAndEat),
        ],
        [ERarity.Legend] =
        [
            (0.15f, EEatingPattern.Observe), (0.4f, EEatingPattern.CircleAndEat), (0.6f, EEatingPattern.SlowApproach),
            (0.75f, EEatingPattern.JoyfulDance), (1, EEatingPattern.CarryAndEat),
        ],
        [ERarity.Mythic] = [(1, EEatingPattern.Direct)],
    };

    static EEatingPattern ChooseManner(StageActor_Slime slime, StagePropFood food)
    {
        var manner = DetermineEatingPattern(slime, food);
        var favorites = slime.SlimeData.FavoriteEattingPatterns;
        return favorites.Count == 0 || favorites.Contains(manner) ? manner : favorites.RandomElement();
    }

    static EEatingPattern DetermineEatingPattern(StageActor_Slime slime, StagePropFood food)
    {
        var most = slime.Status.Stats.Get(EStatusType.Fullness)?.Max ?? 100;
        if (slime.Status.GetStatWithBuffs(EStatusType.Fullness) / most < Starving)
            return EEatingPattern.Direct;
        return slime.IsFavoriteFood(food) && slime.Status.Mood.Get(EMoodType.Happy) > Joyful
            ? EEatingPattern.JoyfulDance
            : Manners.Draw(slime.Context.Rarity);
    }

    void EnqueueEatingSequence(StagePropFood food, EEatingPattern manner)
    {
        switch (manner)
        {
            case EEatingPattern.Observe:
                EnqueueApproach(food, reach: Actor.GetInteractRange() + 0.3f);
                Steps.Enqueue(new WaitCommand(1, 2));
                break;
            case EEatingPattern.CircleAndEat:
                EnqueueCircling(food, Rng.Shared.Range(0.3f, 0.5f));
                break;
            case EEatingPattern.JoyfulDance:
                EnqueueApproach(food, reach: Actor.GetInteractRange() + 0.4f);
                Steps.Enqueue(Rng.Shared.Chance(0.5f) ? new WaitCommand(0.5f, 1) : new PlayDanceCommand());
                break;
            case EEatingPattern.SlowApproach when DistanceTo(food) > 1:
                Steps.Enqueue(new MoveToPositionCommand(Vector2.Lerp(Actor.GetLocalPosition(), food.GetLocalPosition(), 0.6f)));
                Steps.Enqueue(new WaitCommand(0.5f, 1));
                break;
            case EEatingPattern.CarryAndEat:
                EnqueueCarrying(food);
                break;
        }
        EnqueueMeal(food, isHesitant: manner is EEatingPattern.SlowApproach or EEatingPattern.CarryAndEat);
    }

    void EnqueueCircling(StagePropFood food, float distance)
    {
        foreach (var side in (ReadOnlySpan<float>)[-distance, distance])
        {
            Steps.Enqueue(new MoveToObjectCommand(food, side));
            Steps.Enqueue(new WaitCommand(0.3f, 0.6f));
        }
    }

    void EnqueueCarrying(StagePropFood food)
    {
        EnqueueApproach(food);
        Steps.Enqueue(new CallbackCommand(PickUpFood));
        Steps.Enqueue(new MoveToPositionCommand(Actor.GetLocalPosition().OffsetX(-3, 3)));
        Steps.Enqueue(new CallbackCommand(PlaceFoodOnGround));
        Steps.Enqueue(new WaitCommand(CommandBaseExtention.HopSeconds));
    }

    void EnqueueMeal(StagePropFood food, bool isHesitant)
    {
        EnqueueApproach(food);
        if (isHesitant)
            Steps.Enqueue(new WaitCommand(0.3f, 0.8f));
        Steps.Enqueue(new CallbackCommand(() => LowerTo(food, Actor.GetLocalPosition().Y)));
        Steps.Enqueue(new InteractCommand(food));
    }

    /// <summary>Food that hangs above the slime comes down to its mouth.</summary>
    static void LowerTo(StagePropFood food, float height)
    {
        if (height < food.GetLocalPosition().Y)
            food.SetLocalPosition(food.GetLocalPosition() with { Y = height - 0.01f });
    }
}
