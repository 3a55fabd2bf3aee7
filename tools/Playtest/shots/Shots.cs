namespace SlimeFarm.Playtest;

/// <summary>Takes a picture of every named screen. A new screen gets its line in the file of its subject.</summary>
public static partial class Shots
{
    /// <summary>Begins at a fresh title and goes to its screen.</summary>
    sealed record Shot(string Name, Action<Player> Open)
    {
        /// <summary>By its name, or by the beginning of it with a star.</summary>
        public bool IsMeantBy(string word) => word.EndsWith('*') ? Name.StartsWith(word[..^1]) : Name == word;
    }

    /// <summary>What this edition doesn't open, and what flies past.</summary>
    static readonly EUIPanel[] Unseen =
    [
        EUIPanel.GameInfoFrameMode, EUIPanel.GameInfoScreenScroll, EUIPanel.BuildingHappyHouse, EUIPanel.BuildingLuminarie,
        EUIPanel.SteamUGCReview, EUIPanel.RewardEffect,
    ];

    static Shot[] Screens =>
    [
        .. OfTitle,
        .. OfLessons,
        .. OfYard,
        .. OfSky,
        Signs,
        .. OfCompanies,
        .. OfHud,
        .. OfOptions,
        .. OfFarmHouse,
        .. OfFood,
        .. OfSlimes,
        .. OfDecorations,
        .. OfPacks,
        .. OfHelpers,
        .. OfNotices,
        .. OfBuildings,
    ];

    public static int Run(Arguments arguments)
    {
        var only = arguments.Option("only", "*").Split(',');
        var chosen = Screens.Where(shot => only.Any(shot.IsMeantBy)).ToArray();
        if (chosen.Length == 0)
            throw new PlaytestException(
                $"There is no screen '{arguments.Option("only")}'. Known: {string.Join(", ", Screens.Select(s => s.Name))}");
        Farms.InterfaceSize = arguments.Number("interface", 100);
        var unseen = PanelList.All.Keys.Except(Unseen).ToHashSet();
        foreach (var shot in chosen)
        {
            using var player = Visit(shot, arguments.Size, arguments.Option("lang", "en"));
            var file = Path.Combine(arguments[0], shot.Name + ".png");
            player.ShootAtRest(file);
            Console.WriteLine(file);
            if (player.Errors.Count > 0)
                throw new PlaytestException($"The game logged an error on the way to '{shot.Name}'.");
            unseen.RemoveWhere(Services.Get<ManagerUI>().IsShow);
        }
        if (chosen.Length == Screens.Length && unseen.Count > 0)
            throw new PlaytestException($"No screen shows {string.Join(", ", unseen)}.");
        return 0;
    }

    /// <summary>Starts the game and goes to the screen.</summary>
    public static Player Visit(string name, Vector2 size) => Visit(Screens.Single(screen => screen.Name == name), size, "en");

    static Player Visit(Shot shot, Vector2 size, string language)
    {
        var player = new Player(size, language);
        player.Wait(1);
        shot.Open(player);
        player.Wait(1.6f);
        return player;
    }

    /// <summary>A screen of a new farm whose player has some gems.</summary>
    static Shot OnFarm(string name, Action<Player> open)
    {
        return new(name, OpenOnFarm);

        void OpenOnFarm(Player player)
        {
            Farms.Begin(player);
            Farms.AddGems(12430);
            player.Wait(2);
            open(player);
        }
    }

    /// <summary>Clicks on the first slime, which has a long name and longs for many things.</summary>
    static void ChooseSlime(Player player)
    {
        var slime = Farms.Current.Data.Actors.Slimes[0];
        slime.ObjectName = "Wobbleton III. <b>";
        slime.Context.EvolveExp = slime.SlimeData.EvolveExpMax * 62 / 100;
        slime.Context.NeedFoodForEvolve = [.. Farms.Current.Data.MasterData.FoodData.DataList.Take(4).Select(static food => food.guid)];
        player.Click(Farms.ToScreen(slime.GetPlaceInYard().OffsetY(0.1f)));
    }

    /// <summary>On a larger interface it may first have to be scrolled into view.</summary>
    static void ClickNamed(Player player, string name) => player.Click(Places.Reveal(player, name));

    /// <summary>For the tooltip of something on a panel that has just opened.</summary>
    static void PointAt(Player player, string name)
    {
        player.Wait(0.5f);
        player.Point(Places.Find(name));
    }
}
