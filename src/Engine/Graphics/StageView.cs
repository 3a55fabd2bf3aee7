using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>Draws the whole stage as a camera sees it, in the light of the moment.</summary>
public static class StageView
{
    /// <summary>Fills the canvas, a picture of so many pixels.</summary>
    public static void Draw(SKCanvas canvas, Vector2 pixelSize, Camera camera)
    {
        var restore = canvas.Save();
        var stage = new StageCanvas(canvas, camera.WorldToPixels(pixelSize));
        var view = Bounds.Around(camera.Position, pixelSize / stage.WorldToPixels.M11);
        foreach (var renderer in DrawingOrder.Current)
        {
            if (renderer.Bounds.Touches(view))
                renderer.Draw(stage);
        }
        StageLight.Draw(stage, pixelSize);
        canvas.RestoreToCount(restore);
    }

    internal static void Reset()
    {
        DrawingOrder.Reset();
        StageLight.Reset();
        StageHits.Reset();
    }
}
