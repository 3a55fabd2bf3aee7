using System.Globalization;

namespace SlimeFarm.Engine;

/// <summary>Reads the language of the sound tables, which content/sound/README.md explains.</summary>
static class RecipeParser
{
    sealed record Word(string Prefix, string Example, Func<SoundLayer, string, SoundLayer> Read);

    static readonly string[] Endings = ["room", "loop", "keep"];

    static readonly Dictionary<string, SoundWave> Waves = new()
    {
        ["sin"] = SoundWave.Sine,
        ["tri"] = SoundWave.Triangle,
        ["saw"] = SoundWave.Saw,
        ["noi"] = SoundWave.Noise,
        ["voi"] = SoundWave.Voice,
    };

    static readonly Dictionary<string, (float, float)> Vowels = new()
    {
        ["o"] = (450, 900),
        ["a"] = (850, 1400),
        ["i"] = (350, 2100),
    };

    static readonly Word Pitch = new("", "440 or 300>700", (layer, text) => layer with { Pitch = ReadSweep(text) });
    static readonly Word Envelope = new("", "5/120 or 5/200/120", ReadEnvelope);
    static readonly Word Level = new("", "-6dB", (layer, text) => layer with { Level = Decibel.ToFactor(ReadSigned(text[..^2])) });

    static readonly Word[] Options =
    [
        new("@", "@80", (layer, text) => layer with { Start = ReadNumbers(text, 1)[0] / 1000 }),
        new("x", "x3/90/0,4,7", ReadRepeats),
        new("lp", "lp900 or lp900>300", (layer, text) => ReadFilter(layer, FilterKind.LowPass, text)),
        new("hp", "hp900 or hp900>300", (layer, text) => ReadFilter(layer, FilterKind.HighPass, text)),
        new("bp", "bp900 or bp900>300", (layer, text) => ReadFilter(layer, FilterKind.BandPass, text)),
        new("vib", "vib7/0.4", ReadVibrato),
        new("trem", "trem8", (layer, text) => layer with { TremoloRate = ReadNumbers(text, 1)[0] }),
        new("fm", "fm3/2", ReadBell),
    ];

    public static SoundRecipe Parse(string text)
    {
        var endings = new HashSet<string>();
        text = text.TrimEnd();
        while (Endings.FirstOrDefault(ending => text.EndsWith(" " + ending)) is { } found)
        {
            endings.Add(found);
            text = text[..^found.Length].TrimEnd();
        }
        var recipe = new SoundRecipe([.. text.Split(" + ").Select(layer => ParseLayer(layer, isMusician: false))])
        {
            HasRoom = endings.Contains("room"),
            Loops = endings.Contains("loop"),
            KeepsLevel = endings.Contains("keep"),
        };
        if (recipe.Loops && (recipe.HasRoom || !recipe.Layers.All(layer => FitsLoop(layer, recipe.Length))))
            throw new RecipeException("a loop takes steady layers of one length, whole swings, no fades, no room");
        return recipe;
    }

    /// <summary>The pitch of a musician comes from the notes, and a tone may be held as long as its "note".</summary>
    public static SoundLayer ParseMusician(string text) => ParseLayer(text, isMusician: true);

    static SoundLayer ParseLayer(string text, bool isMusician)
    {
        var words = new Queue<string>(text.Split(' ', StringSplitOptions.RemoveEmptyEntries));
        if (!words.TryDequeue(out var name))
            throw new RecipeException("a layer is empty");
        if (!Waves.TryGetValue(name, out var wave))
            throw new RecipeException($"\"{name}\" is no wave, take {string.Join(", ", Waves.Keys)}");

        var layer = new SoundLayer(wave);
        if (wave != SoundWave.Noise && !isMusician)
            layer = Read(Pitch, layer, Next(words, "pitch", Pitch));
        var envelope = Next(words, "envelope", Envelope);
        if (isMusician && envelope.Contains("/note/"))
        {
            layer = layer with { HoldsNote = true };
            envelope = envelope.Replace("/note/", "/0/");
        }
        layer = words.Aggregate(Read(Envelope, layer, envelope), ReadOption);
        if (wave == SoundWave.Voice && layer.Vowel == default)
            throw new RecipeException("voi needs a vowel: o, a or i");
        return layer;
    }

    static string Next(Queue<string> words, string what, Word word) =>
        words.TryDequeue(out var next) ? next : throw new RecipeException($"the {what} is missing, like {word.Example}");

    static SoundLayer ReadOption(SoundLayer layer, string text)
    {
        if (layer.Wave == SoundWave.Voice && Vowels.TryGetValue(text, out var vowel))
            return layer with { Vowel = vowel };
        if (text.EndsWith("dB"))
            return Read(Level, layer, text);
        if (Endings.Contains(text))
            throw new RecipeException($"\"{text}\" belongs to the end of the recipe");
        var option = Options.FirstOrDefault(option => text.StartsWith(option.Prefix));
        return option == null ? throw new RecipeException($"nobody knows \"{text}\"") : Read(option, layer, text);
    }

    static SoundLayer Read(Word word, SoundLayer layer, string text)
    {
        try
        {
            return word.Read(layer, text[word.Prefix.Length..]);
        }
        catch (FormatException)
        {
            throw new RecipeException($"\"{text}\" should look like {word.Example}");
        }
    }

    static SoundLayer ReadEnvelope(SoundLayer layer, string text)
    {
        var times = text.Count(letter => letter == '/') == 1 ? ReadNumbers(text, 2) : ReadNumbers(text, 3);
        if (times.Sum() == 0)
            throw new FormatException();
        return layer with { Rise = times[0] / 1000, Hold = times.Length == 3 ? times[1] / 1000 : 0, Fall = times[^1] / 1000 };
    }

    static SoundLayer ReadRepeats(SoundLayer layer, string text)
    {
        var parts = text.Split('/');
        if (parts.Length != 3 || !int.TryParse(parts[0], NumberStyles.None, null, out var repeats) || repeats == 0)
            throw new FormatException();
        return layer with
        {
            Repeats = repeats,
            RepeatGap = ReadNumbers(parts[1], 1)[0] / 1000,
            RepeatSemitones = [.. parts[2].Split(',').Select(ReadSigned)],
        };
    }

    static SoundLayer ReadFilter(SoundLayer layer, FilterKind kind, string text)
    {
        if (layer.Filter != FilterKind.None)
            throw new RecipeException("a layer has room for one filter only");
        return layer with { Filter = kind, Cutoff = ReadSweep(text) };
    }

    static SoundLayer ReadVibrato(SoundLayer layer, string text)
    {
        if (layer.Wave == SoundWave.Noise)
            throw new RecipeException("noi has no pitch that vib could swing");
        var numbers = ReadNumbers(text, 2);
        return layer with { VibratoRate = numbers[0], VibratoSemitones = numbers[1] };
    }

    static SoundLayer ReadBell(SoundLayer layer, string text)
    {
        if (layer.Wave != SoundWave.Sine)
            throw new RecipeException("fm makes a bell of sin only");
        var numbers = ReadNumbers(text, 2);
        return layer with { BellRatio = numbers[0], BellIndex = numbers[1] };
    }

    static Sweep ReadSweep(string text)
    {
        var points = Array.ConvertAll(text.Split('>'), part => ReadNumbers(part, 1)[0]);
        return points.Contains(0) ? throw new FormatException() : new Sweep(points);
    }

    static float[] ReadNumbers(string text, int count)
    {
        var parts = text.Split('/');
        if (parts.Length != count)
            throw new FormatException();
        return Array.ConvertAll(parts, part => float.Parse(part, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture));
    }

    static float ReadSigned(string text) =>
        float.Parse(text, NumberStyles.AllowDecimalPoint | NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture);

    static bool FitsLoop(SoundLayer layer, float length) =>
        layer is { Rise: 0, Fall: 0, Start: 0, Repeats: 1, VibratoRate: 0, Pitch.IsSteady: true } && layer.Hold == length
        && float.IsInteger(layer.TremoloRate * length)
        && (layer.Wave == SoundWave.Noise || float.IsInteger(layer.Pitch.Points[0] * length))
        && float.IsInteger(layer.BellRatio * layer.Pitch.Points[0] * length);
}
