namespace SlimeFarm.Engine;

/// <summary>
/// Looks straight at the stage. However the window is shaped, the whole <see cref="Field"/> is in view; what is left over shows more of the
/// world. Screen points are window pixels, y down.
/// </summary>
public sealed class Camera
{
    /// <summary>The world point in the middle of the picture.</summary>
    public Vector2 Position { get; set; }

    /// <summary>The part of the world that is always in view.</summary>
    public Vector2 Field { get; set; } = new(9.6f, 5.4f);

    /// <summary>The field is on its way to another size: pictures need not be prepared for the present one.</summary>
    public bool IsZooming { get; set; }

    /// <summary>Width and height of what is in view now.</summary>
    public Vector2 Size => Screen.Size / PixelsPerUnit;

    public float PixelsPerUnit => ScaleOn(Screen.Size);

    public Vector2 ScreenToWorld(Vector2 pixel)
    {
        var fromMiddle = (pixel - Screen.Size / 2) / PixelsPerUnit;
        return Position + new Vector2(fromMiddle.X, -fromMiddle.Y);
    }

    public Vector2 WorldToScreen(Vector2 point) => Vector2.Transform(point, WorldToPixels(Screen.Size));

    /// <summary>(0, 0) is the lower left corner of the view, (1, 1) the upper right one.</summary>
    public Vector2 WorldToViewport(Vector2 point) => (point - Position) / Size + new Vector2(0.5f);

    public Vector2 ViewportToWorld(Vector2 point) => Position + (point - new Vector2(0.5f)) * Size;

    internal Matrix3x2 WorldToPixels(Vector2 picture)
    {
        var scale = ScaleOn(picture);
        return new Matrix3x2(scale, 0, 0, -scale, picture.X / 2 - Position.X * scale, picture.Y / 2 + Position.Y * scale);
    }

    float ScaleOn(Vector2 picture) => Math.Min(picture.X / Field.X, picture.Y / Field.Y);
}
