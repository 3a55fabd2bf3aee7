/*
 * Reserves the actor for itself and locks its behaviour, then undoes both in OnEnd, which the base
 * class calls on success and on cancelling a running command.
 */
namespace SlimeFarm;

/// <summary>Lies sick for ten seconds and wants to be left alone.</summary>
public sealed class RecoveryCommand() : StayCommand(EBehaviorType.Recovery)
{
    const float Duration = 10;

    float _elapsed;

    protected override void OnBegin()
    {
        // When the claim fails, emote and lock are skipped, yet the ten seconds still run.
        if (!Actor.TryReserve(Actor))
            return;
        Actor.Interaction.ShowEmote(EBehaviorType.Recovery);
        Actor.BehaviorAI.LockBehavior(nameof(RecoveryCommand));
    }

    protected override bool IsOver(float deltaTime)
    {
        _elapsed += deltaTime;
        return _elapsed >= Duration;
    }

    protected override void OnEnd()
    {
        Actor.ClearReserveSafe(Actor);
        Actor.BehaviorAI.UnlockBehavior(nameof(RecoveryCommand));
    }
}
