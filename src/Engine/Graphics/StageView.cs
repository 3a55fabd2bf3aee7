using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>Draws the whole stage as a camera sees it, in the light of the moment.</summary>
public static class StageView
{
    /// <summary>Fills the canvas, a picture of so many pixels.</summary>
    /// <param name="canvas">What to draw on.</param>
    /// <param name="pixelSize">Of the picture.</param>
    /// <param name="camera">What is seen.</param>
    /// <param name="hasUnlit">Also the layers that no light falls on: words and signs.</param>
    public static void Draw(SKCanvas canvas, Vector2 pixelSize, Camera camera, bool hasUnlit = true)
    {
        var restore = canvas.Save();
        var stage = new StageCanvas(canvas, camera.WorldToPixels(pixelSize), camera.IsZooming);
        var view = Bounds.Around(camera.Position, pixelSize / stage.WorldToPixels.M11);
        var next = DrawLayers(stage, view, 0, SortingLayers.FirstOnGround);
        StageLight.DrawOnScenery(stage, pixelSize);
        next = DrawLayers(stage, view, next, SortingLayers.FirstUnlit);
        StageLight.DrawOnThings(stage, pixelSize);
        if (hasUnlit)
            DrawLayers(stage, view, next, int.MaxValue);
        canvas.RestoreToCount(restore);
    }

    internal static void Reset()
    {
        DrawingOrder.Reset();
        StageLight.Reset();
        StageHits.Reset();
        LoosePicture.Reset();
        Silhouette.Reset();
    }

    /// <summary>Goes on in the drawing order until it meets a layer; answers where it has stopped.</summary>
    static int DrawLayers(in StageCanvas stage, in Bounds view, int next, int endLayer)
    {
        var renderers = DrawingOrder.Current;
        for (; next < renderers.Count && renderers[next].StageLayer < endLayer; next++)
        {
            if (renderers[next].Bounds.Touches(view))
                renderers[next].Draw(stage);
        }
        return next;
    }
}
