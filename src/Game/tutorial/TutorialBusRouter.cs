namespace SlimeFarm;

/// <summary>How the game tells a running tutorial what happens; there is none most of the time.</summary>
public static class TutorialBusRouter
{
    public static TutorialEventBus? Current { get; private set; }

    public static void SetCurrent(TutorialEventBus bus) => Current = bus;

    public static void Clear() => Current = null;
}
