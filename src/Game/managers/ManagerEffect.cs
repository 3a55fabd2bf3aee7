using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>Puts short effects on the stage. Each is a new object that is gone when it has played.</summary>
public sealed class ManagerEffect
{
    /// <summary>Makes an effect and hands it over at once, to be set up and played. Of an unknown kind there is none.</summary>
    public FeedbackPlayer? Spawn(EEffects type, Action<FeedbackPlayer> OnComplete)
    {
        if (EffectTemplates.Find(type)?.Spawn(null).Get<FeedbackPlayer>() is not { } player)
            return null;
        player.Finished += player.Object.Destroy;
        OnComplete(player);
        return player;
    }

    /// <summary>Makes an effect and plays it as it is; false when there is none of that kind.</summary>
    public bool TrySpawnAndPlay(EEffects type, [NotNullWhen(true)] out FeedbackPlayer? newPlayer)
    {
        newPlayer = Spawn(type, static player => player.Play());
        return newPlayer != null;
    }
}
