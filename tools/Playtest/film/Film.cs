using System.Globalization;
using SkiaSharp;

namespace SlimeFarm.Playtest;

/// <summary>
/// Lays what happens on the farm side by side, a picture every few frames: a still hides what jumps, flickers or covers something else.
/// A new scene gets its line in <see cref="Scenes"/>.
/// </summary>
public static partial class Film
{
    /// <summary>Units in view. On a larger farm more of it is filmed, as large on the sheet.</summary>
    const float NewFarmWidth = 8;

    const int Columns = 8, Gap = 4, Caption = 20;

    /// <summary>A wider piece is laid down smaller: a long film of the whole farm would make a sheet that no memory holds.</summary>
    const int WidestPicture = 800;

    /// <summary>Viewers refuse a higher one. A scene that would need it is shown in fewer pictures.</summary>
    const int HighestSheet = 7000;

    static readonly SKPaint White = new() { Color = SKColors.White, IsAntialias = true };

    /// <summary>A show on the farm.</summary>
    /// <param name="Name">Of the scene and its file.</param>
    /// <param name="Seconds">How long it is filmed.</param>
    /// <param name="Width">Of the piece of a new farm that is filmed, in units. It is three quarters as high.</param>
    /// <param name="Begin">Prepares and starts it, and answers the middle of that piece.</param>
    sealed record Scene(string Name, int Seconds, float Width, Func<Player, Vector2> Begin);

    public static int Run(Arguments arguments)
    {
        var only = arguments.Option("only").Split(',', StringSplitOptions.RemoveEmptyEntries);
        var unknown = only.Except(Scenes.Select(static scene => scene.Name)).ToArray();
        if (unknown.Length > 0)
            throw new PlaytestException($"No scene: {unknown[0]}. Known: {string.Join(", ", Scenes.Select(static scene => scene.Name))}");
        foreach (var scene in Scenes.Where(scene => only.Length == 0 || only.Contains(scene.Name)))
        {
            using var player = new Player(arguments.Size, arguments.Option("lang", "en"), arguments.Number("seed", 1));
            Open(player, arguments.Option("farm"), arguments.Option("hour"));
            var file = Path.Combine(arguments[0], scene.Name + ".png");
            Shoot(player, scene, arguments, file);
            Console.WriteLine(file);
            if (player.Errors.Count > 0)
                throw new PlaytestException($"The game logged an error in '{scene.Name}'.");
        }
        return 0;
    }

    static void Open(Player player, string farm, string hour)
    {
        player.Wait(1);
        if (farm == "full")
            FullFarm.Begin(player);
        else
            Farms.Begin(player);
        Farms.AddGems(1_000_000);
        if (Shots.Hours.FirstOrDefault(known => known.Name == hour) is { Name: not null } chosen)
            Farms.Current.Data.Player.Context.InGameTime.DayProgress01 = chosen.DayProgress;
        player.Wait(hour == "" ? 2 : 12); // the light changes slowly
        Farms.WelcomeNewSlimes(player);
    }

    static void Shoot(Player player, Scene scene, Arguments arguments, string file)
    {
        var (from, length) = (arguments.Seconds("from", 0), arguments.Seconds("seconds", scene.Seconds));
        var part = Frame(scene, scene.Begin(player));
        player.Wait(Math.Max(from, Player.Frame));
        var scale = Math.Min(1, WidestPicture / (float)part.Width);
        var picture = new SKSize(part.Width * scale, part.Height * scale).ToSizeI();
        var cell = new SKSizeI(picture.Width + Gap, picture.Height + Caption);
        var most = HighestSheet / cell.Height * Columns;
        var frames = Math.Max(arguments.Number("frames", 6), (int)MathF.Ceiling(length / Player.Frame / most));
        var count = (int)MathF.Ceiling(length / (frames * Player.Frame));
        var rows = (count + Columns - 1) / Columns;
        using var sheet = SKSurface.Create(new SKImageInfo(Math.Min(count, Columns) * cell.Width, rows * cell.Height));
        sheet.Canvas.Clear(SKColors.Black);
        for (var i = 0; i < count; i++)
        {
            var corner = new SKPoint(i % Columns * cell.Width, i / Columns * cell.Height);
            Label(sheet.Canvas, corner, from + i * frames * Player.Frame);
            sheet.Canvas.Save();
            sheet.Canvas.Translate(corner.X, corner.Y + Caption);
            sheet.Canvas.Scale(scale);
            player.DrawPart(sheet.Canvas, part, default);
            sheet.Canvas.Restore();
            for (var frame = 0; frame < frames; frame++)
                player.Step();
        }
        Player.Write(sheet, file);
    }

    /// <summary>The piece of the screen around a place on the farm.</summary>
    static SKRectI Frame(Scene scene, Vector2 middle)
    {
        var width = (int)(scene.Width * Screen.Size.X / NewFarmWidth);
        var height = 3 * width / 4;
        var center = Farms.ToScreen(middle);
        return SKRectI.Create((int)center.X - width / 2, (int)center.Y - height / 2, width, height);
    }

    static void Label(SKCanvas canvas, SKPoint corner, float seconds)
    {
        using var label = TextLayout.Create(seconds.ToString("0.00", CultureInfo.InvariantCulture), new TextStyle(16, FontWeight.Bold));
        label.Draw(canvas, corner.X, corner.Y, White);
    }
}
