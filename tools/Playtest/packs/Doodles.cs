using SkiaSharp;

namespace SlimeFarm.Playtest;

/// <summary>The pictures of a player who likes to paint: "sky", "clouds", "hills", "ground", "frame", and "flag1" to "flag4".</summary>
public static class Doodles
{
    /// <summary>He will choose these the next time he is asked for files.</summary>
    public static void Pick(Player player, params string[] names) => player.Window.Choices.Enqueue(Array.ConvertAll(names, Write));

    static string Write(string name)
    {
        var path = Path.Combine(DataFolder.Root, "Doodles", name + ".png");
        Services.Get<IFiles>().Write(path, Paint(name).EncodeToPng());
        return path;
    }

    static Texture Paint(string name) => name switch
    {
        "sky" => Texture.Paint(512, 128, PaintSky),
        "clouds" => Texture.Paint(
            256, 120, static canvas => PaintHumps(canvas, "#FFF1F4", 14, (40, 26), (58, 20), (76, 26), (170, 48), (188, 44))),
        "hills" => Texture.Paint(192, 56, static canvas => PaintHumps(canvas, "#7C6BB5", 48, (0, 70), (70, 52), (130, 64), (192, 70))),
        "ground" => Texture.Paint(32, 16, PaintGround),
        "frame" => Texture.Paint(64, 48, PaintFrame),
        ['f', 'l', 'a', 'g', var phase] => Texture.Paint(40, 64, canvas => PaintFlag(canvas, phase - '0')),
        _ => throw new PlaytestException($"there is no picture '{name}'"),
    };

    static void PaintSky(SKCanvas canvas)
    {
        string[] bands = ["#8E8BD8", "#B796DB", "#E4A3CF", "#FFB8B0", "#FFD4A3"];
        for (var i = 0; i < bands.Length; i++)
            Box(canvas, bands[i], 0, 26 * i, 512, 26);
        PaintHumps(canvas, "#FFF3C4", 18, (380, 62));
    }

    static void PaintHumps(SKCanvas canvas, string color, float radius, params (float X, float Y)[] middles)
    {
        using var paint = new SKPaint { Color = SKColor.Parse(color) };
        foreach (var (x, y) in middles)
            canvas.DrawCircle(x, y, radius, paint);
    }

    static void PaintGround(SKCanvas canvas)
    {
        Box(canvas, "#8A5A44", 0, 6, 32, 10);
        Box(canvas, "#4FA85B", 0, 3, 32, 4);
        Box(canvas, "#4FA85B", 6, 1, 2, 2);
        Box(canvas, "#FF94BA", 20, 0, 3, 3);
        Box(canvas, "#B07A58", 12, 10, 4, 2);
    }

    static void PaintFrame(SKCanvas canvas)
    {
        using var paint = new SKPaint { Color = SKColor.Parse("#B8683F"), IsStroke = true, StrokeWidth = 10 };
        canvas.DrawRect(0, 0, 64, 48, paint);
    }

    static void PaintFlag(SKCanvas canvas, int phase)
    {
        for (var x = 0; x < 32; x++)
            Box(canvas, x / 8 % 2 == 0 ? "#EE6458" : "#FFE07A", 7 + x, 7 + MathF.Round(3 * MathF.Sin(x / 5f + phase * 1.57f)), 1, 18);
        Box(canvas, "#5C3838", 4, 2, 3, 62);
    }

    static void Box(SKCanvas canvas, string color, float x, float y, float width, float height)
    {
        using var paint = new SKPaint { Color = SKColor.Parse(color) };
        canvas.DrawRect(x, y, width, height, paint);
    }
}
