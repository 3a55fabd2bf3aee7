namespace SlimeFarm;

/// <summary>Remembers at which minutes of play somebody looked whether the player is stuck.</summary>
public sealed class GameStageDataPlayer_PlayTimeInterventionChecker
{
    public HashSet<int> CheckedTimePoints { get; set; } = [];
}
