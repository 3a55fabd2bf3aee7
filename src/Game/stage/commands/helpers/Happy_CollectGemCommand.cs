/*
 * Searches for the nearest claimable gem, then reserves it, walks there and publishes a pickup for
 * gems around the actor.
 */
using static SlimeFarm.FindObjectCommand;

namespace SlimeFarm;

/// <summary>Picks up the gems around a pile, for the player.</summary>
public sealed class Happy_CollectGemCommand : ChoreCommand
{
    const float Reach = 0.5f;

    StagePropETC_Gem? _pile;

    protected override void Begin() => Steps.Enqueue(new FindObjectCommand<StagePropETC_Gem>(
        new SearchOption<StagePropETC_Gem> { Reservable = true },
        (gem, _) =>
        {
            // Kept before the reservation step runs, so that OnEnd can give the pile back however
            // the command ends.
            _pile = gem;
            Steps.Enqueue(new ReserveObjectCommand(gem));
            EnqueueApproach(gem);
            Steps.Enqueue(new CallbackCommand(PickUp));
        }));

    protected override void OnEnd(bool hasSucceeded) => _pile?.ClearReserveSafe(Actor);

    void PickUp()
    {
        var place = Actor.GetWorldPosition();
        // Loops over a copy, so a pickup that changes the collection of props cannot disturb the
        // loop.
        foreach (var gem in Actor.Props.GetPropsOfType<StagePropETC_Gem>().ToArray())
        {
            // Measured from where the actor stands, not from the pile; gems that cannot be
            // reserved are left out.
            if (gem.IsValid && Vector2.Distance(gem.GetWorldPosition(), place) <= Reach && gem.TryReserve(Actor))
                WorldMessageBroker.Publish(new StagePropPickup(gem, gem.ItemType, gem.ItemCount, CollectAround: false));
        }
    }
}
