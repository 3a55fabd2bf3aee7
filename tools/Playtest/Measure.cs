using System.Diagnostics;
using System.Globalization;
using SkiaSharp;

namespace SlimeFarm.Playtest;

/// <summary>Prints what the game costs: name, value and unit of each measurement, separated by tabs.</summary>
public static partial class Measure
{
    const int WarmUp = 400, Frames = 1200, Saves = 20;
    const double Megabyte = 1 << 20;

    public static int Run(Arguments arguments)
    {
        new Player(arguments.Size).Dispose(); // the first start also compiles the program
        var clock = Stopwatch.StartNew();
        using var player = new Player(arguments.Size, seed: arguments.Number("seed", 1));
        player.WaitUntil(() => Services.TryGet<ManagerUI>(out var ui) && ui.IsShow(EUIPanel.Title));
        Print("start-to-title", clock.Elapsed.TotalSeconds, "s");
        player.Wait(2);
        MeasureFrames(player, "title", goesOn: static frames => frames < Frames);
        MeasureSpeed(player, "title");
        using (new Crowd())
        {
            MeasureFrames(player, "crowd", goesOn: static frames => frames < Frames);
            MeasureSpeed(player, "crowd");
        }
        FullFarm.Begin(player);
        MeasurePanels(player);
        MeasureYard(player, arguments.Number("minutes", 30));
        Litter(player);
        MeasureDrawing(player);
        MeasureDay(player);
        MeasureSound(player);
        MeasureSave();
        Print("memory", Process.GetCurrentProcess().WorkingSet64 / Megabyte, "MB");
        Print("memory-peak", Process.GetCurrentProcess().PeakWorkingSet64 / Megabyte, "MB");
        return 0;
    }

    /// <summary>Whether the finished farm can be read and touched, in the smallest window and while somebody looks after it.</summary>
    static void MeasureYard(Player player, int minutes)
    {
        var size = Screen.Size;
        Screen.Size = new Vector2(1280, 720);
        var (hand, yard) = (new FarmHand(), new Readability());
        for (var second = 0; second < 60 * minutes; second++)
        {
            hand.LiveASecond(player);
            if (!Services.Get<ManagerUI>().IsFarmDimmed)
                yard.Look();
        }
        Screen.Size = size;
        var standing = Farms.Current.Data.Props.GetPropsOfType<StagePropBuilding>()
            .Count(static b => b.IsInstalled && b.Data.ShouldPersist);
        Print("farm-buildings-standing", standing, "buildings");
        Print("farm-fields-covered", yard.FieldsCovered, "%");
        Print("farm-slimes-unclickable", yard.SlimesUnclickable, "%");
    }

    /// <summary>
    /// Every frame of one day and its night, with 150 things lying about: a few seconds may be all sleep or all fireworks. The morning is
    /// left out: it saves, which has lines of its own, and then stands still until a gift is chosen.
    /// </summary>
    static void MeasureDay(Player player)
    {
        const float afterMorning = 0.05f, beforeMorning = 0.995f;
        var (hand, time) = (new FarmHand(), Farms.Current.Data.Player.Context.InGameTime);
        SpendMorning();
        MeasureFrames(player, "farm", goesOn: _ => time.DayProgress01 < beforeMorning);
        SpendMorning();
        MeasureSpeed(player, "farm");

        void SpendMorning()
        {
            while (time.DayProgress01 is < afterMorning or > 2 * afterMorning || Services.Get<ManagerUI>().IsFarmDimmed)
                hand.LiveASecond(player);
            Litter(player);
        }
    }

    /// <summary>The whole frame in memory, at every time of one day: the mean of a few frames every few seconds.</summary>
    static void MeasureDrawing(Player player)
    {
        const int pause = 5, frames = 4;
        var (hand, time, clock) = (new FarmHand(), Farms.Current.Data.Player.Context.InGameTime, new Stopwatch());
        var (end, drawn) = (time.DayIndex + time.DayProgress01 + 1, 0);
        for (var second = 0; time.DayIndex + time.DayProgress01 < end; second++)
        {
            hand.LiveASecond(player);
            if (second % pause != 0 || Services.Get<ManagerUI>().IsFarmDimmed)
                continue;
            player.Draw(); // what has come since the last picture is prepared once
            for (var i = 0; i < frames; i++, drawn++)
            {
                player.Step();
                clock.Start();
                player.Draw();
                clock.Stop();
            }
        }
        Print("farm-draw", clock.Elapsed.TotalMilliseconds / drawn, "ms");
    }

    /// <summary>Records six minutes of the tended farm at the default volumes.</summary>
    static void MeasureSound(Player player)
    {
        const int seconds = 360;
        const float loud = 0.9f;
        var (hand, tenth, peaks) = (new FarmHand(), new float[2 * Mixer.SampleRate / 10], new float[seconds]);
        Mixer.HasSpeakers = true;
        for (var second = 0; second < seconds; second++)
        {
            hand.LiveASecond(player, afterFrame: () =>
            {
                Mixer.Render(tenth);
                peaks[second] = Math.Max(peaks[second], Math.Max(tenth.Max(), -tenth.Min()));
            });
        }
        Mixer.HasSpeakers = false;
        Print("farm-sound-peak", peaks.Max(), "of full level");
        Print("farm-sound-near-limit", peaks.Count(static peak => peak > loud), $"of {seconds} s");
    }

    /// <summary>Times of an update with the recording of its picture, and the garbage they leave.</summary>
    static void MeasureFrames(Player player, string name, Func<int, bool> goesOn)
    {
        using var recorder = new SKPictureRecorder();
        for (var i = 0; i < WarmUp; i++)
            Frame(player, recorder);
        var (times, allocated) = (new List<double>(), 0L);
        while (goesOn(times.Count))
        {
            Farms.WelcomeNewSlimes(); // their card would stop the farm
            var start = Stopwatch.GetTimestamp();
            allocated += Frame(player, recorder);
            times.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        times.Sort();
        Print(name + "-frame-median", times[times.Count / 2], "ms");
        Print(name + "-frame-99th", times[times.Count * 99 / 100], "ms");
        Print(name + "-garbage", allocated / (double)times.Count, "bytes/frame");
    }

    /// <summary>Five minutes in steps of a tenth of a second: on the farm that is from the morning into the night.</summary>
    static void MeasureSpeed(Player player, string name)
    {
        const int steps = 3000;
        var clock = Stopwatch.StartNew();
        for (var i = 0; i < steps; i++)
        {
            Farms.WelcomeNewSlimes();
            player.Step(0.1f);
        }
        Print(name + "-speed", steps * 0.1 / clock.Elapsed.TotalSeconds, "game s/s");
    }

    /// <summary>
    /// How long a frame is held up in which the farm is saved; the disk is another thread's affair. The garbage is that of both.
    /// </summary>
    static void MeasureSave()
    {
        var times = new double[Saves];
        for (var i = 0; i < Saves; i++)
        {
            var start = Stopwatch.GetTimestamp();
            Farms.Current.SaveToFile(new SaveFile());
            times[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        }
        Array.Sort(times);
        Print("farm-save", times[Saves / 2], "ms");
        var before = GC.GetAllocatedBytesForCurrentThread();
        Farms.Save();
        Print("farm-save-garbage", (GC.GetAllocatedBytesForCurrentThread() - before) / Megabyte, "MB");
    }

    /// <summary>Answers the bytes that the game has thrown away; the recorder's own don't count, no player has one.</summary>
    static long Frame(Player player, SKPictureRecorder recorder)
    {
        var canvas = recorder.BeginRecording(new SKRect(0, 0, Screen.Size.X, Screen.Size.Y));
        var before = GC.GetAllocatedBytesForCurrentThread();
        player.Step();
        player.Game.Draw(canvas);
        var garbage = GC.GetAllocatedBytesForCurrentThread() - before;
        recorder.EndRecording().Dispose();
        return garbage;
    }

    static void Litter(Player player) => FullFarm.Litter(player, piles: 150 - Farms.Current.Data.Props.GetAll().Count);

    static void Print(string name, double value, string unit) =>
        Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{name}\t{value:0.###}\t{unit}"));

    /// <summary>As much as a full farm shows: 40 animated slimes, 30 buildings, 150 small things.</summary>
    sealed class Crowd : IDisposable
    {
        readonly SceneObject _root = new("Crowd");

        public Crowd()
        {
            Fill("Building", 30, isAnimated: false);
            Fill("Food", 150, isAnimated: false);
            Fill("Slime", 40, isAnimated: true);
        }

        public void Dispose() => _root.Destroy();

        void Fill(string category, int count, bool isAnimated)
        {
            var pictures = Assets.Category(category);
            for (var i = 0; i < count; i++)
                Add(pictures[i % pictures.Count], new Vector2(Rng.Shared.Range(-4.5f, 4.5f), Rng.Shared.Range(-2f, -1.5f)), isAnimated);
        }

        void Add(Sprite picture, Vector2 place, bool isAnimated) =>
            SceneObject.Create(picture.Key, _root, thing =>
            {
                thing.Transform.LocalPosition = place;
                thing.Add<SortingGroup>();
                thing.Add<ContactShadow>();
                thing.Add<SpriteRenderer>().Sprite = picture;
                if (isAnimated)
                    thing.Add<SpriteAnimator>().Clips = Animations.Get("slime");
            });
    }
}
