using SkiaSharp;

namespace SlimeFarm;

/// <summary>Takes small square pictures of the farm. At its plain setting they are as high as the player's view, however that has grown.</summary>
public sealed class ThumbnailCamera(Camera main)
{
    public const int Side = 512, PlainPpu = 800;

    readonly Camera _camera = new();

    /// <summary>The more, the nearer.</summary>
    public int AssetsPPU { get; set; } = PlainPpu;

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

    public Texture Render() => Texture.Paint(Side, Side, Draw);

    /// <summary>The scenery ends where the player's view does; from far away there is a mount around it.</summary>
    void Draw(SKCanvas canvas)
    {
        (_camera.Position, _camera.Field, _camera.IsZooming) = (Position, Field, true);
        var seen = main.Size / Field * Side / 2;
        var middle = new Vector2(Side / 2) + (main.Position - Position) / Field * new Vector2(Side, -Side);
        canvas.Clear(Theme.Idle);
        canvas.ClipRect(new SKRect(middle.X - seen.X, middle.Y - seen.Y, middle.X + seen.X, middle.Y + seen.Y));
        StageView.Draw(canvas, new Vector2(Side), _camera);
    }
}
