namespace SlimeFarm;

/// <summary>
/// The measures of the farm in a view of some width. Heights count from the lane: behind it lie the beds and the terrace with the houses,
/// before it the lawn, which gets deeper as the camera draws back.
/// </summary>
public readonly record struct Yard(float Width)
{
    public const float BackFence = 1.3f, Terrace = 1.1f;

    /// <summary>Where the lawn begins, before the lane.</summary>
    public const float LawnStart = -0.35f;

    /// <summary>What moves about gets no smaller than this, however far back it goes.</summary>
    public const float LeastScale = 0.8f;

    const float NarrowestView = 8, BesideGround = 0.8f;

    /// <summary>The width for which texts and the front edge are drawn.</summary>
    const float PlainWidth = 9.6f;

    public float Height => Width * 9 / 16;

    /// <summary>The back fence keeps its place on the screen.</summary>
    public float LowerEdge => BackFence - 0.57f * Height;

    public float LawnEnd => LowerEdge + 0.1f * Height;

    /// <summary>How much larger something must be to keep its size on the screen.</summary>
    public float Zoom => Width / PlainWidth;

    /// <summary>The view that shows all of a ground.</summary>
    public static Yard Around(int groundSize) => new(Math.Max(NarrowestView, groundSize + BesideGround));

    /// <summary>Nearer is larger.</summary>
    public static float ScaleAt(float y) => 1 - 0.18f * y;
}
