namespace SlimeFarm.Playtest;

/// <summary>Takes a picture of every named screen. A new screen gets its line in <see cref="Screens"/>.</summary>
public static class Shots
{
    /// <summary>Each begins at a fresh title and goes to its screen.</summary>
    static readonly (string Name, Action<Player> Open)[] Screens =
    [
        ("title", p => p.Wait(1.5f)),
        ("title-options", p => ClickNamed(p, "Options")),
        ("title-rename", p =>
        {
            if (Ui.Find("Rename0") != null)
                ClickNamed(p, "Rename0");
        }),
        ("title-quit", p => ClickNamed(p, "Quit")),
    ];

    public static int Run(Arguments arguments)
    {
        var only = arguments.Option("only");
        var chosen = Screens.Where(s => only == "" || s.Name == only).ToArray();
        if (chosen.Length == 0)
            throw new PlaytestException($"There is no screen '{only}'. Known: {string.Join(", ", Screens.Select(s => s.Name))}");
        foreach (var (name, open) in chosen)
        {
            using var player = new Player(arguments.Size, arguments.Option("lang", "en"));
            player.Wait(1);
            open(player);
            player.Wait(0.6f);
            var file = Path.Combine(arguments[0], name + ".png");
            player.Shoot(file);
            Console.WriteLine(file);
        }
        return 0;
    }

    static void ClickNamed(Player player, string name) => player.Click(Places.Find(name));
}
