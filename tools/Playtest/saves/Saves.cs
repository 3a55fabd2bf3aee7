using System.Diagnostics;

namespace SlimeFarm.Playtest;

/// <summary>Ends a busy game hard, damages its files, disk and clock, and leaves at bad moments: nothing may be lost.</summary>
public static class Saves
{
    /// <summary>Of a busy game, in milliseconds.</summary>
    const int ShortestLife = 300, LongestLife = 3500;

    /// <summary>Further kills on a machine so slow that the game has not saved yet; each comes a second later.</summary>
    const int Patience = 30;

    const int Batch = 250;

    public static int Run(Arguments arguments)
    {
        var folder = Path.Combine(Path.GetTempPath(), $"saves-{Environment.ProcessId}");
        try
        {
            var failures = TryKills(arguments, folder) + new DamagedSaves(folder).Try();
            var farm = new SavedFarm(folder);
            failures += new Mishaps(farm).TryDiskErrors() + new Mishaps(farm).TryWrongClocks() + new BadMoments(farm).Try()
                + FuzzInBatches(arguments);
            Console.WriteLine(failures == 0 ? "Nothing was lost." : $"{failures} failures");
            return Math.Min(failures, 1);
        }
        finally
        {
            if (Directory.Exists(folder))
                Directory.Delete(folder, recursive: true);
        }
    }

    public static int Fuzz(Arguments arguments)
    {
        var farm = new SavedFarm(Path.Combine(Path.GetTempPath(), $"fuzz-{Environment.ProcessId}"));
        return Math.Min(new ChangedStructure(farm, arguments.Number("seed", 1)).Try(arguments.Number("changes", Batch)), 1);
    }

    /// <summary>Each batch in a process of its own: every game that is started leaves a few megabytes behind.</summary>
    static int FuzzInBatches(Arguments arguments)
    {
        var (random, failures) = (new Random(arguments.Number("seed", 1)), 0);
        for (var left = arguments.Number("fuzz", Batch); left > 0; left -= Batch)
        {
            using var batch = Process.Start(
                "dotnet", [typeof(Saves).Assembly.Location, "fuzz", "--changes", $"{Math.Min(left, Batch)}", "--seed", $"{random.Next()}"]);
            batch.WaitForExit();
            failures += batch.ExitCode == 0 ? 0 : 1;
        }
        return failures;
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
        using var game = Process.Start("dotnet", [typeof(Saves).Assembly.Location, "live", folder, "--seed", $"{random.Next()}"]);
        if (game.WaitForExit(random.Next(ShortestLife, LongestLife) + 1000 * extraSeconds))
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
