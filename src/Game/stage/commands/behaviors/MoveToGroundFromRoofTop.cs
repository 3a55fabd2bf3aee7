/*
 * Brings an actor down with a hop tween: the first Execute starts it and keeps it in _hop, later
 * ones only watch it, and once it is over they report success and turn the actor to idle.
 */
namespace SlimeFarm;

/// <summary>Hops down to the ground from wherever the actor is.</summary>
public sealed class MoveToGroundFromRoofTop : CommandBase
{
    Tween? _hop;

    public override void Execute(StageObjectBase actor, float deltaTime)
    {
        if (actor is not StageActorBase able)
        {
            Cancel();
            return;
        }
        _hop ??= Hop(able);
        State = _hop.IsActive ? EStageCommandState.Running : EStageCommandState.Success;
        if (State == EStageCommandState.Success)
            able.FSMBehavior.ChangeTo(EBehaviorType.Idle);
    }

    static Tween Hop(StageActorBase actor)
    {
        var hop = actor.HopToGround();
        actor.Viewer.SetSortingGroupOnly(StageObjectSortingGroup.Actor);
        // Lasts as long as the hop, so that the actor reaches full scale as it lands.
        Tween.Scale(actor.Viewer.VisualRoot, 1, (float)hop.Length).Ease(Ease.InCubic);
        return hop;
    }
}
