namespace SlimeFarm;

/// <summary>Goes to a building and does something there. The building holds the actor meanwhile: nobody else draws it away.</summary>
public abstract class VisitCommand : CompositeCommand
{
    protected StagePropBuilding? Building { get; private set; }

    /// <summary>What the actor shows when it sets out, in place of whatever it was showing.</summary>
    protected virtual EBehaviorType? WalkEmote => null;

    /// <summary>The way there, and what is done at the end of it.</summary>
    protected abstract void EnqueueVisit(StagePropBuilding building);

    /// <summary>The player may take it away meanwhile.</summary>
    protected override void Watch()
    {
        if (Building is { IsValid: false } or { IsInstalled: false })
            Cancel();
    }

    protected override void OnStepBegin(IStageCommand step)
    {
        if (step is WalkCommand && WalkEmote is { } emote)
            ShowAtOnce(emote);
    }

    protected void ShowAtOnce(EBehaviorType emote)
    {
        Actor.Interaction.HideEmoji();
        Actor.Interaction.ShowEmote(emote);
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        if (Building != null)
            Actor.ClearReserveSafe(Building);
    }

    protected void FindAndVisit(EBuildingType type) => FindBuilding(type, Visit);

    protected void Visit(StagePropBuilding building)
    {
        if (!Actor.TryReserve(building))
        {
            Cancel();
            return;
        }
        Building = building;
        EnqueueVisit(building);
    }
}
