namespace SlimeFarm;

/// <summary>A rare slime thinks of an outing, gathers friends, leads them there, does it with them, and lets them go again.</summary>
public sealed class CompanyCommand : CompositeCommand
{
    const float PauseBeforeActing = 2;

    /// <summary>The largest company for a leader of one to five stars.</summary>
    static readonly int[] LargestByStars = [4, 6, 8, 10, 12];

    /// <summary>None until it has begun.</summary>
    public Data_ContentSlimeCompany? Company { get; private set; }

    public IStageCommand? Step => Company == null ? null : Steps.CurrentCommand;

    Data_ContentSlimeCompanyController Companies => Actor.GameStageDataContents.Context.SlimeCompanyController;

    /// <summary>How many the leader looks for, itself included; 0 for one that leads nobody.</summary>
    public int GetTargetCount()
    {
        if (Actor is not StageActor_Slime { Context.Rarity: >= ERarity.Rare and var rarity } leader)
            return 0;
        var count = rarity switch
        {
            ERarity.Rare => Rng.Shared.Value > 0.2f ? 2 : 3,
            ERarity.Epic => Rng.Shared.Range(2, 5),
            ERarity.Legend => Rng.Shared.Range(3, 8),
            _ => Rng.Shared.Range(5, 13),
        };
        return leader.SlimeData.StarGrade is >= 1 and <= 5 and var stars ? Math.Min(count, LargestByStars[stars - 1]) : count;
    }

    /// <summary>Everybody is free again, and the company is forgotten.</summary>
    public void CleanupCompany()
    {
        if (Company == null)
            return;
        foreach (var member in Actor.Actors.GetAll(Company.MemberIds))
            member.LeaveCompany(Actor);
        Companies.CleanupCompany(Actor.InstanceID);
    }

    protected override void Begin()
    {
        var count = GetTargetCount();
        if (count < 2 || !Actor.TryReserve(Actor) || !Companies.TryCreateNewCompany(Actor.InstanceID, out var company))
        {
            Cancel();
            return;
        }
        Company = company;
        Steps.Enqueue(new Company_1_DecidingActionCommand(company));
        Steps.Enqueue(new Company_2_TargetingCommand(company));
        Steps.Enqueue(new Company_3_MemberGatheringCommand(company, count));
        Steps.Enqueue(new Company_4_WaitingMembersCommand(company));
        Steps.Enqueue(new Company_5_MovingToTargetCommand(company));
        Steps.Enqueue(new Company_6_WaitingActionCommand(company, PauseBeforeActing));
        Steps.Enqueue(new Company_7_ActingCommand(company));
        Steps.Enqueue(new Company_8_FinishedCommand(company));
    }

    /// <summary>A member that was lifted and let go has a free mind, and a meal frees the leader: neither has left the company.</summary>
    protected override void Watch()
    {
        if (Company!.MemberIds.Count == 0)
            return;
        Actor.TryReserve(Actor);
        foreach (var id in Company.MemberIds)
        {
            if (Actor.Actors.Get(id) is StageActor_Slime member && member.Follows(Actor))
                member.KeepInCompany();
        }
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        Actor.ClearReserveSafe(Actor);
        CleanupCompany();
    }
}
