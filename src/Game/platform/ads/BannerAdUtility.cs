namespace SlimeFarm;

/// <summary>The room that a banner takes, in the units of a canvas. All of a window is safe to draw on, so nothing adds to it.</summary>
public static class BannerAdUtility
{
    public static float GetBannerHeightInCanvas(IBannerAd? bannerView, UiCanvas canvas)
    {
        if (bannerView == null)
            return 0;
        var scale = 1 / canvas.Density;
        var height = bannerView.HeightInPixels * scale;
        Log.Info($"Banner Height in Pixels: {bannerView.HeightInPixels}");
        Log.Info($"Canvas Scale: {scale} , Banner Height in Canvas: {height}");
        return height;
    }

    public static float GetTopBannerOffset(IBannerAd? bannerView, UiCanvas canvas) => GetBannerHeightInCanvas(bannerView, canvas);

    public static float GetBottomBannerOffset(IBannerAd? bannerView, UiCanvas canvas) => GetBannerHeightInCanvas(bannerView, canvas);
}
