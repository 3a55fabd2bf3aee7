using SkiaSharp;
using SlimeFarm.Desktop;

namespace SlimeFarm.Playtest;

/// <summary>
/// Draws the same moments in memory and through OpenGL, as most players' machines do, and fails when they don't look the same. It needs a
/// screen; SLIMEFARM_GRAPHICS=emulated lets it do without a graphics card.
/// </summary>
static class Graphics
{
    /// <summary>Edges and soft light are rounded in other ways; a missing or misplaced thing is far beyond this.</summary>
    const int FarOff = 24;

    const float MostFarOff = 0.002f;

    static readonly string[] Moments = ["title", "yard-meadow-day", "yard-meadow-night"];

    public static int Run(Arguments arguments)
    {
        using var window = new DesktopWindow("Playtest", new Vector2(1280, 720));
        return Moments.Count(moment => !LooksTheSame(moment, window, folder: arguments[0]));
    }

    static bool LooksTheSame(string moment, DesktopWindow window, string folder)
    {
        using var player = Shots.Visit(moment, Screen.Size);
        var (inMemory, withOpenGl) = (Path.Combine(folder, moment + "-memory.png"), Path.Combine(folder, moment + "-opengl.png"));
        player.ShootAtRest(inMemory);
        window.Show(canvas =>
        {
            if (canvas.Context == null)
                throw new PlaytestException("OpenGL can't be had here.");
            player.Game.Draw(canvas);
            Player.Write(canvas.Surface!, withOpenGl);
        });
        var share = ShareFarOff(inMemory, withOpenGl);
        Console.WriteLine($"{moment}: {100 * share:0.00} % of the pixels differ by more than {FarOff}");
        return share <= MostFarOff;
    }

    static float ShareFarOff(string one, string other)
    {
        using var first = SKBitmap.Decode(one);
        using var second = SKBitmap.Decode(other);
        if (first.Info.Size != second.Info.Size)
            return 1;
        var (a, b) = (first.GetPixelSpan().ToArray(), second.GetPixelSpan().ToArray());
        return Enumerable.Range(0, a.Length / 4)
            .Count(i => Enumerable.Range(4 * i, 3).Any(j => Math.Abs(a[j] - b[j]) > FarOff)) / (a.Length / 4f);
    }
}
