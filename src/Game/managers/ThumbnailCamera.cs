using SkiaSharp;

namespace SlimeFarm;

/// <summary>
/// Takes small square pictures of the farm, without the signs and words over it. At its plain setting they are as high as the player's
/// view, however that has grown.
/// </summary>
public sealed class ThumbnailCamera(Camera main)
{
    public const int Side = 512, PlainPpu = 800;

    const int LargestDrawn = 1440;

    static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    readonly Camera _camera = new();

    /// <summary>The more, the nearer. The scenery ends where the player's view does, so there is a farthest.</summary>
    public int AssetsPPU
    {
        get => Math.Max(field, FarthestPpu);
        set;
    } = PlainPpu;

    /// <summary>With it the picture is full to the edge of the player's view.</summary>
    public int FarthestPpu => (int)MathF.Ceiling(Unit * Side / Math.Min(main.Size.X, main.Size.Y));

    /// <summary>The world point in the middle of the picture. It stays where there is something to see.</summary>
    public Vector2 Position
    {
        get => Vector2.Clamp(field, main.Position - Leeway, main.Position + Leeway);
        set => field = Vector2.Clamp(value, main.Position - Leeway, main.Position + Leeway);
    }

    /// <summary>World units for one of those in which <see cref="AssetsPPU"/> counts.</summary>
    public float Unit => main.Size.Y * PlainPpu / Side;

    Vector2 Field => new(Unit * Side / AssetsPPU);

    Vector2 Leeway => Vector2.Max(Vector2.Zero, main.Size - Field) / 2;

    /// <summary>Drawn as large as the window and then shrunk: the farm's pictures are at hand in that size, and in no other.</summary>
    public Texture Render()
    {
        var side = Math.Clamp((int)Screen.Size.Y, Side, LargestDrawn);
        using var large = SKSurface.Create(new SKImageInfo(side, side, SKColorType.Bgra8888, SKAlphaType.Premul));
        (_camera.Position, _camera.Field, _camera.IsZooming) = (Position, Field, true);
        StageView.Draw(large.Canvas, new Vector2(side), _camera, hasUnlit: false);
        using var drawn = large.Snapshot();
        return Texture.Paint(Side, Side, canvas => canvas.DrawImage(drawn, SKRect.Create(Side, Side), Smooth));
    }
}
