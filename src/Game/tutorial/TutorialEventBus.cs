namespace SlimeFarm;

/// <summary>Hears what the player does during a lesson, and passes it on at once.</summary>
public sealed class TutorialEventBus : ITutorialEventBus
{
    public event Action<TutorialEvent>? OnEvent;

    public void Publish(TutorialEvent e) => OnEvent?.Invoke(e);

    public void Reset() => OnEvent = null;
}
