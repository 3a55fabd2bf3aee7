namespace SlimeFarm;

/// <summary>A strip of advertising at an edge of the window.</summary>
public interface IBannerAd
{
    /// <summary>Completes when it has loaded and shows; never when that fails.</summary>
    Task Loaded { get; }

    float HeightInPixels { get; }

    void Show();

    void Hide();

    void Destroy();
}
