namespace SlimeFarm;

/// <summary>The actor fades from the stage for good. Once begun, nothing calls it off.</summary>
public sealed class SuicideCommand : CommandBase
{
    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        if (!actor.IsValid || State != EStageCommandState.None)
            return;
        if (actor is not StageActorBase dying)
        {
            State = EStageCommandState.Failed;
            return;
        }
        State = EStageCommandState.Running;
        dying.FSMBehavior.ChangeTo(EBehaviorType.Die);
        dying.BehaviorAI.LockBehavior(nameof(SuicideCommand));
        dying.Animator.Play(AnimNamesHash.Die, onPlayFinish: () => Finish(dying));
        // A clip may be cut short.
        Tween.Delay(dying.Animator, dying.Animator.GetAnimationClipLength(AnimNamesHash.Die), () => Finish(dying));
    }

    public override void Cancel() { }

    void Finish(StageActorBase actor)
    {
        if (State != EStageCommandState.Running || !actor.IsValid)
            return;
        State = EStageCommandState.Success;
        actor.BehaviorAI.UnlockBehavior();
        actor.Despawn();
    }
}
