using SkiaSharp;

namespace SlimeFarm;

/// <summary>Where the arrow of a tooltip points.</summary>
public enum TipArrow { None, Up, Down, Left, Right }

/// <summary>A dark box with a title, a description and whatever else is added below them.</summary>
public class Tooltip : Column
{
    /// <summary>Longer descriptions take more lines.</summary>
    public const float Widest = 360;

    const float Room = 40;
    const float ArrowLength = 13;

    readonly Text _title;
    readonly Text _description;

    public Tooltip(string title = "", string description = "")
    {
        Padding = new Edges(24, 14);
        MaxWidth = Widest;
        _title = Add(new Text { Style = new TextStyle(22, FontWeight.ExtraBold, 32), Color = Theme.White });
        _description = Add(new Text { Style = Theme.Caption, Color = Theme.InkGlassText });
        Set(title, description);
    }

    public TipArrow Arrow { get; set; }

    /// <summary>An empty text takes no room.</summary>
    public void Set(string title, string description)
    {
        (_title.Value, _title.Visible) = (title, title != "");
        (_description.Value, _description.Visible) = (description, description != "");
    }

    protected override float Bleed => Room;

    protected override void Draw(SKCanvas canvas) =>
        CachedDrawing.Draw(canvas, new Shape(Size, Arrow), new SKRect(-Room, -Room, Size.X + Room, Size.Y + Room), Paint);

    static void Paint(SKCanvas canvas, Shape shape)
    {
        var box = new SKRect(0, 0, shape.Size.X, shape.Size.Y);
        Brush.Shadow(canvas, box, Theme.TipCorner, 6, 10, 0.3f);
        Brush.Box(canvas, box, Theme.TipCorner, Brush.Fill(Theme.InkGlass));
        var (tip, degrees) = shape.Arrow switch
        {
            TipArrow.Up => (new SKPoint(box.MidX, box.Top), 0),
            TipArrow.Right => (new SKPoint(box.Right, box.MidY), 90),
            TipArrow.Down => (new SKPoint(box.MidX, box.Bottom), 180),
            TipArrow.Left => (new SKPoint(box.Left, box.MidY), 270),
            _ => (default, -1),
        };
        if (degrees < 0)
            return;
        canvas.RotateDegrees(degrees, tip.X, tip.Y);
        using var builder = new SKPathBuilder();
        builder.MoveTo(tip.X - 14, tip.Y + 1);
        builder.LineTo(tip.X, tip.Y - ArrowLength);
        builder.LineTo(tip.X + 14, tip.Y + 1);
        builder.Close();
        using var path = builder.Detach();
        using var paint = Brush.Fill(Theme.InkGlass);
        canvas.DrawPath(path, paint);
    }

    readonly record struct Shape(Vector2 Size, TipArrow Arrow);
}
