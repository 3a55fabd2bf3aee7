/*
 * Picks one manner of wandering and queues its walks and pauses as steps. Begin draws the pattern
 * from energy, mood, favourite buildings and rarity, and EnqueueLookAroundSequence passes it to
 * the method that fills the queue. Goals are computed while queueing, so they are measured from
 * where the actor stands then, not from the stop before. EnqueueFollowMouseLookAround is a
 * separate way in that adds a walk towards the pointer to a command already running.
 */
namespace SlimeFarm;

/// <summary>Wanders about in its own manner: the tired hardly move, the happy hop around, the rare ones go exploring.</summary>
public sealed class IdleLookAroundCommand : CompositeCommand
{
    const float Tired = 30, Overjoyed = 0.98f;
    const float ChanceOfFavoritePlace = 0.2f;

    /// <summary>What lies nearer is not worth a walk.</summary>
    const float Near = 0.5f;

    /// <summary>Goes to see what the pointer is up to; a long way only in part, and with a stop.</summary>
    public void EnqueueFollowMouseLookAround()
    {
        if (State != EStageCommandState.Running)
            return;
        // The pointer goes from screen to world to the root's local space, so that it can be
        // measured against the actor's local position.
        var (start, pointer) = (Actor.GetLocalPosition(), Actor.RootTransform.ToLocal(Actor.MainCamera.ScreenToWorld(Input.Pointer)));
        var way = Vector2.Distance(start, pointer);
        if (way < Near)
        {
            EnqueueQuickLookAround();
            return;
        }
        // The farther the pointer, the smaller the part walked: 10 away gives a goal at 5, 6 away
        // gives 4.2, and up to 4 it goes all the way.
        var goal = Vector2.Lerp(start, pointer, way > 8 ? 0.5f : way > 4 ? 0.7f : 1);
        // The whole way decides about the stop, not the shortened one; for a pointer 10 away the
        // stop lies at 2.5, half-way to the goal at 5.
        if (way > 3)
        {
            EnqueueMove(Vector2.Lerp(start, goal, 0.5f));
            Steps.Enqueue(StopFor(ELookAroundPattern.FollowMouse));
        }
        EnqueueMove(goal);
        Steps.Enqueue(new WaitCommand(Manners.LookingAroundLastPause.GetValueOrDefault(ELookAroundPattern.FollowMouse)));
        Steps.Enqueue(new CallbackCommand(() => Actor.Interaction.ShowEmote(EBehaviorType.Die)));
    }

    protected override void Begin()
    {
        var pattern = DetermineLookAroundPattern();
        Manner = pattern;
        EnqueueLookAroundSequence(pattern);
    }

    /// <summary>A manner that finds nothing to do leaves no steps: the actor has looked around enough.</summary>
    void EnqueueLookAroundSequence(ELookAroundPattern pattern)
    {
        switch (pattern)
        {
            case ELookAroundPattern.FavoirtePlace:
                EnqueueFavoirtePlaceLookAround();
                break;
            case ELookAroundPattern.Cautious:
                EnqueueCautiousLookAround(CalculateTargetPosition(1, 2));
                break;
            case ELookAroundPattern.Playful:
                EnqueuePlayfulLookAround();
                break;
            case ELookAroundPattern.Lazy:
                EnqueueLazyLookAround(CalculateTargetPosition(0.5f, 1));
                break;
            case ELookAroundPattern.Energetic:
                EnqueueEnergeticLookAround();
                break;
            case ELookAroundPattern.Explorer:
                EnqueueExplorerLookAround();
                break;
            // FollowMouse drawn as a pattern is only a quick stroll; the pointer plays no part
            // here.
            case ELookAroundPattern.Quick or ELookAroundPattern.FollowMouse:
                EnqueueQuickLookAround();
                break;
        }
    }

    static WaitCommand StopFor(ELookAroundPattern manner) => new(Manners.LookingAroundPause.GetValueOrDefault(manner));

    ELookAroundPattern DetermineLookAroundPattern()
    {
        if (Actor is not StageActor_Slime slime)
            return ELookAroundPattern.Quick;
        // The order matters: tiredness wins over joy, and both win over a favourite place and the
        // draw by rarity.
        if (slime.Status.GetStatWithBuffs(EStatusType.Energy) < Tired)
            return ELookAroundPattern.Lazy;
        if (slime.Status.Mood.Get(EMoodType.Happy) > Overjoyed)
            return ELookAroundPattern.Playful;
        return slime.SlimeData.FavoriteBuildings.Count > 0 && Rng.Shared.Chance(ChanceOfFavoritePlace)
            ? ELookAroundPattern.FavoirtePlace
            : SlimeManners.Draw(Manners.LookingAround, slime.Context.Rarity);
    }

    /// <summary>Anywhere around on the lawn, as far as a distance between both.</summary>
    Vector2 CalculateTargetPosition(float min, float max) =>
        Actor.FindRoomOnLawn(Actor.GetLocalPosition(), Rng.Shared.Range(min, max));

    bool IsNear(Vector2 place) => Vector2.Distance(Actor.GetLocalPosition(), place) <= Near;

    void EnqueueMove(Vector2 place) => Steps.Enqueue(new MoveToPositionCommand(place, useExactlyPosition: true));

    void EnqueueStroll(Vector2 place)
    {
        if (!IsNear(place))
            EnqueueMove(place);
    }

    void EnqueueQuickLookAround() => EnqueueStroll(CalculateTargetPosition(1, 2.5f));

    void EnqueueEnergeticLookAround() => EnqueueStroll(CalculateTargetPosition(2, 4));

    void EnqueueLazyLookAround(Vector2 place)
    {
        // A place too near drops the pause as well as the walk, so no steps are queued at all.
        if (IsNear(place))
            return;
        EnqueueMove(place);
        Steps.Enqueue(StopFor(ELookAroundPattern.Lazy));
    }

    /// <summary>Stops half-way for a good look.</summary>
    void EnqueueCautiousLookAround(Vector2 place)
    {
        if (IsNear(place))
            return;
        // Half-way is reckoned from the start: for a place 2 away it looks around at 1 and then
        // walks on to 2.
        EnqueueMove(Vector2.Lerp(Actor.GetLocalPosition(), place, 0.5f));
        Steps.Enqueue(StopFor(ELookAroundPattern.Cautious));
        EnqueueMove(place);
    }

    void EnqueuePlayfulLookAround()
    {
        for (var hops = Rng.Shared.Range(2, 4); hops > 0; hops--)
            EnqueueMove(CalculateTargetPosition(0, 1));
    }

    /// <summary>To the end of the world, in three legs.</summary>
    void EnqueueExplorerLookAround()
    {
        var start = Actor.GetLocalPosition();
        // The goal lies half the ground's size out, on a side left to chance, and is then put on
        // the lawn.
        var edge = Actor.PutOnLawn(start with { X = GameRandom.Direction1D(Actor.GameStageDataContents.Context.StageGroundSize / 2f) });
        // Only X counts here. With 2 or less to go there is no expedition; from 0 to an edge at 9
        // the stops are at 3 and 6.
        if (Math.Abs(edge.X - start.X) <= 2)
            return;
        EnqueueMove(Vector2.Lerp(start, edge, 1 / 3f));
        Steps.Enqueue(StopFor(ELookAroundPattern.Explorer));
        EnqueueMove(Vector2.Lerp(start, edge, 2 / 3f));
        Steps.Enqueue(StopFor(ELookAroundPattern.Explorer));
        EnqueueMove(edge);
        Steps.Enqueue(new WaitCommand(Manners.LookingAroundLastPause.GetValueOrDefault(ELookAroundPattern.Explorer)));
        Steps.Enqueue(new CallbackCommand(() => Actor.Interaction.ShowEmote(EBehaviorType.Die)));
    }

    void EnqueueFavoirtePlaceLookAround()
    {
        var building = Actor.FindFavoriteBuilding();
        // Without such a building nothing is queued, and a spot the actor is already near to
        // queues nothing either.
        if (building != null)
            EnqueueStroll(Actor.FindRoomOnLawn(building.GetLocalPosition(), 0.25f));
    }
}
