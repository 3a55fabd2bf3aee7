using SkiaSharp;

namespace SlimeFarm;

/// <summary>The last picture of a scene that ends. It lies over the next one until that stands, and then fades away.</summary>
public sealed class Curtain : Control
{
    const float FadeSeconds = 0.4f;

    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    SKImage? _picture;
    bool _isClosed;

    public Curtain() => (Name, Anchors) = ("Curtain", Anchors.Fill);

    /// <summary>Where the scene is about to end. A closed curtain keeps its picture: behind it there is nothing worth seeing.</summary>
    public void Close()
    {
        if (_isClosed)
            return;
        TakeDown();
        _picture = Paint();
        (_isClosed, Alpha) = (true, 1);
        Ui.Main.Children.Insert(0, this);
    }

    public void Open()
    {
        if (!_isClosed)
            return;
        _isClosed = false;
        this.FadeTo(0, FadeSeconds).OnComplete(TakeDown);
    }

    protected override void Draw(SKCanvas canvas) => canvas.DrawImage(_picture, new SKRect(0, 0, Size.X, Size.Y), Smooth);

    void TakeDown()
    {
        Remove();
        _picture?.Dispose();
        _picture = null;
    }

    /// <summary>At once: a recorded drawing would change with the light that it was drawn in.</summary>
    static SKImage Paint()
    {
        using var surface = SKSurface.Create(new SKImageInfo((int)Screen.Size.X, (int)Screen.Size.Y));
        StageView.Draw(surface.Canvas, Screen.Size, Services.Get<ManagerCamera>().MainCamera);
        return surface.Snapshot();
    }
}
