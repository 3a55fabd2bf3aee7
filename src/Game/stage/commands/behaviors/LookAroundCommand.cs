namespace SlimeFarm;

/// <summary>Looks around near a place, as one of a company: wanders to a point there, or dances on the spot.</summary>
public sealed class LookAroundCommand : CompositeCommand
{
    const float ChanceToWander = 0.7f;

    readonly Vector2 _centerPosition;
    readonly float _wanderRadius;

    public LookAroundCommand(Vector2 centerPosition, float wanderRadius) =>
        (_centerPosition, _wanderRadius) = (centerPosition, wanderRadius);

    /// <summary>From a save: the company is gone.</summary>
    public LookAroundCommand() => State = EStageCommandState.Failed;

    /// <inheritdoc cref="WalkCommand.Pace"/>
    public float? Pace { get; init; }

    protected override void Begin()
    {
        Actor.Interaction.ShowEmote(EBehaviorType.Die);
        if (Rng.Shared.Chance(ChanceToWander))
        {
            Steps.Enqueue(new MoveToPositionCommand(_centerPosition + Rng.Shared.InsideUnitCircle * _wanderRadius) { Pace = Pace });
            Steps.Enqueue(new WaitCommand(1.5f, 3));
            return;
        }
        Steps.Enqueue(new PlayDanceCommand());
        Steps.Enqueue(new IntervalCommand(1, 2));
    }

    protected override void OnEnd(bool hasSucceeded)
    {
        if (!hasSucceeded)
            Actor.Interaction.HideEmoji();
    }
}
