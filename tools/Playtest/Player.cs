using SkiaSharp;

namespace SlimeFarm.Playtest;

/// <summary>
/// The whole game on a surface in memory: its clocks are stepped, its pointer and keys are driven. Without a folder for its files it gets
/// one that is thrown away at the end.
/// </summary>
public sealed class Player : IDisposable
{
    public const float Frame = 1 / 60f;

    readonly string _thrownAway = Path.Combine(Path.GetTempPath(), $"playtest-{Environment.ProcessId}-{Guid.NewGuid():N}");
    readonly SKSurface _surface;

    public Player(
        Vector2 size, string language = "en", int seed = 1, string? data = null, IFiles? files = null, PlatformLayer? platform = null,
        string? content = null)
    {
        DataFolder.Root = data ?? _thrownAway;
        Worker.IsInline = true;
        Screen.Size = size;
        Log.Written += Remember;
        _surface = SKSurface.Create(new SKImageInfo((int)size.X, (int)size.Y, SKColorType.Bgra8888, SKAlphaType.Opaque));
        Game = new GameMain(Window = new HeadlessWindow { SystemLanguage = language }, files, content, platform);
        Rng.Seed(seed); // before the title, whose slimes take their share of chance
        Game.Start();
        if (data == null)
            Clocks.Wall = new SteppedWall();
    }

    public GameMain Game { get; }

    public HeadlessWindow Window { get; }

    /// <summary>Errors and exceptions that the game has logged.</summary>
    public List<string> Errors { get; } = [];

    public void Step(float seconds = Frame) => Game.Step(seconds);

    public void Wait(float seconds)
    {
        for (var left = seconds; left > 0; left -= Frame)
            Step();
    }

    /// <summary>Lets the game go on until something holds, for so many seconds at most.</summary>
    public bool WaitUntil(Func<bool> condition, float seconds = 10)
    {
        for (var left = seconds; left > 0 && !condition(); left -= Frame)
            Step();
        return condition();
    }

    public void Click(Vector2 pixel, PointerButton button = PointerButton.Left)
    {
        Point(pixel);
        Input.FeedButton(button, true);
        Step();
        Input.FeedButton(button, false);
        Step();
    }

    /// <summary>Keeps the pointer pressed for a moment.</summary>
    public void Hold(Vector2 pixel)
    {
        Point(pixel);
        Input.FeedButton(PointerButton.Left, true);
        Wait(0.5f);
        Input.FeedButton(PointerButton.Left, false);
        Step();
    }

    /// <summary>Presses, moves there in small steps as a hand would, and lets go.</summary>
    public void Drag(Vector2 from, Vector2 to, int steps = 20)
    {
        Point(from);
        Input.FeedButton(PointerButton.Left, true);
        Wait(0.25f);
        for (var i = 1; i <= steps; i++)
            Point(Vector2.Lerp(from, to, i / (float)steps));
        Input.FeedButton(PointerButton.Left, false);
        Step();
    }

    public void Point(Vector2 pixel)
    {
        Input.FeedPointer(pixel);
        Step();
    }

    /// <summary>Turns the wheel: upwards if positive.</summary>
    public void Scroll(Vector2 pixel, float notches)
    {
        Point(pixel);
        Input.FeedWheel(notches);
        Step();
    }

    public void Press(Key key) => Hold(key, Frame);

    public void Hold(Key key, float seconds)
    {
        Input.FeedKey(key, true);
        Wait(seconds);
        Input.FeedKey(key, false);
        Step();
    }

    public void Draw() => Game.Draw(_surface.Canvas);

    /// <summary>Draws the game as it stands and writes it to a PNG.</summary>
    public void Shoot(string file)
    {
        Draw();
        Write(_surface, file);
    }

    /// <summary>Draws the game as it stands and lays a piece of it onto another canvas.</summary>
    public void DrawPart(SKCanvas onto, SKRectI part, SKPoint corner)
    {
        Draw();
        using var picture = _surface.Snapshot(part);
        onto.DrawImage(picture, corner, SKSamplingOptions.Default);
    }

    public static void Write(SKSurface surface, string file)
    {
        using var picture = surface.Snapshot();
        using var png = picture.Encode(SKEncodedImageFormat.Png, 90);
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, png.ToArray());
    }

    /// <summary>Takes the picture when everything that only moves by being drawn has come to rest.</summary>
    public void ShootAtRest(string file)
    {
        Shoot(file);
        Wait(0.4f);
        Shoot(file);
    }

    /// <summary>A program that ends needs to clear nothing away, but here hundreds of games follow each other.</summary>
    public void Dispose()
    {
        if (Services.TryGet<ManagerStage>(out var stage) && stage.TryGetCurrent(out var farm))
            farm.DestroyStage();
        Templates.Clear();
        Game.Dispose();
        Log.Written -= Remember;
        _surface.Dispose();
        if (Directory.Exists(_thrownAway))
            Directory.Delete(_thrownAway, recursive: true);
    }

    void Remember(LogLevel level, string message)
    {
        if (level == LogLevel.Error)
            Errors.Add(message);
        if (level != LogLevel.Info)
            Console.Error.WriteLine($"{level}: {message}");
    }

    /// <summary>
    /// The date goes with the frames. A farm catches up with the time since its save: a slow machine would change the play.
    /// </summary>
    sealed class SteppedWall : TimeProvider
    {
        public override TimeZoneInfo LocalTimeZone => TimeZoneInfo.Utc;

        public override DateTimeOffset GetUtcNow() => DateTimeOffset.UnixEpoch.AddYears(50).AddSeconds(Clocks.Real.Now);
    }
}
