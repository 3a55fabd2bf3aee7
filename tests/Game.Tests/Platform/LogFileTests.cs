namespace SlimeFarm.Game.Tests;

public sealed class LogFileTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void AnErrorOfEveryFrameIsToldOnceAndCounted()
    {
        using (var log = new LogFile(_folder))
        {
            for (var i = 1; i <= 1000; i++)
                Log.Exception(new($"torn {i}{Environment.NewLine}The wind was {i}.{Environment.NewLine}   at Sail.Turn()"), "Turning");
            Log.Info("The farm is played.");
            Log.Info("The farm is played.");
        }

        var lines = File.ReadAllLines(Assert.Single(Directory.GetFiles(_folder)));
        Assert.Single(lines, "   at Sail.Turn()");
        Assert.Contains(lines, line => line.EndsWith("512 times: Turning: System.Exception: torn 512"));
        Assert.Equal(3 + 9 + 2, lines.Length);
    }
}
