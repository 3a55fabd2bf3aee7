using SkiaSharp;

namespace SlimeFarm;

/// <summary>What the finger points to: a control, or a thing on the farm.</summary>
/// <param name="Control">None for a thing.</param>
/// <param name="Thing">None for a control.</param>
/// <param name="Spot">Where to touch it, in parts of its size from the upper left corner.</param>
public readonly record struct TutorialTarget(Control? Control, StageObjectBase? Thing, Vector2 Spot)
{
    /// <summary>Nobody likes a finger in his face.</summary>
    static readonly Vector2[] Spots = [new(0.66f, 0.72f), new(0.3f, 0.72f), new(0.5f, 0.4f), new(0.88f, 0.5f), new(0.12f, 0.5f)];

    static readonly BoxCollider[] Hits = new BoxCollider[StageHits.Most];

    public bool IsThere => Control is { IsShown: true } || Thing is { IsValid: true };

    /// <summary>On the window, in its pixels.</summary>
    public SKRect Box => Control?.ScreenBounds ?? BoxOf(Thing!);

    /// <summary>Where the finger touches it, in pixels of the window.</summary>
    public Vector2 Touch => new Vector2(Box.Left, Box.Top) + Spot * new Vector2(Box.Width, Box.Height);

    /// <summary>A frame around it would lie on a sheet that is open beside the farm.</summary>
    public bool ReachesUnderSheet => Thing != null
        && (FindSheet(new Vector2(Box.Left, Box.MidY)) ?? FindSheet(new Vector2(Box.Right, Box.MidY))) != null;

    /// <summary>Off its middle, so that its name can be read.</summary>
    public static TutorialTarget At(Control control) => new(control, null, new Vector2(0.8f, 0.78f));

    /// <summary>For a place that only has to be found. It is the middle: whoever stands at the fence reaches beyond it.</summary>
    public static TutorialTarget At(StageObjectBase thing) => new(null, thing, new Vector2(0.5f, 0.72f));

    /// <summary>None when something else covers it.</summary>
    public static TutorialTarget? AtFreeSpotOf(StageObjectBase thing)
    {
        foreach (var spot in Spots)
        {
            var target = new TutorialTarget(null, thing, spot);
            var count = StageHits.At(thing.MainCamera.ScreenToWorld(target.Touch), Hits);
            if (count > 0 && Hits[count - 1] == thing.Viewer.Collider && FindCover(target.Touch) == null)
                return target;
        }
        return null;
    }

    /// <summary>The sheet that is open over a pixel of the window.</summary>
    public static SidePanel? FindSheet(Vector2 pixel) => FindCover(pixel)?.FindParent<SidePanel>();

    /// <summary>A page that is closing is as good as gone.</summary>
    static Control? FindCover(Vector2 pixel) =>
        Ui.Hit(pixel) is { } cover && cover.FindParent<UIViewBase>() is not { IsShow: false } ? cover : null;

    static SKRect BoxOf(StageObjectBase thing)
    {
        var body = thing.Viewer.Renderer.Bounds;
        var (low, high) = (thing.MainCamera.WorldToScreen(body.Min), thing.MainCamera.WorldToScreen(body.Max));
        return new SKRect(low.X, high.Y, high.X, low.Y);
    }
}
