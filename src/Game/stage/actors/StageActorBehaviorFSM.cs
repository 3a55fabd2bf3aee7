namespace SlimeFarm;

/// <summary>What an actor is doing right now. Whatever it begins plays its movement.</summary>
public sealed class StageActorBehaviorFSM(StageActorBase actor)
{
    /// <summary>Where there is none, the command plays its own.</summary>
    static readonly Dictionary<EBehaviorType, string?> Movements = new()
    {
        [EBehaviorType.Idle] = AnimNamesHash.Idle,
        [EBehaviorType.Move] = AnimNamesHash.Move,
        [EBehaviorType.Sleep] = AnimNamesHash.Sleep,
        [EBehaviorType.Eat] = AnimNamesHash.Eat,
        [EBehaviorType.Play] = null,
        [EBehaviorType.Evolve] = null,
        [EBehaviorType.Die] = null,
        [EBehaviorType.FollowMouse] = AnimNamesHash.Follow,
        [EBehaviorType.TalkWith] = AnimNamesHash.Idle,
        [EBehaviorType.Recovery] = AnimNamesHash.Sick,
    };

    EBehaviorType _current = EBehaviorType.Idle;

    public EBehaviorType GetCurrentBehaviorType() => _current;

    public bool Is(EBehaviorType type) => _current == type;

    /// <summary>For the aims of plans, most of which are no behaviour of a body.</summary>
    public void ChangeTo(EBehaviorType planTarget)
    {
        if (Movements.ContainsKey(planTarget))
            ChangeState(planTarget);
    }

    /// <summary>What it is doing already, and what is not among the behaviours of a body, changes nothing.</summary>
    public void ChangeState(EBehaviorType type)
    {
        if (type != _current)
            Enter(type);
    }

    /// <summary>Begins a behaviour anew, even the current one: after a seat or a show has moved the actor its own way.</summary>
    public void Enter(EBehaviorType type)
    {
        if (!Movements.TryGetValue(type, out var movement))
            return;
        _current = type;
        if (movement != null)
            actor.Animator.Play(movement);
        if (type == EBehaviorType.Sleep)
            actor.Interaction.ShowEmote(type);
        if (type == EBehaviorType.Die)
            actor.BehaviorAI.StopAI();
    }
}
