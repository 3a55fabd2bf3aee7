namespace SlimeFarm;

/// <summary>Something that a leader does for its company: one of the steps of the outing, or the joint action itself.</summary>
public abstract class CompanyPart(Data_ContentSlimeCompany company) : CompositeCommand
{
    /// <summary>How far those who stand in rows reach to both sides of their leader.</summary>
    protected const float Scatter = 0.6f;

    Predicate<StageActor_Slime>? _hasLeft;

    protected Data_ContentSlimeCompany Company => company;

    /// <summary>The members who are still with the leader, in the order in which they joined.</summary>
    protected List<StageActor_Slime> Followers
    {
        get
        {
            var members = Actor.Actors.GetAll(company.MemberIds);
            members.RemoveAll(_hasLeft ??= slime => !slime.Follows(Actor));
            return members;
        }
    }

    public override CommandData? GetSaveData() => null;

    /// <summary>In rows of three before the leader, each row half a place aside: nobody hides anybody.</summary>
    protected static Vector2 PlaceInRows(int index)
    {
        var (row, column) = Math.DivRem(index, 3);
        return new Vector2(-Scatter + (column + row % 2 / 2f) * 2 * Scatter / 2.5f, -0.3f * (row + 1));
    }

    /// <summary>The nearest place with so much ground to both sides. Against the fence they would all be one heap.</summary>
    protected Vector2 MakeRoom(Vector2 place, float left, float right)
    {
        var side = Actor.NavAgent.KeepInYard(Actor.GameStageDataContents.Context.StageGroundSize);
        return place with { X = Math.Min(Math.Max(place.X, left - side), side - right) };
    }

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
