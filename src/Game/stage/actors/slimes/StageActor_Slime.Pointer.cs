namespace SlimeFarm;

public sealed partial class StageActor_Slime
{
    bool IsLeaving => _fsm.CurrentState is EState.SlimeStateLeaveWait or EState.SlimeStateLeaveComplete;

    public void PlaySFXSound_Cute() => _voice.PlaySFXSound_Cute();

    public override void OnMouseEnter()
    {
        if (!IsInsideViewportMask())
            return;
        if (IsLeaving)
        {
            WorldMessageBroker.Publish(new StageObjectMouseEnter(this));
            return;
        }
        if (FSMBehavior.Is(EBehaviorType.Eat))
            _voice.PlaySFXSound_Eat();
        OutlineOption.Color = GameColors.GetRarityColor(Context.Rarity);
        base.OnMouseEnter();
    }

    public override void OnMouseLeftDown()
    {
        if (_fsm.CurrentState == EState.SlimeStateLeaveComplete || !IsInsideViewportMask() || !MayBeTouched())
            return;
        if (!BehaviorAI.IsBehaviorLocked)
            BePetted();
        else if (!BehaviorAI.IsLockName(PettingLock))
            Interaction.ShowEmote(GetOccupation());
    }

    public override void OnMouseLeftUp() => WorldMessageBroker.Publish(new ShowStageObjectHud(this));

    bool MayBeTouched() => GetTutorialTargetId() is not { } id || TutorialGateRouter.Current!.IsAllowed(id);

    /// <summary>What a slime says that has no time for the player.</summary>
    EBehaviorType GetOccupation() => CommandRunner.CurrentCommand switch
    {
        RecoveryCommand => EBehaviorType.Recovery,
        SleepAtRoofCommand => EBehaviorType.Sleep,
        _ => EBehaviorType.Work,
    };
}
