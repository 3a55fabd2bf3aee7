using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>A text in the interface. It wraps where its room ends; nothing is set again while text and room stay the same.</summary>
public class Text : Control
{
    static readonly SKPaint Paint = new() { IsAntialias = true };
    static readonly SKPaint HaloPaint = new()
    {
        IsAntialias = true,
        IsStroke = true,
        StrokeJoin = SKStrokeJoin.Round,
    };

    string _value;
    TextStyle _style = new(22);
    Align _align;
    int _maxLines = int.MaxValue;
    bool _rich = true;
    TextLayout? _layout;

    /// <summary>The width that the layout was set for; none when it has to be set anew.</summary>
    float? _layoutFor;

    public Text(string value = "") => _value = value;

    public string Value
    {
        get => _value;
        set => Reset(ref _value, value);
    }

    public TextStyle Style
    {
        get => _style;
        set => Reset(ref _style, value);
    }

    /// <summary>Place of the lines in the control's width.</summary>
    public Align Align
    {
        get => _align;
        set => Reset(ref _align, value);
    }

    /// <summary>What does not fit into so many lines is cut with three dots.</summary>
    public int MaxLines
    {
        get => _maxLines;
        set => Reset(ref _maxLines, value);
    }

    /// <summary>False for what players typed: every letter is drawn as it stands, tags too.</summary>
    public bool Rich
    {
        get => _rich;
        set => Reset(ref _rich, value);
    }

    public Color Color { get; set; } = Color.Black;

    /// <summary>Width of a rim around the letters, for texts on pictures.</summary>
    public float Halo { get; set; }

    public Color HaloColor { get; set; } = Color.White;

    /// <summary>Draws only so many letters; the text takes its whole room all the same.</summary>
    public int ShownLetters { get; set; } = int.MaxValue;

    /// <summary>The text as it is set now.</summary>
    public TextLayout Layout => Set(_layoutFor ?? (Size.X > 0 ? Size.X : MaxWidth));

    protected override bool FadesItself => true;

    protected override Vector2 MeasureContent(float maxWidth) => Set(maxWidth).Size;

    protected override void Draw(SKCanvas canvas)
    {
        if (_value.Length == 0 || ShownLetters <= 0)
            return;
        var layout = Set(Size.X);
        var x = _align switch
        {
            Align.Center => (Size.X - layout.Size.X) / 2,
            Align.End => Size.X - layout.Size.X,
            _ => 0,
        };
        if (Halo > 0)
        {
            HaloPaint.StrokeWidth = Halo * 2;
            HaloPaint.ColorF = HaloColor.Fade(Alpha);
            layout.Draw(canvas, x, 0, HaloPaint);
        }
        Paint.ColorF = Color.Fade(Alpha);
        if (ShownLetters < layout.LetterCount)
            layout.Draw(canvas, x, 0, Paint, ShownLetters);
        else
            layout.Draw(canvas, x, 0, Paint);
    }

    void Reset<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        _layoutFor = null;
        InvalidateLayout();
    }

    /// <summary>A layout for one width serves all widths from its own up to that one: the lines would be the same.</summary>
    TextLayout Set(float width)
    {
        if (_layout != null && (width == _layoutFor || width <= _layoutFor && width >= _layout.Size.X - 0.01f))
            return _layout;
        _layoutFor = width;
        var align = _align switch { Align.Center => 0.5f, Align.End => 1, _ => 0 };
        return (_layout ??= new TextLayout()).Set(_value, _style, width, _maxLines, align, _rich);
    }
}
