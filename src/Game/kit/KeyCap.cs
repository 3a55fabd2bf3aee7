using SkiaSharp;

namespace SlimeFarm;

/// <summary>A key of the keyboard, as a small picture beside the words that say what it does.</summary>
public sealed class KeyCap : Row
{
    const float Corner = 10, Rim = 3, Outline = 2;

    static readonly SKPaint Side = Brush.Fill(Theme.CapEdge), Top = Brush.Fill(Theme.White);

    readonly Text _name;

    public KeyCap(string name)
    {
        (Height, Padding, Align) = (40, new Edges(12, 0, 12, Rim), Align.Center);
        _name = Add(new Text(name) { Style = Theme.Caption with { Weight = FontWeight.ExtraBold }, Color = Theme.Ink });
    }

    public string Value
    {
        get => _name.Value;
        set => _name.Value = value;
    }

    protected override void Draw(SKCanvas canvas)
    {
        canvas.DrawRoundRect(0, 0, Size.X, Size.Y, Corner, Corner, Side);
        canvas.DrawRoundRect(
            Outline, Outline, Size.X - 2 * Outline, Size.Y - Rim - 2 * Outline, Corner - Outline, Corner - Outline, Top);
    }
}
