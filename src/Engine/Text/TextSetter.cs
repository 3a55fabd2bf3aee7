using System.Runtime.InteropServices;
using System.Text;
using SkiaSharp;
using Letter = SlimeFarm.Engine.TextLayout.Letter;
using Line = SlimeFarm.Engine.TextLayout.Line;

namespace SlimeFarm.Engine;

/// <summary>Turns a text into letters and the letters into lines.</summary>
sealed class TextSetter
{
    /// <summary>From the middle of the capitals down to the baseline, per size: this centres Latin and Korean alike.</summary>
    const float MiddleToBaseline = 0.355f;

    readonly List<Letter> _letters;
    readonly TextStyle _style;

    public TextSetter(string text, in TextStyle style, bool rich)
    {
        (_style, _letters) = (style, new List<Letter>(text.Length));
        if (rich && text.Contains('<'))
            ReadTagged(text);
        else
            Read(text, 0, new RichText.Look(' ', style.Weight, style.Size, null));
    }

    public TextLayout Set(float maxWidth, int maxLines, float align)
    {
        maxWidth += 0.01f; // a text always fits into the width that it asked for
        var breaks = Break(maxWidth);
        var isCut = breaks.Count > maxLines;
        if (isCut)
            Cut(breaks, maxWidth, maxLines);
        else if (breaks.Count > 1)
            breaks = Break(EvenWidth(breaks));
        return new TextLayout(_letters, Place(breaks), align, isCut);
    }

    void ReadTagged(string text)
    {
        var looks = new Stack<RichText.Look>();
        looks.Push(new RichText.Look(' ', _style.Weight, _style.Size, null));
        for (var at = 0; at < text.Length;)
        {
            var tag = text[at] == '<' ? RichText.ReadTag(text.AsSpan(at), looks) : 0;
            if (tag == 0)
            {
                var next = text.IndexOf('<', at + 1);
                tag = (next < 0 ? text.Length : next) - at;
                Read(text.AsSpan(at, tag), at, looks.Peek());
            }
            at += tag;
        }
    }

    void Read(ReadOnlySpan<char> text, int source, in RichText.Look look)
    {
        foreach (var rune in text.EnumerateRunes())
        {
            if (!RichText.IsMark(rune.Value) && rune.Value != '\r')
                _letters.Add(Measure(rune, source, look));
            source += rune.Utf16SequenceLength;
        }
    }

    static Letter Measure(Rune rune, int source, in RichText.Look look)
    {
        if (rune.Value == '\n')
            return new Letter(source, '\n', 0, Fonts.Get(look.Weight, look.Size), look.Color, 0);
        var font = Fonts.For(rune, look.Weight, look.Size);
        var glyph = font.GetGlyph(rune.Value);
        return new Letter(source, rune.Value, glyph, font, look.Color, font.MeasureText(new ReadOnlySpan<ushort>(in glyph)));
    }

    /// <summary>Fills lines greedily up to a width. A word that is wider than a line is the only thing that breaks within.</summary>
    List<(int First, int End)> Break(float maxWidth)
    {
        var lines = new List<(int, int)>();
        var (first, space, width) = (0, -1, 0f);
        for (var i = 0; i < _letters.Count; i++)
        {
            var letter = _letters[i];
            if (letter.IsBreak)
            {
                lines.Add((first, i));
                (first, space, width) = (i + 1, -1, 0);
                continue;
            }
            if (letter.IsSpace)
                space = i;
            else if (width + letter.Width > maxWidth && i > first)
            {
                lines.Add((first, space < 0 ? i : space));
                first = space < 0 ? i : space + 1;
                (space, width) = (-1, WidthOf(first, i));
            }
            width += letter.Width;
        }
        lines.Add((first, _letters.Count));
        return lines;
    }

    /// <summary>The smallest width that needs no more lines and breaks no word.</summary>
    float EvenWidth(List<(int First, int End)> lines)
    {
        var high = 0.01f;
        foreach (var (first, end) in lines)
            high = Math.Max(high, WidthOf(first, end) + 0.01f);
        var low = Math.Min(LongestWord(), high);
        while (high - low > 2)
        {
            var middle = (low + high) / 2;
            if (Break(middle).Count > lines.Count)
                low = middle;
            else
                high = middle;
        }
        return high;
    }

    float LongestWord()
    {
        var (longest, word) = (0f, 0f);
        foreach (var letter in _letters)
        {
            word = letter.IsSpace || letter.IsBreak ? 0 : word + letter.Width;
            longest = Math.Max(longest, word);
        }
        return longest;
    }

    /// <summary>Ends the last allowed line with three dots, in place of whatever does not fit.</summary>
    void Cut(List<(int First, int End)> lines, float maxWidth, int maxLines)
    {
        lines.RemoveRange(maxLines, lines.Count - maxLines);
        var first = lines[^1].First;
        var end = first;
        var dot = Measure(new Rune('.'), 0, new RichText.Look(' ', _style.Weight, _style.Size, null));
        for (var left = maxWidth - 3 * dot.Width; end < _letters.Count && !_letters[end].IsBreak; end++)
        {
            left -= _letters[end].Width;
            if (left < 0)
                break;
        }
        while (end > first && _letters[end - 1].IsSpace)
            end--;
        var source = end < _letters.Count ? _letters[end].Source : 0;
        _letters.RemoveRange(end, _letters.Count - end);
        for (var i = 0; i < 3; i++)
            _letters.Add(dot with { Source = source });
        lines[^1] = (first, _letters.Count);
    }

    List<Line> Place(List<(int First, int End)> breaks)
    {
        var lines = new List<Line>(breaks.Count);
        var top = 0f;
        foreach (var (first, end) in breaks)
        {
            var (x, size) = (0f, 0f);
            foreach (ref var letter in CollectionsMarshal.AsSpan(_letters)[first..end])
            {
                letter = letter with { X = x };
                x += letter.Width;
                size = Math.Max(size, letter.Font.Size);
            }
            size = size > 0 ? size : _style.Size;
            var height = _style.LineHeight * size / _style.Size;
            lines.Add(new Line(first, end, x, top, height, top + height / 2 + size * MiddleToBaseline));
            top += height;
        }
        return lines;
    }

    float WidthOf(int first, int end)
    {
        var width = 0f;
        for (var i = first; i < end; i++)
            width += _letters[i].Width;
        return width;
    }
}
