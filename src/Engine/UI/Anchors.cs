namespace SlimeFarm.Engine;

/// <summary>
/// The part of the parent that a control holds on to, from 0 (left, top) to 1 (right, bottom). Where both ends differ, the control
/// stretches with its parent.
/// </summary>
public readonly record struct Anchors(Vector2 Min, Vector2 Max)
{
    public static readonly Anchors TopLeft = At(0, 0);
    public static readonly Anchors Top = At(0.5f, 0);
    public static readonly Anchors TopRight = At(1, 0);
    public static readonly Anchors Left = At(0, 0.5f);
    public static readonly Anchors Center = At(0.5f, 0.5f);
    public static readonly Anchors Right = At(1, 0.5f);
    public static readonly Anchors BottomLeft = At(0, 1);
    public static readonly Anchors Bottom = At(0.5f, 1);
    public static readonly Anchors BottomRight = At(1, 1);

    /// <summary>The whole parent, less the control's margin.</summary>
    public static readonly Anchors Fill = new(Vector2.Zero, Vector2.One);

    /// <summary>As wide as the parent, at its upper edge, middle or lower edge.</summary>
    public static readonly Anchors TopEdge = new(Vector2.Zero, Vector2.UnitX);
    public static readonly Anchors MiddleRow = new(new(0, 0.5f), new(1, 0.5f));
    public static readonly Anchors BottomEdge = new(Vector2.UnitY, Vector2.One);

    /// <summary>As high as the parent, at its left or right edge.</summary>
    public static readonly Anchors LeftEdge = new(Vector2.Zero, Vector2.UnitY);
    public static readonly Anchors RightEdge = new(Vector2.UnitX, Vector2.One);

    public static Anchors At(float x, float y) => new(new(x, y), new(x, y));

    public bool StretchesX => Min.X != Max.X;

    public bool StretchesY => Min.Y != Max.Y;
}
