using System.Diagnostics;

namespace SlimeFarm.Playtest;

/// <summary>Ends a busy game hard, damages its files, disk and clock, and leaves at bad moments: nothing may be lost.</summary>
public static class Saves
{
    /// <summary>Of a busy game from the moment it plays, in milliseconds.</summary>
    const int LongestLife = 2500;

    /// <summary>Further kills on a machine so slow that the game has not saved yet; each comes a second later.</summary>
    const int Patience = 30;

    public static int Run(Arguments arguments)
    {
        var folder = Path.Combine(Path.GetTempPath(), $"saves-{Environment.ProcessId}");
        var (seed, cases) = (arguments.Number("seed", 1), arguments.Number("fuzz", 250));
        try
        {
            var failures = TryKills(arguments, folder) + new DamagedSaves(folder).Try();
            var farm = new SavedFarm(folder);
            failures += new Mishaps(farm).TryDiskErrors() + new Mishaps(farm).TryWrongClocks() + new BadMoments(farm).Try()
                + new ChangedStructure(farm, seed).Try(cases);
            var beside = new BesideTheFarm(folder);
            failures += beside.TryHeldFiles() + beside.TryErrors(cases, seed);
            Console.WriteLine(failures == 0 ? "Nothing was lost." : $"{failures} failures");
            return Math.Min(failures, 1);
        }
        finally
        {
            if (Directory.Exists(folder))
                Directory.Delete(folder, recursive: true);
        }
    }

    static int TryKills(Arguments arguments, string folder)
    {
        var random = new Random(arguments.Number("seed", 1));
        var (kills, failures) = (arguments.Number("kills", 20), 0);
        for (var kill = 1; kill <= kills || !new Witness(folder).HasSeenSaves; kill++)
        {
            if (kill > kills + Patience)
                throw new PlaytestException("the busy game has never saved");
            PlayAndKill(folder, random, extraSeconds: Math.Max(0, kill - kills));
            var losses = FindLosses(folder);
            if (losses.Count == 0)
                continue;
            failures++;
            Console.WriteLine($"after kill {kill}:\n  {string.Join("\n  ", losses)}");
        }
        Console.WriteLine($"{kills} kills, {failures} with losses");
        return failures;
    }

    static void PlayAndKill(string folder, Random random, int extraSeconds)
    {
        using var game = Process.Start(
            new ProcessStartInfo("dotnet", [typeof(Saves).Assembly.Location, "live", folder, "--seed", $"{random.Next()}"])
            {
                RedirectStandardOutput = true,
            })!;
        game.StandardOutput.ReadLine(); // a slow machine would spend the whole life on starting
        if (game.WaitForExit(random.Next(LongestLife) + 1000 * extraSeconds))
            throw new PlaytestException($"the busy game has ended by itself, with code {game.ExitCode}");
        game.Kill();
        game.WaitForExit();
    }

    static List<string> FindLosses(string folder)
    {
        var opened = Reopening.Open(folder, new DiskFiles());
        return opened is { IsPlayed: true, Message: "" }
            ? new Witness(folder).FindLosses(opened.Farm)
            : [$"the farm does not start as usual: {opened.Message}"];
    }
}
