using SkiaSharp;

namespace SlimeFarm;

/// <summary>The little sky and meadow behind a picture on a card. What cannot be had yet is a shadow with a lock.</summary>
public class Well : Control
{
    readonly Image _lock;
    bool _isLocked;

    public Well(string? picture = null, float room = 8)
    {
        Size = new Vector2(128, 102);
        Picture = Add(new Image(picture) { Anchors = Anchors.Fill, Margin = room });
        _lock = Add(new Image("UI/lock")
        {
            Size = new Vector2(46), Anchors = Anchors.BottomRight, Position = new Vector2(3), Visible = false,
        });
    }

    public Image Picture { get; }

    /// <summary>Frame in the colour of a rarity.</summary>
    public Color? Frame { get; set; }

    public float FrameWidth { get; init; } = 4;

    public bool IsLocked
    {
        get => _isLocked;
        set
        {
            _isLocked = _lock.Visible = value;
            Picture.Silhouette = value ? Theme.FlatIcon : null;
        }
    }

    /// <summary>A lock on a picture that can still be seen.</summary>
    public bool ShowsLock
    {
        set => _lock.Visible = value;
    }

    /// <summary>Sold out, or short of something.</summary>
    public bool IsPale
    {
        set
        {
            if (value)
                AllInOneShaderUtil.Pale(Picture.Effects, true);
            else
                Picture.ClearEffects();
        }
    }

    protected override void Draw(SKCanvas canvas) =>
        CachedDrawing.Draw(canvas, new Shape(Size, _isLocked, Frame, FrameWidth), new SKRect(0, 0, Size.X, Size.Y), Paint);

    static void Paint(SKCanvas canvas, Shape shape)
    {
        var box = new SKRect(0, 0, shape.Size.X, shape.Size.Y);
        var corner = Theme.WellCorner;
        if (shape.Frame is { } frame)
        {
            Brush.Box(canvas, box, corner, Brush.Fill(frame));
            (box, corner) = (Brush.Inset(box, shape.FrameWidth), corner - shape.FrameWidth / 2);
        }
        Brush.Box(canvas, box, corner, shape.IsLocked ? Brush.Fill(Theme.LockedWell) : Theme.Well.Over(box));
    }

    readonly record struct Shape(Vector2 Size, bool IsLocked, Color? Frame, float FrameWidth);
}
