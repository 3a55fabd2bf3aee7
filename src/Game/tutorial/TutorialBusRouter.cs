namespace SlimeFarm;

/// <summary>How the game tells a running tutorial what happens; there is none most of the time.</summary>
public static class TutorialBusRouter
{
    public static ITutorialEventBus? Current { get; private set; }

    public static void SetCurrent(ITutorialEventBus bus) => Current = bus;

    public static void Clear() => Current = null;
}
