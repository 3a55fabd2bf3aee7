/*
 * Sorts a command's words once, in the constructor, into plain words and options; the other
 * members read from those two collections. Text is turned into numbers only when asked for, so a
 * malformed value raises its PlaytestException at that moment.
 */
using System.Globalization;

namespace SlimeFarm.Playtest;

/// <summary>A command's words: plain ones by place, options by name ("--size 1280x720").</summary>
public sealed class Arguments
{
    readonly List<string> _plain = [];
    readonly Dictionary<string, string> _options = [];

    public Arguments(string[] words)
    {
        for (var i = 0; i < words.Length; i++)
        {
            // An option takes the next word whatever it looks like; as the last word, "--seed" has
            // no value and counts as plain. A repeated option keeps its last value.
            if (words[i].StartsWith("--") && i + 1 < words.Length)
                _options[words[i][2..]] = words[++i];
            else
                _plain.Add(words[i]);
        }
    }

    /// <summary>
    /// Places count from 0, the message from 1.
    /// </summary>
    public string this[int place] =>
        place < _plain.Count ? _plain[place] : throw new PlaytestException($"Word {place + 1} of the command is missing.");

    public string Option(string name, string missing = "") => _options.GetValueOrDefault(name, missing);

    public int Number(string name, int missing) => Option(name) switch
    {
        "" => missing,
        var word => int.TryParse(word, out var number) ? number : throw new PlaytestException($"--{name} wants a whole number."),
    };

    /// <summary>
    /// The invariant culture makes "0.5" parse alike on every machine.
    /// </summary>
    public float Seconds(string name, float missing) => Option(name) switch
    {
        "" => missing,
        var word => float.TryParse(word, CultureInfo.InvariantCulture, out var number)
            ? number : throw new PlaytestException($"--{name} wants seconds, such as 0.5."),
    };

    public Vector2 Size
    {
        get
        {
            var parts = Option("size", "1920x1080").Split('x');
            return parts.Length == 2 && int.TryParse(parts[0], out var width) && int.TryParse(parts[1], out var height)
                ? new Vector2(width, height)
                : throw new PlaytestException("--size wants WIDTHxHEIGHT.");
        }
    }
}
