using SkiaSharp;

namespace SlimeFarm.Desktop;

/// <summary>What a frame is drawn on before the window shows it.</summary>
abstract class Picture : IDisposable
{
    public abstract void Show(int width, int height, Action<SKCanvas> draw);

    /// <summary>Answers whether the display now decides how many frames there are.</summary>
    public virtual bool TrySetVerticalSync(bool on) => false;

    public virtual void Dispose() { }
}
