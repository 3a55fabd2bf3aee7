namespace SlimeFarm;

/// <summary>
/// What it means to a slime to be in a company. Who has been taken away meanwhile, to a merge or a bungalow, is left alone.
/// </summary>
public static class CompanyMembership
{
    const string Lock = nameof(Company_4_WaitingMembersCommand);

    /// <summary>It is still there, and the leader still holds it.</summary>
    public static bool Follows(this StageActor_Slime slime, StageActorBase leader) =>
        slime != leader && slime.IsValid && slime.ReservedBy == leader && !slime.Context.IsInBungalow;

    /// <summary>It makes no plans of its own. A lock of somebody else, such as that of a hand that lifts it, stays.</summary>
    public static void KeepInCompany(this StageActor_Slime slime)
    {
        if (!slime.BehaviorAI.IsBehaviorLocked)
            slime.BehaviorAI.LockBehavior(Lock);
    }

    /// <summary>It drops what it does, so that all that this holds is given back, and waits for orders.</summary>
    public static CommandRunner TakeOrders(this StageActor_Slime slime)
    {
        slime.CommandRunner.Clear();
        slime.KeepInCompany();
        return slime.CommandRunner;
    }

    /// <summary>Also the dish that was bought for it, and that it may not have come to eat, is free for others.</summary>
    public static void LeaveCompany(this StageActor_Slime slime, StageActorBase leader)
    {
        var isWithUs = slime == leader || slime.Follows(leader);
        leader.GameStageDataContents.Context.SlimeCompanyController.LeaveFromCompany(slime.InstanceID);
        CompanyPennant.Lower(slime);
        slime.ClearReserveSafe(leader);
        slime.BehaviorAI.UnlockBehavior(Lock);
        if (!isWithUs)
            return;
        slime.StandIdle();
        foreach (var food in slime.Props.GetPropsOfType<StagePropFood>())
            food.ClearReserveSafe(slime);
    }

    public static void StandIdle(this StageActorBase actor)
    {
        actor.Interaction.HideEmoji();
        actor.FSMBehavior.ChangeTo(EBehaviorType.Idle);
    }
}
