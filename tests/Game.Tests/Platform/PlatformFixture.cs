namespace SlimeFarm.Game.Tests;

/// <summary>A <see cref="FakePlatform"/> with preferences, settings and a frame loop, and nothing else of the game.</summary>
public abstract class PlatformFixture : IDisposable
{
    readonly MemoryFiles _files = new();

    protected PlatformFixture()
    {
        FrameLoop.Reset();
        Log.Written += Remember;
        Services.Add(new Preferences(_files, "preferences"));
        Assets.Load(ContentFolder.Find());
        Services.Add(new MasterData(GameDatabase.Load(Path.Combine(Assets.Folder, "data", "records.bin"))));
        Platform.Layer.Install();
    }

    private protected FakePlatform Platform { get; } = new();

    protected List<string> Logged { get; } = [];

    /// <summary>The preferences as the next start would find them after a crash.</summary>
    protected Preferences Stored => new(_files, "preferences");

    protected static SettingsData Settings => Services.Get<MasterData>().DefaultSettings;

    public void Dispose()
    {
        Log.Written -= Remember;
        FrameLoop.Reset();
        GC.SuppressFinalize(this);
        Assert.DoesNotContain(Logged, line => line.Contains("secret"));
    }

    protected static void Pass(float seconds)
    {
        for (var left = seconds; left > 0; left -= 0.25f)
            FrameLoop.Step(0.25f);
    }

    protected static void Done(Task task) => LoopbackServer.RunUntil(() => task.IsCompletedSuccessfully);

    protected static T Done<T>(Task<T> task)
    {
        Done((Task)task);
        return task.Result;
    }

    protected static void WithKey(string variable, string value, Action test)
    {
        Environment.SetEnvironmentVariable(variable, value);
        try
        {
            test();
        }
        finally
        {
            Environment.SetEnvironmentVariable(variable, null);
        }
    }

    void Remember(LogLevel level, string line) => Logged.Add(line);
}
