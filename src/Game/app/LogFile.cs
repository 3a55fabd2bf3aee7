namespace SlimeFarm;

/// <summary>Writes the log to a file of its own for each start and keeps the last few.</summary>
public sealed class LogFile : IDisposable
{
    const int Kept = 5;

    readonly StreamWriter? _writer;

    public LogFile(string folder)
    {
        File = Path.Combine(folder, $"{Clocks.LocalNow:yyyyMMdd_HHmmss}_{Environment.ProcessId}.log");
        Log.Written += Write;
        try
        {
            Directory.CreateDirectory(folder);
            foreach (var old in Directory.GetFiles(folder, "*.log").OrderDescending().Skip(Kept - 1))
                System.IO.File.Delete(old);
            _writer = new StreamWriter(File) { AutoFlush = true };
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Warning("No log file can be written: " + e.Message);
        }
    }

    public string File { get; }

    public void Dispose()
    {
        Log.Written -= Write;
        _writer?.Dispose();
    }

    void Write(LogLevel level, string message)
    {
        var line = $"{Clocks.LocalNow:HH:mm:ss.fff} {level,-7} {message}";
        if (level != LogLevel.Info || _writer == null)
            Console.Error.WriteLine(line);
        _writer?.WriteLine(line);
    }
}
