namespace SlimeFarm;

/// <summary>Something that a leader does for its company: one of the steps of the outing, or the joint action itself.</summary>
public abstract class CompanyPart(Data_ContentSlimeCompany company) : CompositeCommand
{
    protected Data_ContentSlimeCompany Company => company;

    /// <summary>The members who are still with the leader, in the order in which they joined.</summary>
    protected List<StageActor_Slime> Followers => Actor.Actors.GetAll(company.MemberIds).FindAll(slime => slime.Follows(Actor));

    public override CommandData? GetSaveData() => null;

    /// <summary>The outing is off.</summary>
    protected void StopFollowers()
    {
        foreach (var member in Followers)
        {
            member.CommandRunner.Clear();
            member.NavAgent.StopForce();
            member.StandIdle();
        }
    }
}
