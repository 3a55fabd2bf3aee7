/*
 * Decides how a slime goes about its meal and turns the decision into steps. Choose picks the
 * food, asks ChooseManner for a pattern and hands both to EnqueueEatingSequence, which queues the
 * steps of that pattern and then an ending common to them all: approach, lower the food, interact.
 * Places worked out while queueing are those of the moment of choice; only callbacks read them
 * when their turn comes. OnStepSuccess and Watch recognise steps by their type and by the two
 * marks, so changing a step's kind or order changes when the meal is cancelled or counted as
 * eaten.
 */
namespace SlimeFarm;

public sealed partial class EatCommand
{
    /// <summary>Part of its fullness below which a slime forgets its manners, and its follies.</summary>
    const float Starving = 0.1f;

    /// <summary>Happiness from which a favourite food is worth a dance.</summary>
    const float Joyful = 0.7f;

    static EEatingPattern ChooseManner(StageActor_Slime slime, StagePropFood food)
    {
        var manner = DetermineEatingPattern(slime, food);
        var favorites = slime.SlimeData.FavoriteEattingPatterns;
        // Favourites have the last word: a manner outside a non-empty list gives way to a random
        // one from it, be it Direct or JoyfulDance.
        return favorites.Count == 0 || favorites.Contains(manner) ? manner : favorites.RandomElement();
    }

    static bool IsStarving(StageActor_Slime slime)
    {
        // Without a fullness stat the maximum counts as 100, so 8 gives 0.08 and is starving,
        // while 20 gives 0.2 and is not.
        var most = slime.Status.Stats.Get(EStatusType.Fullness)?.Max ?? 100;
        return slime.Status.GetStatWithBuffs(EStatusType.Fullness) / most < Starving;
    }

    static EEatingPattern DetermineEatingPattern(StageActor_Slime slime, StagePropFood food)
    {
        if (IsStarving(slime))
            return EEatingPattern.Direct;
        return slime.IsFavoriteFood(food) && slime.Status.Mood.Get(EMoodType.Happy) > Joyful
            ? EEatingPattern.JoyfulDance
            : SlimeManners.Draw(Manners.Eating, slime.Context.Rarity);
    }

    void EnqueueEatingSequence(StagePropFood food, EEatingPattern manner)
    {
        var pause = Manners.EatingPause.GetValueOrDefault(manner);
        switch (manner)
        {
            case EEatingPattern.Observe:
                // The reach is 0.3 longer than the interact range, so the pause falls just short
                // of the food and the common approach below covers the rest.
                EnqueueApproach(food, reach: Actor.GetInteractRange() + 0.3f);
                Steps.Enqueue(new WaitCommand(pause));
                break;
            case EEatingPattern.CircleAndEat:
                EnqueueCircleAndEat(food, Rng.Shared.Range(0.3f, 0.5f), pause);
                break;
            case EEatingPattern.JoyfulDance:
                EnqueueApproach(food, reach: Actor.GetInteractRange() + 0.4f);
                Steps.Enqueue(Rng.Shared.Chance(0.5f) ? new WaitCommand(pause) : new PlayDanceCommand());
                break;
            // A slime already within range skips this and gets only the common ending. Otherwise
            // it creeps 60% of the way: with food 5 away it pauses after 3.
            case EEatingPattern.SlowApproach when DistanceTo(food) > Actor.GetInteractRange():
                Steps.Enqueue(new MoveToPositionCommand(Vector2.Lerp(Actor.GetLocalPosition(), food.GetLocalPosition(), 0.6f)));
                Steps.Enqueue(new WaitCommand(Manners.CreepingPause));
                break;
            case EEatingPattern.CarryAndEat:
                EnqueueCarryAndEat(food);
                break;
        }
        EnqueueApproach(food);
        if (manner is EEatingPattern.SlowApproach or EEatingPattern.CarryAndEat)
            Steps.Enqueue(new WaitCommand(pause));
        EnqueueInteractionCommand(food);
    }

    void EnqueueInteractionCommand(StagePropFood food)
    {
        // Lowering waits for its turn in a callback, because the slime's height must be read where
        // it eats, not where it stood when the steps were queued.
        Steps.Enqueue(new CallbackCommand(() => LowerTo(food, Actor.GetLocalPosition().Y)));
        Steps.Enqueue(new InteractCommand(food));
    }

    void EnqueueCircleAndEat(StagePropFood food, float distance, Pause pause)
    {
        foreach (var side in (ReadOnlySpan<float>)[-distance, distance])
        {
            Steps.Enqueue(new MoveToObjectCommand(food, side));
            Steps.Enqueue(new WaitCommand(pause));
        }
    }

    void EnqueueCarryAndEat(StagePropFood food)
    {
        EnqueueApproach(food);
        Steps.Enqueue(new CheckIdCommand(PickupFood));
        // The marks before and after this walk make OnStepSuccess pick the food up and put it
        // down; in between, Watch suspends its checks. The goal is reckoned from where the slime
        // stands at queueing, before it has walked to the food.
        Steps.Enqueue(new MoveToPositionCommand(Actor.GetLocalPosition().OffsetX(-3, 3)));
        Steps.Enqueue(new CheckIdCommand(PlaceFood));
        Steps.Enqueue(new WaitCommand(CommandBaseExtention.HopSeconds));
    }

    /// <summary>Food that hangs above the slime comes down to its mouth.</summary>
    static void LowerTo(StagePropFood food, float height)
    {
        if (height < food.GetLocalPosition().Y)
            food.SetLocalPosition(food.GetLocalPosition() with { Y = height - 0.01f });
    }
}
