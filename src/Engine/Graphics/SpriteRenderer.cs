using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>Draws a picture at its object's place, standing on the picture's origin.</summary>
public sealed class SpriteRenderer : StageRenderer
{
    public const string FaceAnchor = "face";

    /// <summary>An anchor with this radius holds a face in its true size.</summary>
    const float FaceRadius = 10;

    Vector2? _drawnSize;

    /// <summary>None draws nothing.</summary>
    public Sprite? Sprite { get; set; }

    /// <summary>Laid on the picture's anchor "face"; it moves and fades with the picture but keeps its own colours.</summary>
    public Sprite? Face { get; set; }

    public Color Tint { get; set; } = Color.White;

    public float Alpha
    {
        get => Tint.A;
        set => Tint = Tint with { A = value };
    }

    public bool FlipX { get; set; }

    public bool FlipY { get; set; }

    public SpriteMode Mode { get; set; }

    /// <summary>The drawn size in units, for tiled and sliced pictures.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    /// <summary>Set by animations.</summary>
    public Pose Pose { get; set; } = Pose.Rest;

    public SpriteEffects Effects { get; } = new();

    /// <summary>The picture's box in the world, whatever its pose is; a point without a picture.</summary>
    public override Bounds Bounds
    {
        get
        {
            if (Sprite == null)
                return new Bounds(Transform.Position, Transform.Position);
            var box = Box(Sprite);
            var local = new Bounds(
                new Vector2(box.Left, -box.Bottom) / Sprite.PixelsPerUnit, new Vector2(box.Right, -box.Top) / Sprite.PixelsPerUnit);
            return local.Through(Flip * Transform.World);
        }
    }

    Matrix3x2 Flip => Matrix3x2.CreateScale(FlipX ? -1 : 1, FlipY ? -1 : 1);

    protected internal override void Draw(in StageCanvas stage)
    {
        if (Sprite is not { } sprite)
            return;
        var toWorld = Transform.World;
        var size = Transform.WorldScale;
        var isResized = Mode == SpriteMode.Simple ? Vector2.Abs(size) != Vector2.One : _drawnSize is { } before && before != size;
        var isMoving = Pose != Pose.Rest || isResized || stage.IsZooming; // a copy for each size would be too many
        _drawnSize = size;
        if (Pose != Pose.Rest)
            toWorld = Pose.Matrix * toWorld;
        if (FlipX || FlipY)
            toWorld = Flip * toWorld;
        if (Effects.TryBend(Clocks.Scaled.Now, out var bend))
            (toWorld, isMoving) = (bend * toWorld, true);
        stage.Enter(Matrix3x2.CreateScale(1 / sprite.PixelsPerUnit, -1 / sprite.PixelsPerUnit) * toWorld);
        var box = Box(sprite);
        Effects.Draw(stage.Canvas, sprite, box, Tint * Pose.Tint, Mode, isMoving: isMoving);
        if (Face != null && FaceBox(sprite, Face, box) is { } place)
            Effects.DrawFaded(stage.Canvas, Face, place);
    }

    /// <summary>Where a face lies on a picture that fills the box; none when the picture has no place for one.</summary>
    internal static SKRect? FaceBox(Sprite sprite, Sprite face, SKRect box)
    {
        if (!sprite.Anchors.TryGetValue(FaceAnchor, out var anchor))
            return null;
        var scale = box.Width / sprite.Size.Width;
        var size = new Vector2(face.Size.Width, face.Size.Height) * (scale * anchor.Radius / FaceRadius);
        var corner = new Vector2(box.Left, box.Top) + anchor.Point * scale - size / 2;
        return SKRect.Create(corner.X, corner.Y, size.X, size.Y);
    }

    /// <summary>The drawn box in picture pixels around the origin, y down.</summary>
    SKRect Box(Sprite sprite)
    {
        var size = new Vector2(sprite.Size.Width, sprite.Size.Height);
        var drawn = Mode == SpriteMode.Simple ? size : Size * sprite.PixelsPerUnit;
        var corner = -sprite.Pivot / size * drawn;
        return SKRect.Create(corner.X, corner.Y, drawn.X, drawn.Y);
    }
}
