using SkiaSharp;

namespace SlimeFarm.Engine;

/// <summary>
/// A text set in lines and ready to be drawn again and again. Lines break at spaces only and are evened out, so that no word stands
/// alone; what does not fit into the allowed lines is cut with three dots.
/// </summary>
public sealed class TextLayout : IDisposable
{
    readonly List<Letter> _letters;
    readonly List<Line> _lines;
    readonly List<(SKTextBlob Blob, Color? Color)> _pieces = [];

    internal TextLayout(List<Letter> letters, List<Line> lines, float align, bool isCut)
    {
        _letters = letters;
        _lines = lines;
        IsCut = isCut;
        foreach (var line in lines)
            Size = new Vector2(Math.Max(Size.X, line.Width), line.Top + line.Height);
        for (var i = 0; i < lines.Count; i++)
            lines[i] = lines[i] with { X = (Size.X - lines[i].Width) * align };
        BuildPieces();
    }

    public Vector2 Size { get; }

    public int LineCount => _lines.Count;

    /// <summary>How many letters a typewriter has to type.</summary>
    public int LetterCount => _letters.Count;

    /// <summary>Some of the text did not fit.</summary>
    public bool IsCut { get; }

    /// <summary>Sets a text. <paramref name="align"/> is 0 for left, 0.5 for centred and 1 for right lines.</summary>
    public static TextLayout Create(
        string text, in TextStyle style, float maxWidth = float.PositiveInfinity, int maxLines = int.MaxValue, float align = 0,
        bool rich = true) =>
        new TextSetter(text, style, rich).Set(maxWidth, maxLines, align);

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

    void BuildPieces()
    {
        using var builder = new SKTextBlobBuilder();
        foreach (var color in _letters.Select(l => l.Color).Distinct())
        {
            foreach (var line in _lines)
                AddRuns(builder, line, color);
            if (builder.Build() is { } blob)
                _pieces.Add((blob, color));
        }
    }

    void AddRuns(SKTextBlobBuilder builder, in Line line, Color? color)
    {
        for (var first = line.First; first < line.End;)
        {
            var (font, last) = (_letters[first].Font, first + 1);
            while (last < line.End && _letters[last].Font == font && _letters[last].Color == _letters[first].Color)
                last++;
            if (_letters[first].Color == color)
                AddRun(builder, line, first, last);
            first = last;
        }
    }

    void AddRun(SKTextBlobBuilder builder, in Line line, int first, int last)
    {
        var glyphs = new ushort[last - first];
        var places = new float[last - first];
        for (var i = first; i < last; i++)
            (glyphs[i - first], places[i - first]) = (_letters[i].Glyph, line.X + _letters[i].X);
        builder.AddHorizontalRun(glyphs, _letters[first].Font, places, line.Baseline);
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
