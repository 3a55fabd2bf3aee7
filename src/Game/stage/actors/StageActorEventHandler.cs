using R3;

namespace SlimeFarm;

/// <summary>What an actor hears of the farm around it.</summary>
public sealed class StageActorEventHandler : StageObjectEventHandler
{
    readonly StageActorBase _actor;

    public StageActorEventHandler(StageActorBase actor) : base(actor)
    {
        _actor = actor;
        WorldMessageBroker.Receive<EnqueueCommandForce>().Subscribe(OnCommanded).AddTo(Disposables);
        UIMessageBroker.Receive<UIMsgStageObjectNameChangedMessage>().Subscribe(OnNameChanged).AddTo(Disposables);
    }

    public StageActorBase GetParent() => _actor;

    void OnCommanded(EnqueueCommandForce message)
    {
        if (message.Target == _actor)
            _actor.BehaviorAI.RunCommand(message.BehaviorType, message.Duration, message.ClearBehavior);
    }

    /// <summary>A slime dances for its new name, unless it sits or has greater things to do.</summary>
    void OnNameChanged(UIMsgStageObjectNameChangedMessage message)
    {
        if (message.StageObject != _actor || _actor is not StageActor_Slime slime)
            return;
        if (slime.Hold <= EHold.Absorbed)
            slime.BehaviorAI.RunCommand(EBehaviorType.Play, 0, clearQueuedCommands: true);
        _actor.Interaction.ShowEmote(EBehaviorType.Play);
    }
}
