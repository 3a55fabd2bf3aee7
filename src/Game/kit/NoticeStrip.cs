using SkiaSharp;

namespace SlimeFarm;

/// <summary>What somebody says in passing: a milk strip as wide as its words. A portrait stands over its left end.</summary>
public class NoticeStrip : Row
{
    const float Room = 60;
    const float Lowest = 64;

    readonly Text _text = new() { Style = Theme.Notice, Color = Theme.Ink, MaxWidth = 496 };
    readonly Control? _portrait;

    public NoticeStrip(Control? portrait = null)
    {
        Align = Align.Center;
        Spacing = 26;
        Padding = new Edges(portrait == null ? 36 : 0, 0, 36, 0);
        if ((_portrait = portrait) != null)
            Add(portrait!);
        Add(_text);
        MinHeight = Lowest;
    }

    public string Value
    {
        get => _text.Value;
        set => _text.Value = value;
    }

    protected override float Bleed => Room;

    protected override Vector2 MeasureContent(float maxWidth)
    {
        var size = base.MeasureContent(maxWidth);
        return size with { Y = Math.Max(size.Y, SheetHeight) };
    }

    protected override void Draw(SKCanvas canvas)
    {
        var left = _portrait is { Visible: true } ? _portrait.Size.X * 0.55f : 0;
        var height = SheetHeight;
        canvas.Save();
        canvas.Translate(left, (Size.Y - height) / 2);
        Sheet.DrawStrip(canvas, new Vector2(Size.X - left, height));
        canvas.Restore();
    }

    float SheetHeight => Math.Max(Lowest, _text.Measure().Y + 36);
}
