using static SlimeFarm.Data_ContentSlimeCompany;

namespace SlimeFarm;

/// <summary>They march to the lane before their target, one after another.</summary>
public sealed class Company_5_MovingToTargetCommand(Data_ContentSlimeCompany company)
    : CompanyStep(company, ECompanyState.MovingToTarget, EBehaviorType.Move)
{
    const float LeaderScatter = 0.2f;

    /// <summary>Seconds from one member's start to the next one's: that makes a file of them.</summary>
    const float NextInFile = 0.8f;

    /// <summary>So long the leader waits at the end of its own walk.</summary>
    const float Patience = 30;

    Vector2 _targetPosition;
    float _waited;

    protected override void SetUp()
    {
        var target = Company.CachedTargetObject is { IsValid: true } valid ? valid : null;
        _targetPosition = MakeRoom(target?.GetLocalPosition() ?? Vector2.Zero, Scatter, Scatter);
        var reach = target == null ? Scatter : LeaderScatter;
        Steps.Enqueue(new MoveToPositionCommand(_targetPosition.OffsetX(-reach, reach)));
        foreach (var (index, member) in Followers.Index())
        {
            var orders = member.TakeOrders();
            orders.Enqueue(new WaitCommand((index + 1) * NextInFile));
            orders.Enqueue(new MoveToPositionCommand(_targetPosition + PlaceInRows(index)));
            member.Interaction.ShowEmote(EBehaviorType.Move);
        }
    }

    protected override void Watch()
    {
        if (!Steps.IsIdle && Company.CachedTargetObject is { IsValid: false })
            Cancel();
    }

    /// <summary>One straggler at a time is sent on again.</summary>
    protected override void OnStepsDone(float deltaTime)
    {
        _waited += deltaTime;
        var followers = Followers;
        if (_waited > Patience)
            Cancel();
        else if (followers.Find(IsFar) is { CommandRunner.IsIdle: true } straggler)
            straggler.TakeOrders().Enqueue(new MoveToPositionCommand(_targetPosition));
        else if (!IsFar(Actor) && !followers.Exists(member => IsFar(member) || member.NavAgent.IsMoving))
            End(EStageCommandState.Success);
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        base.OnEnd(hasSucceeded);
        Followers.ForEach(static member => member.Interaction.HideEmoji());
        if (!hasSucceeded)
            StopFollowers();
    }

    bool IsFar(StageActorBase one) => Vector2.Distance(one.GetLocalPosition(), _targetPosition) > Company_4_WaitingMembersCommand.NearEnough;
}
