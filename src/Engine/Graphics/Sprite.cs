using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// A picture. All lengths are picture pixels with y pointing down from the upper left corner of the untrimmed
/// picture; <see cref="Pivot"/> is the point that lies on the object's origin.
/// </summary>
public sealed class Sprite
{
    /// <summary>Folder and file name, without ending: "Slime/BabyYellow".</summary>
    public required string Key { get; init; }

    /// <summary>Size of the whole picture.</summary>
    public required SKSizeI Size { get; init; }

    /// <summary>The part that has pixels; empty margins are cut off.</summary>
    public SKRectI Visible { get; init; }

    public required Vector2 Pivot { get; init; }

    /// <summary>Picture pixels in one world unit.</summary>
    public required float PixelsPerUnit { get; init; }

    /// <summary>Width of the line on the ground on which the thing stands, in pixels; 0 for none.</summary>
    public float Footprint { get; init; }

    /// <summary>Box around the pixels that can be seen, for hit boxes.</summary>
    public required SKRectI Opaque { get; init; }

    /// <summary>Parts that keep their size when the picture is stretched: left, top, right, bottom.</summary>
    public SKRectI Border { get; init; }

    public IReadOnlyDictionary<string, Anchor> Anchors { get; init; } = EmptyAnchors;

    /// <summary>The pixels of a baked picture.</summary>
    public PackedPixels? Packed { get; init; }

    /// <summary>The pixels of any other.</summary>
    public LoosePicture? Loose { get; init; }

    static readonly Dictionary<string, Anchor> EmptyAnchors = [];

    internal SpritePixels Pixels => field ??= new SpritePixels(this);

    /// <summary>Size in world units.</summary>
    public Vector2 WorldSize => new Vector2(Size.Width, Size.Height) / PixelsPerUnit;

    /// <summary>
    /// How much room the thing itself takes, in world units: the part between its borders, or else its stand on the ground up to its top.
    /// </summary>
    public Vector2 BodySize => (Border == default && Footprint > 0
        ? new Vector2(Footprint, Pivot.Y - Opaque.Top)
        : new Vector2(Size.Width - Border.Left - Border.Right, Size.Height - Border.Top - Border.Bottom)) / PixelsPerUnit;

    /// <summary>The box around the pixels that can be seen, in the object's space.</summary>
    public Bounds OpaqueBounds => new(ToLocal(new(Opaque.Left, Opaque.Bottom)), ToLocal(new(Opaque.Right, Opaque.Top)));

    /// <summary>A picture pixel as a point in the object's space: world units, y up, measured from the pivot.</summary>
    public Vector2 ToLocal(Vector2 pixel) => new Vector2(pixel.X - Pivot.X, Pivot.Y - pixel.Y) / PixelsPerUnit;

    /// <summary>The named place in the object's space; its origin when the picture has none.</summary>
    public Vector2 AnchorAt(string name) => Anchors.TryGetValue(name, out var anchor) ? ToLocal(anchor.Point) : Vector2.Zero;
}

/// <summary>A named place in a picture (a seat, a door, a lamp) with a reach, in picture pixels.</summary>
public readonly record struct Anchor(Vector2 Point, float Radius);
