namespace SlimeFarm;

/// <summary>Carries what the player does to the step that waits for it.</summary>
public interface ITutorialEventBus
{
    event Action<TutorialEvent>? OnEvent;

    /// <summary>Every listener has heard it when the call returns.</summary>
    void Publish(TutorialEvent e);

    /// <summary>Drops all listeners.</summary>
    void Reset();
}
