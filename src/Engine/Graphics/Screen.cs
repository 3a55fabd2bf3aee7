namespace SlimeFarm.Engine;

/// <summary>The size of the window's picture in pixels, set by whoever owns the window.</summary>
public static class Screen
{
    /// <summary>The picture that all sizes of the interface refer to.</summary>
    public static readonly Vector2 Reference = new(1920, 1080);

    public static Vector2 Size { get; set; } = Reference;

    /// <summary>Window pixels per reference pixel, so that the whole reference picture finds room.</summary>
    public static float Scale => Math.Min(Size.X / Reference.X, Size.Y / Reference.Y);
}
