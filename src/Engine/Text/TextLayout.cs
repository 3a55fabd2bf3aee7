using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// A text set in lines and ready to be drawn again and again. Lines break at spaces only and are evened out, so that no word stands
/// alone; what does not fit into the allowed lines is cut with three dots.
/// </summary>
public sealed class TextLayout : IDisposable
{
    static readonly SKTextBlobBuilder Builder = new();

    readonly List<Letter> _letters = [];
    readonly List<Line> _lines = new(1);
    readonly List<(SKTextBlob Blob, Color? Color)> _pieces = new(1);

    public Vector2 Size { get; private set; }

    public int LineCount => _lines.Count;

    /// <summary>How many letters a typewriter has to type.</summary>
    public int LetterCount => _letters.Count;

    /// <summary>Some of the text did not fit.</summary>
    public bool IsCut { get; private set; }

    /// <summary>Sets a text. <paramref name="align"/> is 0 for left, 0.5 for centred and 1 for right lines.</summary>
    public static TextLayout Create(
        string text, in TextStyle style, float maxWidth = float.PositiveInfinity, int maxLines = int.MaxValue, float align = 0,
        bool rich = true) =>
        new TextLayout().Set(text, style, maxWidth, maxLines, align, rich);

    /// <summary>Sets another text in the room of the last one: a number that runs is set anew in every frame.</summary>
    internal TextLayout Set(string text, in TextStyle style, float maxWidth, int maxLines, float align, bool rich)
    {
        Dispose();
        IsCut = new TextSetter(_letters, style).Read(text, rich).Set(_lines, maxWidth, maxLines);
        Size = default;
        foreach (var line in _lines)
            Size = new Vector2(Math.Max(Size.X, line.Width), line.Top + line.Height);
        for (var i = 0; i < _lines.Count; i++)
            _lines[i] = _lines[i] with { X = (Size.X - _lines[i].Width) * align };
        foreach (var letter in _letters)
        {
            if (!HasPiece(letter.Color))
                AddPiece(letter.Color);
        }
        return this;
    }

    /// <summary>Draws the text with its upper left corner at the point. Parts with a colour of their own keep it.</summary>
    public void Draw(SKCanvas canvas, float x, float y, SKPaint paint)
    {
        SKColorF normal = paint.ColorF;
        foreach (var (blob, color) in _pieces)
        {
            if (color is { } own)
                paint.ColorF = own.Fade(normal.Alpha);
            canvas.DrawText(blob, x, y, paint);
            if (color != null)
                paint.ColorF = normal;
        }
    }

    /// <summary>Draws only the first letters, for texts that appear as if typed.</summary>
    public void Draw(SKCanvas canvas, float x, float y, SKPaint paint, int letters)
    {
        foreach (var line in _lines)
        {
            if (letters <= line.First)
                return;
            var right = letters >= line.End ? Size.X + line.Height : line.X + _letters[letters].X;
            canvas.Save();
            canvas.ClipRect(new SKRect(x - line.Height, y + line.Top, x + right, y + line.Top + line.Height));
            Draw(canvas, x, y, paint);
            canvas.Restore();
        }
    }

    /// <summary>Where a caret before this character of the text stands; for texts of one line.</summary>
    public float CaretAt(int character)
    {
        foreach (var letter in _letters)
        {
            if (letter.Source >= character)
                return letter.X;
        }
        return Size.X;
    }

    /// <summary>The character before which a click at x puts the caret; for texts of one line.</summary>
    public int CharacterAt(float x, int length)
    {
        foreach (var letter in _letters)
        {
            if (x < letter.X + letter.Width / 2)
                return letter.Source;
        }
        return length;
    }

    public void Dispose()
    {
        foreach (var (blob, _) in _pieces)
            blob.Dispose();
        _pieces.Clear();
    }

    bool HasPiece(Color? color)
    {
        foreach (var piece in _pieces)
        {
            if (piece.Color == color)
                return true;
        }
        return false;
    }

    void AddPiece(Color? color)
    {
        foreach (var line in _lines)
            AddRuns(line, color);
        if (Builder.Build() is { } blob)
            _pieces.Add((blob, color));
    }

    void AddRuns(in Line line, Color? color)
    {
        for (var first = line.First; first < line.End;)
        {
            var (font, last) = (_letters[first].Font, first + 1);
            while (last < line.End && _letters[last].Font == font && _letters[last].Color == _letters[first].Color)
                last++;
            if (_letters[first].Color == color)
                AddRun(line, first, last);
            first = last;
        }
    }

    void AddRun(in Line line, int first, int last)
    {
        var run = Builder.AllocateRawHorizontalRun(_letters[first].Font, last - first, line.Baseline);
        for (var i = first; i < last; i++)
            (run.Glyphs[i - first], run.Positions[i - first]) = (_letters[i].Glyph, line.X + _letters[i].X);
    }

    /// <summary>One drawn letter: its place in the text as written and its x within the line.</summary>
    internal readonly record struct Letter(int Source, int Code, ushort Glyph, SKFont Font, Color? Color, float Width, float X = 0)
    {
        public bool IsSpace => Code == ' ';

        public bool IsBreak => Code == '\n';
    }

    /// <summary>The letters from <c>First</c> up to <c>End</c> on one line.</summary>
    internal readonly record struct Line(int First, int End, float Width, float Top, float Height, float Baseline, float X = 0);
}
