using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>Puts short effects on the stage. Each begins as a new object and ends by itself.</summary>
public sealed class ManagerEffect
{
    /// <summary>Makes an effect and hands it over at once, to be set up and played. An unknown kind does nothing.</summary>
    public void Spawn(EEffects type, Action<FeedbackPlayer> OnComplete) => throw new NotImplementedException();

    /// <summary>Makes an effect and plays it right away; false when there is none of that kind.</summary>
    public bool TrySpawnAndPlay(EEffects type, [NotNullWhen(true)] out FeedbackPlayer? newPlayer) => throw new NotImplementedException();
}
