namespace SlimeFarm;

public sealed partial class GameStageEventHandler
{
    const string Astray = "restore position for invalid position";

    /// <summary>How far from the edge a slime is set that was led back.</summary>
    const float BackInside = 0.5f;

    void HearSlimes()
    {
        OnWorld<StageSlimeEvolve>(message => Logic.TrySlimeEvolve(message.Parent, false).Forget("Evolving a slime"));
        OnWorld<SlimeLevelUp>(message => Logic.TrySlimeLevelUp(message.StageActorSlime, message.Level));
        OnWorld<SlimeLeave>(message => Logic.TrySlimeLeave(message.StageActorSlime));
        OnWorld<SlimeLeftMeanwhile>(message => Logic.CompleteLeave(message.StageActorSlime));
        OnWorld<SlimeDrag>(message => Logic.OnSlimeDrag(message.IsDragging, message.Slime));
        OnWorld<SlimeDragMerge>(message => Logic.TrySlimeDragMerge(message.Slime).Forget("Merging a slime with the one below it"));
        OnWorld<SlimeTrapCapturedSlime>(message =>
            Logic.TrySlimeTrapCapturedSlime(message.FoodID, message.TrapLocalPosition).Forget("Letting a slime out of its trap"));
        OnWorld<StageActorNaviError>(message => LeadBack(message.Owner));
    }

    /// <summary>A slime beyond the edge of the ground finds no way home by itself.</summary>
    void LeadBack(StageObjectBase owner)
    {
        var half = Data.Contents.Context.StageGroundSize * 0.5f;
        var x = owner.GetLocalPosition().X;
        if (Math.Abs(x) <= half || owner is not StageActor_Slime slime)
            return;
        var goal = Math.Clamp(x, BackInside - half, half - BackInside);
        slime.CommandRunner.Clear();
        slime.TakeOver(Astray);
        slime.Viewer.LookAt(Vector2.Zero);
        slime.Animator.Play(AnimNamesHash.Move);
        var seconds = Math.Abs(goal - x) / slime.GetSpeedByBehaviorType();
        Tween.MoveX(slime.Transform, goal, seconds).Ease(Ease.Linear).OnEnd(() => Release(slime));
    }

    static void Release(StageActor_Slime slime)
    {
        if (slime.LetGo(Astray))
            slime.Animator.Play(AnimNamesHash.Idle);
    }
}
