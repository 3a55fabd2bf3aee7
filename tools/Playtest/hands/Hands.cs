using System.Diagnostics;

namespace SlimeFarm.Playtest;

/// <summary>
/// Lets a restless hand loose on full farms, in English and Korean in turn. Each farm is a game of its own: so a fault can be replayed
/// without those before it.
/// </summary>
public static class Hands
{
    const int UsualDeeds = 1000, DeedsOnAFarm = 500;

    /// <summary>Between the seeds of two farms. It is odd, as the language goes with the seed.</summary>
    const int NextSeed = 1_000_003;

    public static int Run(Arguments arguments)
    {
        var (deeds, seed) = (arguments.Number("deeds", UsualDeeds), arguments.Number("seed", 1));
        if (deeds <= DeedsOnAFarm)
            return Rampage.Run(seed, deeds, tells: arguments.Option("tell") != "");
        var farms = new Task<int>[(deeds + DeedsOnAFarm - 1) / DeedsOnAFarm];
        using var room = new SemaphoreSlim(Math.Max(2, Environment.ProcessorCount / 2));
        for (var i = 0; i < farms.Length; i++)
            farms[i] = PlayApart(room, seed + i * NextSeed, Math.Min(DeedsOnAFarm, deeds - i * DeedsOnAFarm));
        Task.WaitAll(farms);
        return farms.Max(static farm => farm.Result);
    }

    static async Task<int> PlayApart(SemaphoreSlim room, int seed, int deeds)
    {
        await room.WaitAsync();
        try
        {
            string[] words = [typeof(Hands).Assembly.Location, "hands", "--seed", $"{seed}", "--deeds", $"{deeds}"];
            var start = new ProcessStartInfo("dotnet", words) { RedirectStandardOutput = true, RedirectStandardError = true };
            using var farm = Process.Start(start)!;
            var (told, complaints) = (farm.StandardOutput.ReadToEndAsync(), farm.StandardError.ReadToEndAsync());
            await farm.WaitForExitAsync();
            Console.Write(await complaints + await told);
            return farm.ExitCode;
        }
        finally
        {
            room.Release();
        }
    }
}
