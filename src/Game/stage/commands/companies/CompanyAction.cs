namespace SlimeFarm;

/// <summary>What a company does together: every slime gets the same steps. It is over when the leader is done with its own.</summary>
public abstract class CompanyAction : CompanyPart
{
    /// <summary>The pace of errands.</summary>
    protected const float Hurry = 1.5f;

    /// <summary>What a slime takes up in a row, besides the distance that it keeps: all can be seen.</summary>
    const float Body = 0.33f;

    const float WanderRadius = 1;

    readonly float _distanceBetweenUnits = Rng.Shared.Range(0.1f, 0.2f);

    /// <param name="company">Who does it.</param>
    /// <param name="needsTime">It fails at once when the company has no time for it.</param>
    protected CompanyAction(Data_ContentSlimeCompany company, bool needsTime = false) : base(company)
    {
        if (needsTime && ActingTime < 1)
            State = EStageCommandState.Failed;
    }

    /// <summary>A step of the leader that fails calls everything off; otherwise it only ends the action early.</summary>
    protected virtual bool FailsWithLeader => false;

    /// <summary>Seconds or repetitions, as the action takes it.</summary>
    protected int ActingTime => Company.ActingOption.ActingTime;

    /// <summary>The target's place on the lane; without one where the leader stood.</summary>
    protected Vector2 Center { get; private set; }

    /// <summary>A slime shows that it will run now.</summary>
    protected static CallbackCommand ShowHurry(StageActorBase slime) =>
        new(() => slime.Interaction.ShowEmote(EBehaviorType.CarryCropToWindmill));

    /// <summary>The steps of one slime; the leader is the first.</summary>
    protected abstract IEnumerable<IStageCommand> CreateCommandQueue(StageActorBase slime, int index);

    /// <summary>How far from the head of a row a slime stands.</summary>
    protected float PlaceInRow(int index) => index * (Body + _distanceBetweenUnits);

    /// <summary>
    /// Where a slime stands in a row that begins at a place and runs to one side, moved so that all of it is on the farm.
    /// </summary>
    protected Vector2 PlaceInRow(Vector2 head, float direction, int index)
    {
        var length = direction * PlaceInRow(Followers.Count);
        return MakeRoom(head, Math.Max(0, -length), Math.Max(0, length)).OffsetX(direction * PlaceInRow(index));
    }

    protected IEnumerable<IStageCommand> LookAround(Vector2 place, float? pace = null) => Enumerable.Range(0, ActingTime)
        .Select(_ => new LookAroundCommand(MakeRoom(place, WanderRadius, WanderRadius), WanderRadius) { Pace = pace });

    protected sealed override void Begin()
    {
        Center = (Company.CachedTargetObject ?? Actor).GetLocalPosition();
        Order(Steps, Actor, 0);
        foreach (var (index, member) in Followers.Index())
            Order(member.TakeOrders(), member, index + 1);
    }

    protected override void OnStepFailed(IStageCommand step)
    {
        if (FailsWithLeader)
            Cancel();
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        if (!hasSucceeded)
            StopFollowers();
    }

    void Order(CommandRunner runner, StageActorBase slime, int index)
    {
        foreach (var step in CreateCommandQueue(slime, index))
            runner.Enqueue(step);
    }
}
