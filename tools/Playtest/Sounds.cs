using System.Diagnostics;

namespace SlimeFarm.Playtest;

/// <summary>
/// Writes every sound and tune as the game plays it, and prints how loud each is (a tune in the mean, any other sound at its loudest),
/// when it begins to be heard and how long it lasts; of a tune also, for each line of players, how far the melody stands out.
/// </summary>
static class Sounds
{
    /// <summary>So far a melody stands out that is neither drowned nor alone, in decibels.</summary>
    const float Least = 4, Most = 8;

    public static int Run(Arguments arguments)
    {
        var (folder, only, content) = (arguments[0], arguments.Option("only"), ContentFolder.Find());
        var sounds = Path.Combine(content, "sound");
        foreach (var file in Directory.EnumerateFiles(sounds, "*.wav", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            var name = Path.ChangeExtension(Path.GetRelativePath(sounds, file), null);
            if (IsMeant(name))
                Write(folder, name, SoundClip.TryLoad(sounds, name)!, static sound => sound.Loudest);
        }
        var book = new MusicBook(content);
        foreach (var title in book.Titles.Where(IsMeant))
            WriteTune(folder, title, book);
        return 0;

        bool IsMeant(string name) => name.Contains(only, StringComparison.OrdinalIgnoreCase);
    }

    static void WriteTune(string folder, string title, MusicBook book)
    {
        var clock = Stopwatch.StartNew();
        var clip = book.Find(title)!;
        _ = clip.Samples;
        var seconds = clock.Elapsed.TotalSeconds;
        Console.WriteLine();
        Write(folder, "music/" + title, clip, tune => tune.Between(0, clip.Seconds));
        Console.WriteLine($"    made in {seconds:0.00} s");

        var (melodyClip, othersClip, sections) = book.TakeApart(title);
        var (melody, others) = (new Loudness(melodyClip), new Loudness(othersClip));
        foreach (var (index, (players, start)) in sections.Index())
        {
            var end = index + 1 < sections.Count ? sections[index + 1].Start : clip.Seconds;
            var (loud, above) = (melody.Between(start, end), melody.Between(start, end) - others.Between(start, end));
            var melodyNow = loud == Loudness.Silence
                ? "rests"
                : $"{loud:0.0} dB, {above,4:0.0} above the others" + (above < Least ? ": drowned" : above > Most ? ": alone" : "");
            Console.WriteLine($"    {start,4:0} s  melody {melodyNow,-41}  {players}");
        }
    }

    static void Write(string folder, string name, SoundClip clip, Func<Loudness, float> measure)
    {
        var file = Path.Combine(folder, name + ".wav");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using (var stream = File.Create(file))
            clip.Write(stream);
        var loudness = new Loudness(clip);
        Console.WriteLine($"{name,-45} {measure(loudness),6:0.0} dB  begins at {loudness.Attack:0.00} s  lasts {clip.Seconds,5:0.00} s");
    }
}
