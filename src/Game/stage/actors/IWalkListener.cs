namespace SlimeFarm;

/// <summary>Hears how a walk goes: its start, and at most one of its two ends.</summary>
public interface IWalkListener
{
    void OnStarted();

    void OnReached();

    void OnFailed();
}
