namespace SlimeFarm.Playtest;

/// <summary>
/// Records a full farm that nobody touches, prints how often each kind of sound began, and fails when two of a kind began at once: that is
/// heard as a clang.
/// </summary>
static class Listen
{
    const float AtOnce = 0.08f;

    public static int Run(Arguments arguments)
    {
        using var player = new Player(arguments.Size, seed: arguments.Number("seed", 1));
        FullFarm.Begin(player);
        var starts = Record(player, arguments.Number("minutes", 10), Path.Combine(arguments[0], "farm.wav"));
        var clangs = 0;
        foreach (var (kind, times) in starts)
        {
            var gap = times.Zip(times.Skip(1), static (one, next) => next - one).DefaultIfEmpty(float.PositiveInfinity).Min();
            clangs += gap < AtOnce ? 1 : 0;
            Console.WriteLine(
                $"{kind,-25} {times.Count,4} times from {times[0],5:0.0} s on"
                + (times.Count > 1 ? $", at least {gap:0.00} s apart" : "") + (gap < AtOnce ? ": a clang" : ""));
        }
        player.Errors.ForEach(Console.Error.WriteLine);
        return clangs + player.Errors.Count;
    }

    /// <summary>Answers when the sounds of each kind began; those that differ by a number only are of one kind.</summary>
    static Dictionary<string, List<float>> Record(Player player, int minutes, string file)
    {
        var (frame, recording) = (new float[2 * Mixer.SampleRate / 60], new List<short>());
        var (known, starts) = (new HashSet<Voice>(), new Dictionary<string, List<float>>());
        Mixer.HasSpeakers = true;
        for (var i = 0; i < 3600 * minutes; i++)
        {
            if (i % 60 == 0)
                Farms.WelcomeNewSlimes(); // their card would stop the farm
            player.Step();
            foreach (var voice in Mixer.Playing().Where(known.Add))
            {
                if (!starts.TryGetValue(voice.Clip.Kind, out var times))
                    starts[voice.Clip.Kind] = times = [];
                times.Add(i / 60f - voice.Position / voice.Pitch);
            }
            Mixer.Render(frame);
            recording.AddRange(Array.ConvertAll(frame, SoundClip.ToSample));
        }
        Mixer.HasSpeakers = false;
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var stream = File.Create(file);
        new SoundClip("farm", 2, Mixer.SampleRate, recording.Count / 2, () => [.. recording]).Write(stream);
        return starts;
    }
}
