namespace SlimeFarm.Game.Tests;

public sealed class LogFileTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public void Dispose() => Directory.Delete(_folder, recursive: true);

    [Fact]
    public void AnErrorOfEveryFrameIsToldOnceAndCounted()
    {
        var error = new InvalidOperationException($"torn{Environment.NewLine}   at Sail.Turn()");
        using (var log = new LogFile(_folder))
        {
            for (var i = 0; i < 1000; i++)
                Log.Exception(error, "Turning the sails");
            Log.Info("The farm is played.");
            Log.Info("The farm is played.");
        }

        var lines = File.ReadAllLines(Assert.Single(Directory.GetFiles(_folder)));
        Assert.Single(lines, "   at Sail.Turn()");
        Assert.Contains(lines, line => line.EndsWith("512 times: Turning the sails: System.InvalidOperationException: torn"));
        Assert.Equal(1 + 1 + 9 + 2, lines.Length);
    }
}
