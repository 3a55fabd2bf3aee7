namespace SlimeFarm.Playtest;

/// <summary>A game that plays and saves without a pause until somebody ends it.</summary>
public static class BusyFarm
{
    const float HalfYard = 2;

    static readonly string[] Buildings = ["FarmField", "Campfire", "LogBench", "Playground", "SlimeTrap", "CropsStand"];

    static readonly Action<Player, Random>[] Deeds =
    [
        (_, random) => Farms.AddGems(random.Next(1, 20000)),
        (player, random) => Farms.Buy(player, Buildings[random.Next(Buildings.Length)], AnyPlace(random)),
        (player, random) => Farms.Move(player, Buildings[random.Next(Buildings.Length)], AnyPlace(random)),
        (_, _) => Farms.Plant("Strawberry"),
        (player, random) => player.Click(Farms.ToScreen(new Vector2(AnyPlace(random), 0.1f))),
        (_, _) => Farms.AddSlime(),
    ];

    public static int Run(Arguments arguments)
    {
        var (folder, seed) = (arguments[0], arguments.Number("seed", 1));
        var random = new Random(seed);
        using var player = new Player(arguments.Size, seed: seed, data: folder, files: new Witness(folder));
        Farms.Load(player, 0);
        Worker.IsInline = false; // from now on the disk is as slow as it is
        Console.WriteLine("The farm is played.");
        while (true)
        {
            DoSomething(player, random);
            player.Wait(random.NextSingle());
            Save(player);
        }
    }

    /// <summary>Not everything works out: there is no room, or not enough gems.</summary>
    static void DoSomething(Player player, Random random)
    {
        try
        {
            Deeds[random.Next(Deeds.Length)](player, random);
        }
        catch (PlaytestException)
        {
            player.Click(Farms.ToScreen(Vector2.Zero), PointerButton.Right);
        }
    }

    static void Save(Player player)
    {
        var saving = Farms.Current.Save(notiToUser: false);
        while (!saving.IsCompleted)
            player.Step();
        if (!saving.Result)
            throw new PlaytestException("the farm was not saved");
    }

    static float AnyPlace(Random random) => (random.NextSingle() * 2 - 1) * HalfYard;
}
