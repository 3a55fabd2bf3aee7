using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>A short text on the stage, centred on its object: what was earned, what somebody says.</summary>
public sealed class StageText : StageRenderer
{
    const float PixelsPerUnit = 200;
    const int MostRecent = 512;

    static readonly SKPaint Fill = new() { IsAntialias = true };
    static readonly SKPaint Edge = new() { IsAntialias = true, IsStroke = true, StrokeJoin = SKStrokeJoin.Round };

    /// <summary>Letters and edge fade as one picture, or the dark edge would shine through the letters.</summary>
    static readonly SKPaint Veil = new();

    /// <summary>The farm says the same few things again and again.</summary>
    static readonly Dictionary<(string Text, TextStyle Style, float Width), TextLayout> Recent = [];

    TextLayout? _layout;
    string _text = "";

    /// <summary>Shown letter by letter as it is: tags have no meaning here.</summary>
    public string Text
    {
        get => _text;
        set
        {
            if (_text == value)
                return;
            _text = value;
            _layout = null;
        }
    }

    /// <summary>Pixels of the 1920 × 1080 picture.</summary>
    public float FontSize { get; init; } = 26;

    public FontWeight Weight { get; init; } = FontWeight.Bold;

    /// <summary>Longer texts take more lines.</summary>
    public float LargestWidth { get; init; } = 260;

    public Color Color { get; set; } = Color.White;

    /// <summary>A line around the letters, so that they can be read on any ground; clear for none.</summary>
    public Color EdgeColor { get; set; } = Color.Hex("#4A3658");

    /// <summary>Width and height of the text in units, for boxes around it.</summary>
    public Vector2 Size => Layout.Size / PixelsPerUnit;

    public override Bounds Bounds => Bounds.Around(Vector2.Zero, Size).Through(Transform.World);

    float EdgeWidth => FontSize / 4;

    TextLayout Layout => _layout ??= Set(_text, new TextStyle(FontSize, Weight), LargestWidth);

    protected internal override void Draw(in StageCanvas stage)
    {
        if (_text == "" || Color.A <= 0)
            return;
        stage.Enter(Matrix3x2.CreateScale(1 / PixelsPerUnit, -1 / PixelsPerUnit) * Transform.World);
        var isFading = Color.A < 1 && EdgeColor.A > 0;
        if (isFading)
        {
            Veil.ColorF = Color.White.Fade(Color.A);
            var box = SKRect.Create(Layout.Size.X / -2, Layout.Size.Y / -2, Layout.Size.X, Layout.Size.Y);
            box.Inflate(EdgeWidth, EdgeWidth);
            stage.Canvas.SaveLayer(box, Veil);
        }
        DrawLetters(stage.Canvas, isFading ? Color with { A = 1 } : Color);
        if (isFading)
            stage.Canvas.Restore();
    }

    void DrawLetters(SKCanvas canvas, Color color)
    {
        var corner = Layout.Size / -2;
        if (EdgeColor.A > 0)
        {
            Edge.StrokeWidth = EdgeWidth;
            Edge.ColorF = EdgeColor;
            Layout.Draw(canvas, corner.X, corner.Y, Edge);
        }
        Fill.ColorF = color;
        Layout.Draw(canvas, corner.X, corner.Y, Fill);
    }

    static TextLayout Set(string text, in TextStyle style, float width)
    {
        if (Recent.TryGetValue((text, style, width), out var layout))
            return layout;
        if (Recent.Count == MostRecent)
            Recent.Clear();
        return Recent[(text, style, width)] = TextLayout.Create(text, style, width, align: 0.5f, rich: false);
    }
}
