using static SlimeFarm.Data_ContentSlimeCompany;

namespace SlimeFarm;

/// <summary>They march to the lane before their target, one after another.</summary>
public sealed class Company_5_MovingToTargetCommand(Data_ContentSlimeCompany company)
    : CompanyStep(company, ECompanyState.MovingToTarget, EBehaviorType.Move)
{
    const float LeaderScatter = 0.2f;

    /// <summary>The start that each gives to the one before it: that makes a file of them.</summary>
    const float InFile = 0.5f;

    /// <summary>So long the leader waits at the end of its own walk.</summary>
    const float Patience = 30;

    List<StageActor_Slime> _file = [];
    int _underWay;
    Vector2 _targetPosition;
    float _waited;
    Predicate<StageActor_Slime>? _isFar;

    protected override void SetUp()
    {
        var target = Company.CachedTargetObject is { IsValid: true } valid ? valid : null;
        _targetPosition = MakeRoom(target?.GetLocalPosition() ?? Vector2.Zero, Scatter, Scatter);
        var reach = target == null ? Scatter : LeaderScatter;
        Steps.Enqueue(new MoveToPositionCommand(_targetPosition.OffsetX(-reach, reach)));
        _file = Followers;
        foreach (var member in _file)
        {
            member.TakeOrders();
            member.Interaction.ShowEmote(EBehaviorType.Move);
        }
    }

    protected override void Watch()
    {
        if (!Steps.IsIdle && Company.CachedTargetObject is { IsValid: false })
            Cancel();
        else
            SendOff();
    }

    /// <summary>One straggler at a time is sent on again. Those who were sent off last need a tick to get going.</summary>
    protected override void OnStepsDone(float deltaTime)
    {
        _waited += deltaTime;
        var followers = Followers;
        var straggler = followers.Find(_isFar ??= IsFar);
        if (_waited > Patience)
            Cancel();
        else if (straggler is { CommandRunner.IsIdle: true })
            straggler.TakeOrders().Enqueue(new MoveToPositionCommand(_targetPosition));
        else if (_waited > deltaTime && !IsFar(Actor) && straggler == null && !followers.Exists(static one => one.NavAgent.IsMoving))
            End(EStageCommandState.Success);
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        base.OnEnd(hasSucceeded);
        Followers.ForEach(static member => member.Interaction.HideEmoji());
        if (!hasSucceeded)
            StopFollowers();
    }

    /// <summary>Each lets the one before it pass. Once the leader is there, nobody waits any longer.</summary>
    void SendOff()
    {
        for (; _underWay < _file.Count; _underWay++)
        {
            var (ahead, next) = (_underWay == 0 ? Actor : _file[_underWay - 1], _file[_underWay]);
            if (!next.Follows(Actor))
                continue;
            if (!Steps.IsIdle && ahead.IsValid && WayLeft(ahead) > WayLeft(next) - InFile)
                return;
            next.TakeOrders().Enqueue(new MoveToPositionCommand(_targetPosition + PlaceInRows(_underWay)));
        }
    }

    float WayLeft(StageActorBase one) => Vector2.Distance(one.GetLocalPosition(), _targetPosition);

    bool IsFar(StageActorBase one) => WayLeft(one) > Company_4_WaitingMembersCommand.NearEnough;
}
