using SkiaSharp;

namespace SlimeFarm;

/// <summary>A small fact beside a name: how many are owned, how many are left.</summary>
public class Pill : Row
{
    static readonly SKPaint Paint = Brush.Fill(Theme.Pill);

    readonly Text _text;

    public Pill(string text = "")
    {
        Padding = new Edges(14, 2);
        _text = Add(new Text(text) { Style = Theme.Caption, Color = Theme.SoftInk });
    }

    public string Value
    {
        get => _text.Value;
        set => _text.Value = value;
    }

    protected override void Draw(SKCanvas canvas) => canvas.DrawRoundRect(0, 0, Size.X, Size.Y, Size.Y / 2, Size.Y / 2, Paint);
}
