namespace SlimeFarm;

/// <summary>Comes to the show of the luminarie, watches and dances. It stays as long as a show takes: who is early leaves early.</summary>
public sealed class VisitToLuminarieCommand(StagePropBuilding? building, Data_BuildingLuminarie? luminarieData) : VisitCommand
{
    /// <summary>The whole farm comes: it watches from the lawn, so far to both sides. At the arch it would be one heap.</summary>
    const float Audience = 2.5f;

    /// <summary>The nearest one.</summary>
    public VisitToLuminarieCommand() : this(null, null) { }

    protected override EBehaviorType? WalkEmote => EBehaviorType.BuffReceived;

    public override CommandData? GetSaveData() => null;

    /// <summary>Who was busy for too long has missed it.</summary>
    protected override void Begin()
    {
        if (building == null)
            FindAndVisit(EBuildingType.Luminarie);
        else if (luminarieData?.IsOpen != false)
            Visit(building);
        else
            Cancel();
    }

    protected override void EnqueueVisit(StagePropBuilding luminarie)
    {
        Steps.Enqueue(new MoveToPositionCommand(Actor.FindRoomOnLawn(GetMiddleOfAudience(luminarie), Audience)));
        var show = luminarieData ?? luminarie.GameStageDataContents.Context.LuminarieController.GetOrAddInstanceData(luminarie.InstanceID);
        Steps.Enqueue(new WaitCommand(show?.EventPlayRemainTime ?? 0));
        Steps.Enqueue(new PlayDanceCommand());
    }

    /// <summary>Before an arch at the yard's end, half of them would stand in one file along the edge.</summary>
    static Vector2 GetMiddleOfAudience(StagePropBuilding luminarie)
    {
        var side = Math.Max(0, luminarie.GameStageDataContents.Context.StageGroundSize / 2f - Audience);
        var place = luminarie.GetLocalPosition();
        return place with { X = Math.Clamp(place.X, -side, side) };
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        base.OnEnd(hasSucceeded);
        if (hasSucceeded)
            Actor.FSMBehavior.ChangeTo(EBehaviorType.Play);
    }
}
