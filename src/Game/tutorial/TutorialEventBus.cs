namespace SlimeFarm;

/// <summary>Hears what the player does during a lesson, and passes it on at once.</summary>
public sealed class TutorialEventBus
{
    public event Action<TutorialEvent>? OnEvent;

    public void Publish(TutorialEvent e) => OnEvent?.Invoke(e);
}
