namespace SlimeFarm;

/// <summary>Handles all particles below an object at once.</summary>
public static class ParticleSystemExtensions
{
    /// <summary>Sets how long a round lasts; what flies goes on, unless everything is to start anew.</summary>
    public static void SetDurationAll(this SceneObject? root, float newDuration, bool includeInactive = true, bool restart = false)
    {
        foreach (var emitter in root?.GetAllInChildren<ParticleEmitter>(includeInactive) ?? [])
        {
            emitter.Duration = newDuration;
            if (restart)
                emitter.Restart();
        }
    }
}
