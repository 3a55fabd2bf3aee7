namespace SlimeFarm.Engine;

/// <summary>How serious a log line is.</summary>
public enum LogLevel { Info, Warning, Error }

/// <summary>The one place that every message for developers and support goes to, from any thread.</summary>
public static class Log
{
    static readonly Lock OneByOne = new();

    /// <summary>Receives each line; the program writes them to a file, tests and long runs count them.</summary>
    public static event Action<LogLevel, string>? Written;

    public static void Info(string message) => Write(LogLevel.Info, message);

    public static void Warning(string message) => Write(LogLevel.Warning, message);

    public static void Error(string message) => Write(LogLevel.Error, message);

    /// <summary>Logs what failed and why. Cancellation is the normal end of a task and stays silent.</summary>
    public static void Exception(Exception error, string doing)
    {
        if (error is not OperationCanceledException)
            Write(LogLevel.Error, $"{doing}: {error}");
    }

    static void Write(LogLevel level, string message)
    {
        lock (OneByOne)
            Written?.Invoke(level, message);
    }
}
