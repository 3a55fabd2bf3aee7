namespace SlimeFarm;

/// <summary>How healthy an actor is, as stats, moods and growth ask. Nobody on this farm catches anything.</summary>
public sealed class StageActorHealthFSM
{
    public EHealthType GetCurrentHealthType() => EHealthType.Normal;

    public bool Is(EHealthType type) => type == GetCurrentHealthType();
}
