using SkiaSharp;

namespace SlimeFarm;

/// <summary>A sheet without a cap for questions and small windows; its close button sits half outside the upper right corner.</summary>
public class DialogFrame : Control
{
    readonly CloseButton _close;

    public DialogFrame()
    {
        Solid = IsFocusScope = true;
        _close = Add(new CloseButton { Anchors = Anchors.TopRight, Pivot = new Vector2(0.5f), Position = new Vector2(-14, 12) });
    }

    public Action? Closed
    {
        get => _close.Closed;
        set => _close.Closed = value;
    }

    protected override float Bleed => 124;

    /// <summary>A frame in the middle of the screen, with one thing below the other.</summary>
    public static DialogFrame Around(float width, params ReadOnlySpan<Control> rows)
    {
        var frame = new DialogFrame { Anchors = Anchors.Center, Width = width };
        var column = new Column { Anchors = Anchors.Fill, Padding = new Edges(40, 32, 40, 36), Spacing = 16, Align = Align.Stretch };
        frame.Add(column);
        foreach (var row in rows)
            column.Add(row);
        return frame;
    }

    protected override void Draw(SKCanvas canvas) => Sheet.Draw(canvas, Size);
}
