namespace SlimeFarm;

/// <summary>A loaded advertisement, good for one show. Its events may come from any thread.</summary>
public interface IFullScreenAd
{
    event Action? Opened;

    event Action? Rewarded;

    /// <summary>It could not be shown; with the platform's error code.</summary>
    event Action<int>? Failed;

    event Action? Closed;

    bool CanShow { get; }

    void Show();

    void Destroy();
}
