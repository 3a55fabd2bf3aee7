using System.Globalization;

namespace SlimeFarm.Engine;

/// <summary>
/// Tags in the game's texts: <c>&lt;b&gt;</c>, <c>&lt;color=#RRGGBB&gt;</c> and <c>&lt;size=n&gt;</c>, each with its closing tag.
/// </summary>
public static class RichText
{
    /// <summary>Stands after a "&lt;" that is a letter and not the beginning of a tag; it is never drawn.</summary>
    const char Letter = '\u2060';

    /// <summary>Makes a player's text safe to stand inside a text with tags: every letter stays a letter.</summary>
    public static string Escape(string text) => text.Contains('<') ? text.Replace("<", "<" + Letter) : text;

    internal static bool IsMark(int code) => code == Letter;

    /// <summary>Reads the tag at the beginning of the text into the looks; answers its length, or 0 when there is none.</summary>
    internal static int ReadTag(ReadOnlySpan<char> text, Stack<Look> looks)
    {
        var end = text.IndexOf('>');
        if (end < 2)
            return 0;
        var tag = text[1..end];
        var look = looks.Peek();
        if (tag is "b")
            looks.Push(look with { Tag = 'b', Weight = FontWeight.ExtraBold });
        else if (tag.StartsWith("color=#") && IsColor(tag[7..]))
            looks.Push(look with { Tag = 'c', Color = Color.Hex(tag[6..].ToString()) });
        else if (tag.StartsWith("size=") && float.TryParse(tag[5..], CultureInfo.InvariantCulture, out var size) && size is > 0 and <= 200)
            looks.Push(look with { Tag = 's', Size = size });
        else if (tag is "/b" or "/color" or "/size")
            Close(tag[1], looks);
        else
            return 0;
        return end + 1;
    }

    static void Close(char tag, Stack<Look> looks)
    {
        if (looks.Count > 1 && looks.Peek().Tag == tag)
            looks.Pop();
    }

    static bool IsColor(ReadOnlySpan<char> digits) => digits.Length is 6 or 8 && !digits.ContainsAnyExcept("0123456789abcdefABCDEF");

    /// <summary>What the tags that are open ask for.</summary>
    internal readonly record struct Look(char Tag, FontWeight Weight, float Size, Color? Color);
}
