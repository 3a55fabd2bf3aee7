namespace SlimeFarm;

/// <summary>How input asks a running tutorial for leave; without one everything is allowed.</summary>
public static class TutorialGateRouter
{
    public static ITutorialInputGate? Current { get; private set; }

    public static void SetCurrent(ITutorialInputGate inputGate) => Current = inputGate;

    public static void Clear() => Current = null;
}
