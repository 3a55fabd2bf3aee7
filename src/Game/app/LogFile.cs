using System.Text;

namespace SlimeFarm;

/// <summary>
/// Writes the log to a file of its own for each start and keeps the last few. It never throws: on a full disk it does without.
/// </summary>
public sealed class LogFile : IDisposable
{
    const int Kept = 5;

    /// <summary>How often each trouble has come.</summary>
    readonly Dictionary<string, int> _times = [];

    FileStream? _file;

    public LogFile(string folder)
    {
        File = Path.Combine(folder, $"{Clocks.LocalNow:yyyyMMdd_HHmmss}_{Environment.ProcessId}.log");
        Log.Written += Write;
        try
        {
            Directory.CreateDirectory(folder);
            foreach (var old in Directory.GetFiles(folder, "????????_??????_*.log").OrderDescending().Skip(Kept - 1))
                System.IO.File.Delete(old);
            _file = new FileStream(File, FileMode.Create, FileAccess.Write, FileShare.Read, bufferSize: 0);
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
        _file?.Dispose();
    }

    /// <summary>Trouble may come again in every frame: it is told once, then only counted, and each doubling gets a line.</summary>
    void Write(LogLevel level, string message)
    {
        var place = Math.Max(0, message.IndexOf("\n   at ", StringComparison.Ordinal));
        var trouble = message[place..]; // the text of an exception may hold numbers
        var times = level == LogLevel.Info ? 1 : _times[trouble] = _times.GetValueOrDefault(trouble) + 1;
        if (int.IsPow2(times))
            WriteLine(level, times == 1 ? message : $"{times} times: {message.Split(Environment.NewLine)[0]}");
    }

    void WriteLine(LogLevel level, string message)
    {
        var line = $"{Clocks.LocalNow:HH:mm:ss.fff} {level,-7} {message}";
        if (!Try(() => _file?.Write(Encoding.UTF8.GetBytes(line + Environment.NewLine))))
        {
            Try(_file!.Dispose);
            _file = null;
        }
        if (level != LogLevel.Info || _file == null)
            Try(() => Console.Error.WriteLine(line)); // the terminal may be gone as well
    }

    static bool Try(Action write)
    {
        try
        {
            write();
            return true;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }
}
