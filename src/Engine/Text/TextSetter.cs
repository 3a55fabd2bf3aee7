using System.Runtime.InteropServices;
using System.Text;
using SkiaSharp;
using Letter = SlimeFarm.Engine.TextLayout.Letter;
using Line = SlimeFarm.Engine.TextLayout.Line;

namespace SlimeFarm.Engine;

/// <summary>Turns a text into letters and the letters into lines.</summary>
readonly struct TextSetter(List<Letter> letters, TextStyle style)
{
    /// <summary>From the middle of the capitals down to the baseline, per size: this centres Latin and Korean alike.</summary>
    const float MiddleToBaseline = 0.355f;

    /// <summary>Where the lines of the text that is being set begin and end.</summary>
    static readonly List<(int First, int End)> Breaks = [];

    public TextSetter Read(string text, bool rich)
    {
        letters.Clear();
        letters.EnsureCapacity(text.Length);
        if (rich && text.Contains('<'))
            ReadTagged(text);
        else
            Read(text, 0, new RichText.Look(' ', style.Weight, style.Size, null));
        return this;
    }

    /// <summary>Fills the lines; answers whether something was cut off.</summary>
    public bool Set(List<Line> lines, float maxWidth, int maxLines)
    {
        maxWidth += 0.01f; // a text always fits into the width that it asked for
        Break(maxWidth, isEven: true);
        var isCut = Breaks.Count > maxLines;
        if (isCut)
        {
            Break(maxWidth, isEven: false);
            Cut(maxWidth, maxLines);
        }
        Place(lines);
        return isCut;
    }

    void ReadTagged(string text)
    {
        var looks = new Stack<RichText.Look>();
        looks.Push(new RichText.Look(' ', style.Weight, style.Size, null));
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
                letters.Add(Measure(rune, source, look));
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

    /// <summary>Every paragraph by itself: a long one must not decide where a short one breaks.</summary>
    void Break(float maxWidth, bool isEven)
    {
        Breaks.Clear();
        for (var (first, end) = (0, 0); end <= letters.Count; end++)
        {
            if (end < letters.Count && !letters[end].IsBreak)
                continue;
            var lines = Break(first, end, maxWidth);
            if (isEven && lines > 1)
                EvenOut(first, end, lines);
            first = end + 1;
        }
    }

    /// <summary>Fills lines greedily up to a width and counts them. Only a word that is wider than a line breaks within.</summary>
    int Break(int first, int end, float maxWidth)
    {
        var (before, space, width) = (Breaks.Count, -1, 0f);
        for (var i = first; i < end; i++)
        {
            var letter = letters[i];
            if (letter.IsSpace)
                space = i;
            else if (width + letter.Width > maxWidth && i > first)
            {
                Breaks.Add((first, space < 0 ? i : space));
                first = space < 0 ? i : space + 1;
                (space, width) = (-1, WidthOf(first, i));
            }
            width += letter.Width;
        }
        Breaks.Add((first, end));
        return Breaks.Count - before;
    }

    /// <summary>Breaks a paragraph again, at the smallest width that needs no more lines and breaks no word.</summary>
    void EvenOut(int first, int end, int lines)
    {
        var (before, high) = (Breaks.Count - lines, 0.01f);
        foreach (var line in CollectionsMarshal.AsSpan(Breaks)[before..])
            high = Math.Max(high, WidthOf(line.First, line.End) + 0.01f);
        var low = Math.Min(LongestWord(first, end), high);
        while (high - low > 2)
        {
            var middle = (low + high) / 2;
            Breaks.RemoveRange(before, Breaks.Count - before);
            if (Break(first, end, middle) > lines)
                low = middle;
            else
                high = middle;
        }
        Breaks.RemoveRange(before, Breaks.Count - before);
        Break(first, end, high);
    }

    float LongestWord(int first, int end)
    {
        var (longest, word) = (0f, 0f);
        for (var i = first; i < end; i++)
        {
            word = letters[i].IsSpace ? 0 : word + letters[i].Width;
            longest = Math.Max(longest, word);
        }
        return longest;
    }

    /// <summary>Ends the last allowed line with three dots, in place of whatever does not fit.</summary>
    void Cut(float maxWidth, int maxLines)
    {
        Breaks.RemoveRange(maxLines, Breaks.Count - maxLines);
        var first = Breaks[^1].First;
        var end = first;
        var dot = Measure(new Rune('.'), 0, new RichText.Look(' ', style.Weight, style.Size, null));
        for (var left = maxWidth - 3 * dot.Width; end < letters.Count && !letters[end].IsBreak; end++)
        {
            left -= letters[end].Width;
            if (left < 0)
                break;
        }
        while (end > first && letters[end - 1].IsSpace)
            end--;
        var source = end < letters.Count ? letters[end].Source : 0;
        letters.RemoveRange(end, letters.Count - end);
        for (var i = 0; i < 3; i++)
            letters.Add(dot with { Source = source });
        Breaks[^1] = (first, letters.Count);
    }

    void Place(List<Line> lines)
    {
        lines.Clear();
        var top = 0f;
        foreach (var (first, end) in Breaks)
        {
            var (x, size) = (0f, 0f);
            foreach (ref var letter in CollectionsMarshal.AsSpan(letters)[first..end])
            {
                letter = letter with { X = x };
                x += letter.Width;
                size = Math.Max(size, letter.Font.Size);
            }
            size = size > 0 ? size : style.Size;
            var height = style.LineHeight * size / style.Size;
            lines.Add(new Line(first, end, x, top, height, top + height / 2 + size * MiddleToBaseline));
            top += height;
        }
    }

    float WidthOf(int first, int end)
    {
        var width = 0f;
        for (var i = first; i < end; i++)
            width += letters[i].Width;
        return width;
    }
}
