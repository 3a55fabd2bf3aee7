/*
 * Brings the game to one named state after another by script and saves a PNG of what the player
 * then sees. Run chooses entries from the Screens table, starts a new Player and frame loop for
 * each, performs the entry's action, lets the screen settle and takes the picture. Entries wrapped
 * in OnFarm find a farm with gems already running, while the bare ones begin on the title and must
 * start a farm themselves if they want one. The helpers below the table mix real clicks with
 * direct changes to game data, and data a page shows is mostly set before the page is opened.
 * Waits between steps matter, because a place is looked up at the moment of the click.
 */
namespace SlimeFarm.Playtest;

/// <summary>Takes a picture of every named screen. A new screen gets its line in <see cref="Screens"/>.</summary>
public static class Shots
{
    /// <summary>Each begins at a fresh title and goes to its screen.</summary>
    static readonly (string Name, Action<Player> Open)[] Screens =
    [
        ("title", p => p.Wait(1.5f)),
        ("title-options", p => ClickNamed(p, "Options")),
        ("title-farms", p =>
        {
            SaveFarm(p);
            // The offset is multiplied by Screen.Scale, so the pointer keeps its position relative
            // to the slot at another interface scale. It rests there without clicking, so the
            // title stays as it is.
            p.Point(Places.Find("Slot0") - new Vector2(0, 16 * Screen.Scale));
        }),
        ("title-rename", p =>
        {
            // SaveFarm has itself renamed through Rename0 and confirmed with Return, so the next
            // click begins a second renaming, of a farm that already bears the long name.
            SaveFarm(p);
            ClickNamed(p, "Rename0");
        }),
        ("title-quit", p => ClickNamed(p, "Quit")),
        ("story", p =>
        {
            Farms.BeginStory(p);
            p.Wait(5);
        }),
        ("lesson", BeginLessons),
        ("lesson-skipping", p =>
        {
            BeginLessons(p);
            ClickNamed(p, "Hud.Options");
            p.Wait(0.6f);
            ClickNamed(p, "SkipLessons");
        }),
        ("lesson-skipped", p =>
        {
            BeginLessons(p);
            ClickNamed(p, "Hud.Options");
            p.Wait(0.6f);
            ClickNamed(p, "SkipLessons");
            p.Wait(0.6f);
            // Goes the way of "lesson-skipping" and one step further: that entry stops at the
            // question, this one answers it and gives the lessons two seconds to go away.
            ClickNamed(p, "Ok");
            p.Wait(2);
        }),
        OnFarm("farm-house-story", p =>
        {
            // Calls the cut scene directly, so the farm need not reach that level first. With the
            // 1.6 seconds that Run adds, the picture shows it about 7.6 seconds after the call.
            Farms.Current.UI.ShowFarmLevelupCutScene(3);
            p.Wait(6);
        }),
        OnFarm("hud", _ => { }),
        OnFarm("hud-night", p =>
        {
            // DayProgress01 is a fraction of the day, so the hour is set at once instead of being
            // waited for. The three seconds let the scene follow before ChooseSlime looks up where
            // the slime stands.
            Farms.Current.Data.Player.Context.InGameTime.DayProgress01 = 0.83f;
            p.Wait(3);
            ChooseSlime(p);
        }),
        OnFarm("hud-menu", p => p.Point(Places.Find("Hud.Favourites"))),
        OnFarm("hud-hidden", p => ClickNamed(p, "Hud.HideInterface")),
        OnFarm("bench-menu", p =>
        {
            Farms.Buy(p, "LogBench", -2.3f);
            Hold(p, "LogBench");
        }),
        OnFarm("keys-on-farm", p => new Keys(p).Reach("Restaurant")),
        OnFarm("building-menu", p => Hold(p, "Windmill")),
        OnFarm("farm-house-menu", p => Hold(p, "FarmHouse")),
        OnFarm("select-crop", p =>
        {
            Farms.Buy(p, "FarmField", -2f);
            // Repeats the -2 at which the field was bought; if one of them changes, the other must
            // follow or the click misses.
            p.Click(Farms.ToScreen(new Vector2(-2f, 0.1f)));
        }),
        OnFarm("farm-house", p => ClickNamed(p, "Hud.Home")),
        OnFarm("farm-house-stored", StoreBenches),
        OnFarm("farm-house-grid", p =>
        {
            StoreBenches(p);
            ClickNamed(p, "ViewType");
        }),
        OnFarm("building-selector", p =>
        {
            StoreBenches(p);
            ClickNamed(p, "PlaceLogBench");
        }),
        OnFarm("shop", p => ClickNamed(p, "Hud.Shop")),
        OnFarm("shop-all", p =>
        {
            ClickNamed(p, "Hud.Shop");
            p.Wait(0.3f);
            ClickNamed(p, "OnlyBuildables");
            p.Wait(0.2f);
            p.Scroll(Screen.Size / 2, -100);
        }),
        OnFarm("options", p => ClickNamed(p, "Hud.Options")),
        OnFarm("options-large", p =>
        {
            // The size changes before the options open, and the wait lets the interface settle,
            // since ClickNamed looks up the button's place once and a later shift would make it
            // miss.
            Farms.Current.Logic.OnUISizeChanged(4);
            p.Wait(0.2f);
            ClickNamed(p, "Hud.Options");
        }),
        OnFarm("options-monitors", p =>
        {
            p.Window.MonitorCount = 2;
            ClickNamed(p, "Hud.Home");
            p.Wait(0.5f);
            if (Services.Get<ManagerUI>().TryGetView<UIPanelFarmHouseFacilityView>(EUIPanel.FarmHouseFacility, out var house))
                house.Tabs.Selected = UIPanelFarmHouseFacilityView.Options;
        }),
        OnFarm("help", p => ShowOption(p, "Help")),
        OnFarm("help-page", p => ShowOption(p, "Help", "HelpSlimeLimitInfo")),
        OnFarm("statistics", p => ShowOption(p, "Statistics")),
        OnFarm("support", p =>
        {
            var (player, settings) = (Services.Get<MasterData>().DefaultPlayerData, Services.Get<MasterData>().DefaultSettings);
            // One chained assignment gives the same word to all four values. It must come before
            // ShowOption opens the page that shows them.
            player.DiscodeURL = settings.StorePageURL = settings.SupportMail = settings.WebsiteURL = "address";
            ShowOption(p, "Support");
        }),
        OnFarm("collection", p => ClickNamed(p, "Hud.Collection")),
        OnFarm("collection-full", p =>
        {
            KnowAllSlimes();
            ClickNamed(p, "Hud.Collection");
        }),
        OnFarm("feed", p => ClickNamed(p, "Hud.Feed")),
        OnFarm("feed-serving", p =>
        {
            // The carrots must be in stock before the panel opens, because TakeFoodCarrot is
            // clicked there. The last step points at the ground without clicking, which leaves the
            // serving unfinished.
            Farms.Find("Windmill").Inventory.AddItem(EItemType.Food_Carrot, 1204);
            ClickNamed(p, "Hud.Feed");
            p.Wait(0.4f);
            ClickNamed(p, "TakeFoodCarrot");
            p.Point(Farms.ToScreen(new Vector2(-1, 0.1f)));
        }),
        OnFarm("windmill", p => OpenWindmill(p)),
        OnFarm("windmill-stock", p =>
        {
            Farms.Find("Windmill").Inventory.AddItem(EItemType.Food_Carrot, 1204);
            OpenWindmill(p, "Fields.Stock");
        }),
        OnFarm("windmill-shop", p => OpenWindmill(p, "Fields.Shop")),
        OnFarm("windmill-stock-empty", p => OpenWindmill(p, "Fields.Stock")),
        OnFarm("windmill-planting", p => OpenWindmill(p, "PlantField")),
        OnFarm("windmill-new", p => p.Click(Farms.ToScreen(Farms.Find("Windmill").GetLocalPosition().OffsetY(0.2f)))),
        OnFarm("restaurant", p => OpenRestaurant(p, dayProgress: 0.1f)),
        OnFarm("restaurant-new", p => p.Click(Farms.ToScreen(Farms.Find("Restaurant").GetLocalPosition().OffsetY(0.2f)))),
        OnFarm("restaurant-night", p => OpenRestaurant(p, dayProgress: 0.8f)),
        OnFarm("restaurant-kitchen", p =>
        {
            OpenRestaurant(p, dayProgress: 0.1f);
            p.Press(Key.Escape);
        }),
        OnFarm("slime-card", p => ChooseSlime(p)),
        OnFarm("slime-details", p => ShowDetails(p, "SlimeDetails")),
        OnFarm("slime-character", p => ShowDetails(p, "SlimeDetails", "SlimePage1")),
        OnFarm("slime-diary", p => ShowDetails(p, "SlimeDetails", "SlimePage2")),
        OnFarm("slime-evolution", p => ShowDetails(p, "SlimeEvolution")),
        OnFarm("slime-sell", p => ShowDetails(p, "SlimeDetails", "SellSlime")),
        OnFarm("slimes", p => ClickNamed(p, "Hud.Slimes")),
        OnFarm("slimes-many", p =>
        {
            // Twelve arrivals 0.3 seconds apart take 3.6 seconds, and one more second lets the
            // last one come. Then a single WelcomeNewSlimes covers them before the list is opened.
            for (var i = 0; i < 12; i++)
            {
                Farms.AddSlime();
                p.Wait(0.3f);
            }
            p.Wait(1);
            Farms.WelcomeNewSlimes();
            ClickNamed(p, "Hud.Slimes");
            p.Wait(0.4f);
            ClickNamed(p, $"Slime{Farms.Current.Data.Actors.GetActorsOfType<StageActor_Slime>().First().InstanceID}");
        }),
        OnFarm("bungalow", p =>
        {
            Farms.Buy(p, "SlimeBungalow", 2.3f);
            var slime = Farms.Current.Data.Actors.GetActorsOfType<StageActor_Slime>().First();
            // Drops what the slime was about to do, so that no queued command still drives it
            // while it moves into the bungalow. Its InstanceID, kept from before the move, then
            // names its button on the page.
            slime.CommandRunner.Clear();
            Farms.Current.Logic.TrySlimeArchiveToBungalow(slime);
            p.Wait(2);
            p.Click(Farms.ToScreen(new Vector2(2.3f, 0.1f)));
            p.Wait(0.4f);
            ClickNamed(p, $"Slime{slime.InstanceID}");
        }),
        OnFarm("slime-shop-empty", p => OpenBungalow(p, "Bungalow.Shop")),
        OnFarm("slime-shop", p =>
        {
            // This call is what sets the picture apart from "slime-shop-empty", and it has to come
            // before the shop page is built.
            KnowAllSlimes();
            OpenBungalow(p, "Bungalow.Shop");
        }),
        OnFarm("slime-buying", p =>
        {
            KnowAllSlimes();
            OpenBungalow(p, "Bungalow.Shop");
            p.Wait(0.2f);
            ClickNamed(p, "BuyBabyGreen");
            p.Point(Farms.ToScreen(new Vector2(-2, 0)));
        }),
        OnFarm("slime-tries", p =>
        {
            KnowAllSlimes();
            OpenBungalow(p, "Bungalow.Shop");
            p.Wait(0.2f);
            ClickNamed(p, "PickRarityBabyGreen");
        }),
        OnFarm("slime-tries-running", p =>
        {
            KnowAllSlimes();
            OpenBungalow(p, "Bungalow.Shop");
            p.Wait(0.2f);
            ClickNamed(p, "PickRarityBabyGreen");
            p.Wait(0.4f);
            ClickNamed(p, "StartTries");
        }),
        OnFarm("slimes-gone", p =>
        {
            AddGrownUps(p, 2);
            // Walks a copy, so selling can take slimes from the farm without disturbing the loop.
            // The slime that the farm began with is sold too, and saveInSlimeLeavedController
            // keeps them on record for the page of those gone.
            foreach (var slime in Farms.Current.Data.Actors.GetActorsOfType<StageActor_Slime>().ToArray())
                Farms.Current.Logic.TrySlimeSell(slime, showEffect: false, saveInSlimeLeavedController: true);
            p.Wait(1);
            OpenBungalow(p, "Bungalow.Gone");
        }),
        OnFarm("merge-empty", p =>
        {
            Farms.Buy(p, "SlimeMerge", -2.3f);
            p.Click(Farms.ToScreen(new Vector2(-2.3f, 0.1f)));
        }),
        OnFarm("merge", p =>
        {
            Farms.Buy(p, "SlimeMerge", -2.3f);
            AddGrownUps(p, 1);
            p.Click(Farms.ToScreen(new Vector2(-2.3f, 0.1f)));
            p.Wait(0.4f);
            // Takes the last two slimes, so there must be at least two: of four, indexes 3 and 2
            // go left and right. The buttons carry the instance ids, which are known only while
            // the game runs.
            var slimes = Farms.Current.Data.Actors.GetActorsOfType<StageActor_Slime>().ToArray();
            ClickNamed(p, $"MergeLeft{slimes[^1].InstanceID}");
            p.Wait(0.2f);
            ClickNamed(p, $"MergeRight{slimes[^2].InstanceID}");
        }),
        OnFarm("greenhouse-new", p => OpenBought(p, "GreenHouse")),
        OnFarm("greenhouse", p => OpenGreenHouse(p)),
        OnFarm("greenhouse-crops", p =>
        {
            OpenGreenHouse(p);
            p.Wait(0.4f);
            ClickNamed(p, "ChangeCrop");
        }),
        OnFarm("greenhouse-taking-out", p =>
        {
            OpenGreenHouse(p);
            p.Wait(0.4f);
            ClickNamed(p, "TakeOut");
        }),
        OnFarm("garden", p => OpenBought(p, "Garden")),
        OnFarm("garden-gift", p => OpenGift(p)),
        OnFarm("garden-waiting", p =>
        {
            Farms.AddGems(5000);
            Farms.Buy(p, "Campfire", 2.3f);
            OpenBought(p, "Garden");
            // The record belongs to the garden just bought, so it can be fetched only after
            // OpenBought. 254 of 600 puts the waiting at about 42 percent.
            var garden = Farms.Current.Data.Contents.Context.GardenController.GetInstanceData(Farms.Find("Garden").InstanceID)!;
            (garden.ElapsedTime, garden.ElapsedTimeMax) = (254, 600);
            // The times were changed behind the back of a page already open, so it has to be told
            // to draw itself again.
            Farms.Current.UI.Refresh();
        }),
        OnFarm("laboratory", p =>
        {
            // This first call buys the laboratory; the second finds it standing and just sets
            // another level.
            Research(p, ESlimeLabEffectType.Economy_GemGeneration, 3);
            Research(p, ESlimeLabEffectType.Restaurant_MultiCooking, 2);
            // Lowers the required farm level to 1 for each research after the first, which keeps
            // its own, so that the new farm's low level holds none of them back. It has to happen
            // before the click opens the page.
            foreach (var research in Services.Get<MasterData>().SlimeLaboratoryDataDataList.Skip(1))
                research.LimitFarmLevel = 1;
            p.Click(Farms.ToScreen(Farms.Find("SlimeLaboratory").GetLocalPosition().OffsetY(0.1f)));
        }),
        OnFarm("crops-stand", p => OpenCropsStand(p)),
        OnFarm("crops-stand-call", p =>
        {
            // Without this research the picture would be that of "crops-stand". Research puts the
            // laboratory at 2.3, which leaves -2.3 free for the stand.
            Research(p, ESlimeLabEffectType.UnlockFunction_CropsStandCallOtherTrader, 1);
            OpenCropsStand(p);
            p.Wait(0.4f);
            ClickNamed(p, "CallMerchant");
        }),
        OnFarm("dog-house", p => OpenHelperHome(p, "HappyHouse", EUIPanel.BuildingDogHouse)),
        OnFarm("robot-dock", p => OpenHelperHome(p, "RobotCleaner", EUIPanel.BuildingRobotCleaner)),
        OnFarm("helpers", p =>
        {
            Farms.AddGems(100000);
            Farms.Buy(p, "HappyHouse", 2.3f);
            Farms.Buy(p, "RobotCleaner", -2.3f);
            var crops = new Dictionary<EItemType, int> { [EItemType.Food_Carrot] = 7 };
            Farms.Current.Logic.TryDropItemToWorld(crops, new Vector2(1.6f, 0), pickupable: true, useChunk: true).Forget("Dropping crops");
            // Waits for a sign that a helper is at work, namely a crop that has a CarriedObject,
            // and not for a fixed time, since the helper has to walk there first.
            p.WaitUntil(() => Farms.Current.Data.Props.GetPropsOfType<StagePropFood>().Any(static food => food.Get<CarriedObject>() != null), 40);
        }),
        OnFarm("scenery", p => OpenDecorations(p)),
        OnFarm("decorations", p =>
        {
            OpenDecorations(p);
            ClickNamed(p, "Decorations");
        }),
        OnFarm("decorations-choosing", p => ArrangeTulips(p)),
        OnFarm("decorations-moving", p =>
        {
            ArrangeTulips(p);
            // Meets the tulips that ArrangeTulips set down at 1.9. They must be picked before the
            // pointer moves to 1 and the keys are pressed.
            p.Click(Farms.ToScreen(new Vector2(1.9f, 0.1f)));
            p.Point(Farms.ToScreen(new Vector2(1, 0.1f)));
            p.Press(Key.Equals);
            p.Press(Key.LeftArrow);
        }),
        OnFarm("scenery-blossom", p =>
        {
            // Marks each background piece as bought before the page opens, so that the click on
            // the blossom set chooses it and does not have to pay for it.
            foreach (var piece in Services.Get<MasterData>().Database.GetDataList<StageBackgroundSetData>())
                Farms.Current.Data.Player.Context.Background.AddToPurchasedList(piece.guid);
            OpenDecorations(p);
            ClickNamed(p, "SceneryBlossomSet");
            p.Wait(0.2f);
            p.Press(Key.Escape);
        }),
        OnFarm("fountain", p =>
        {
            Farms.Buy(p, "Fountain", -2.2f);
            for (var i = 0; i < 3; i++)
                Farms.AddSlime();
            p.Wait(2);
            Farms.WelcomeNewSlimes();
            // Sends the farm's own slime along with the three newcomers. Clearing their queues
            // lets the bath come before whatever they had planned, and the wait below ends once no
            // seat is free.
            foreach (var slime in Farms.Current.Data.Actors.GetActorsOfType<StageActor_Slime>())
                slime.BehaviorAI.RunCommand(EBehaviorType.UseFountain, 0, clearQueuedCommands: true);
            var bath = Farms.Find("Fountain").Get<StagePropBuilding_Fountain>()!;
            p.WaitUntil(() => !bath.IsSeatable(), 20);
        }),
        OnFarm("lantern-show", p =>
        {
            Farms.AddGems(200000);
            Farms.Buy(p, "Luminarie", -2.2f);
            Farms.Current.Data.Player.Context.InGameTime.DayProgress01 = 0.8f;
            var (arch, show) = (Farms.Find("Luminarie"), Farms.Find("Luminarie").Get<StagePropBuilding_Luminarie>()!.InstanceData!);
            // The state must be Ready before the start is tried. The remaining time for the slimes
            // is set after the start, so that starting cannot overwrite it; the 14 seconds of
            // waiting leave room for those 5 and for the show.
            show.EventType = Data_BuildingLuminarie.EEventType.Ready;
            Farms.Current.Logic.TryLuminarieStartEvent(arch.InstanceID, show);
            show.WaitForSlimeRemainTime = 5;
            p.Wait(14);
        }),
        OnFarm("gift", p => OfferGift(p, day: 2)),
        OnFarm("gift-late", p => OfferGift(p, day: 15)),
        OnFarm("achievement", _ => Farms.Current.UI
            .ShowAchievementCompleted(Services.Get<MasterData>().Database.GetDataList<AchievementData>()[0]).Forget("Showing a banner")),
        OnFarm("new-slime", _ => Farms.Current.UI.ShowNewSlime(Slimes[1], ERarity.Common)),
        OnFarm("new-slime-mythic", p =>
        {
            // Picks the kind with the most entries in EvolveFavorieFoodExp, the fullest case for
            // the panel; among equals MaxBy takes the first.
            Farms.Current.UI.ShowNewSlime(Slimes.MaxBy(static slime => slime.EvolveFavorieFoodExp.Count)!, ERarity.Mythic);
            p.Wait(3); // so great a newcomer takes its time
        }),
        OnFarm("level-up", _ => Farms.LevelUp("FarmHouse")),
        OnFarm("placing", p =>
        {
            // Chooses a bench and then just points at the ground, so it is pictured before it is
            // put down.
            Farms.Choose("LogBench");
            p.Point(Farms.ToScreen(new Vector2(-2, 0)));
        }),
        OnFarm("notice", _ => Ask.ShowNotiBox(GameLocalization.GetDefault("SetNameLengthLimit"))),
        OnFarm("notice-guide", _ => Ask.ShowNpcNotiBox(UINpcPortraitImage.EType.Smile, LongestLine())),
        OnFarm("dialog-guide", _ => Ask.ShowDialogBox(EMessageBoxType.OkCancel, UINpcPortraitImage.EType.Surprise, LongestLine())),
    ];

    /// <summary>
    /// Looked up anew at each use and not kept in a field, because Run starts a new Player for each
    /// screen and a kept list could belong to an earlier one.
    /// </summary>
    static IReadOnlyList<SlimeData> Slimes => Services.Get<MasterData>().ActorData.SlimeDataList;

    static UIInteractionService Ask => Services.Get<ManagerUI>().Interactions;

    /// <summary>
    /// Takes the folder for the pictures as its first argument. The option "only" must match a
    /// whole name in the same case: "hud" takes that one screen and not "hud-night". An empty
    /// option takes them all.
    /// </summary>
    public static int Run(Arguments arguments)
    {
        var only = arguments.Option("only");
        var chosen = Screens.Where(s => only == "" || s.Name == only).ToArray();
        // A mistyped name would otherwise make no picture and still return 0, which looks like
        // success.
        if (chosen.Length == 0)
            throw new PlaytestException($"There is no screen '{only}'. Known: {string.Join(", ", Screens.Select(s => s.Name))}");
        foreach (var (name, open) in chosen)
        {
            // A new player for each screen keeps changes such as the time of day or the interface
            // size from reaching the next picture. At the end of a round the loop is disposed
            // before the player, in reverse order of declaration.
            using var player = new Player(arguments.Size, arguments.Option("lang", "en"));
            using var loop = FrameLoop.Enter();
            player.Wait(1);
            open(player);
            player.Wait(1.6f);
            var file = Path.Combine(arguments[0], name + ".png");
            // The picture is saved before the errors are checked, so it is there to look at even
            // when the way to it failed. The first such failure ends the run, and later screens
            // are not taken.
            player.ShootAtRest(file);
            Console.WriteLine(file);
            if (player.Errors.Count > 0)
                throw new PlaytestException($"The game logged an error on the way to '{name}'.");
        }
        return 0;
    }

    /// <summary>A screen of a new farm whose player has some gems.</summary>
    static (string Name, Action<Player> Open) OnFarm(string name, Action<Player> open)
    {
        // Hands back the wrapped action without running it, so the static table can be built while
        // no game exists. Run calls it later.
        return (name, OpenOnFarm);

        void OpenOnFarm(Player player)
        {
            Farms.Begin(player);
            Farms.AddGems(12430);
            player.Wait(2);
            open(player);
        }
    }

    /// <summary>Back on the title, with a farm whose name is too long for its place.</summary>
    static void SaveFarm(Player player)
    {
        Farms.Begin(player);
        Farms.Leave(player);
        player.Wait(1);
        ClickNamed(player, "Rename0");
        // Renaming must have given its field the focus by now: the next line casts whatever is
        // focused to TextField, and throws if that is nothing or something else.
        player.Wait(0.4f);
        ((TextField)Ui.Focused!).Value = "말랑말랑슬라임들의아주아주큰농장";
        player.Press(Key.Return);
        player.Wait(0.4f);
    }

    /// <summary>Looks at his buildings, of which two benches are packed away.</summary>
    static void StoreBenches(Player player)
    {
        Farms.Buy(player, "LogBench", -2.3f);
        Farms.Buy(player, "LogBench", 2.3f);
        Farms.Current.Data.Props.TryGet(EBuildingType.LogBench, out var benches);
        // Copied before the loop, since packing a bench away may change the collection being
        // walked.
        foreach (var bench in benches!.ToArray())
            bench.SetInstall(false);
        ClickNamed(player, "Hud.Home");
        player.Wait(0.4f);
    }

    static void OfferGift(Player player, int day)
    {
        Farms.Current.UI.ShowMobileDailyGiftPanel(day).Forget("Offering the gift of the day");
        player.Wait(2.5f);
    }

    /// <summary>Somebody may stand before the door, where a click would meet him.</summary>
    static void OpenHelperHome(Player player, string kind, EUIPanel page)
    {
        Farms.AddGems(100000);
        Farms.Buy(player, kind, -2.3f);
        // Opens the page through the interface and passes it the building. Being a toggle, it
        // counts on the page being closed beforehand.
        Farms.Current.UI.TogglePanel(page, Farms.Find(kind));
    }

    /// <summary>
    /// Unlike OpenBought, waits after the click, so callers may click inside the page at once.
    /// </summary>
    static void OpenDecorations(Player player)
    {
        Farms.Buy(player, "Decorations", -2.3f);
        player.Click(Farms.ToScreen(new Vector2(-2.3f, 0.1f)));
        player.Wait(0.4f);
    }

    /// <summary>Buys tulips, and begins to arrange them.</summary>
    static void ArrangeTulips(Player player)
    {
        OpenDecorations(player);
        ClickNamed(player, "Decorations");
        player.Wait(0.2f);
        ClickNamed(player, "BuyDecoTulips");
        player.Click(Farms.ToScreen(new Vector2(1.9f, 0.1f)));
        player.Wait(2);
        ClickNamed(player, "MoveDecorations");
        player.Wait(0.6f);
    }

    /// <summary>
    /// Waits before each click, so every page has time to appear: "Help", "HelpSlimeLimitInfo"
    /// opens the options, then the help, then that page of it.
    /// </summary>
    static void ShowOption(Player player, params ReadOnlySpan<string> clicks)
    {
        ClickNamed(player, "Hud.Options");
        foreach (var click in clicks)
        {
            player.Wait(0.4f);
            ClickNamed(player, click);
        }
    }

    static void OpenBungalow(Player player, string page)
    {
        Farms.Buy(player, "SlimeBungalow", 2.3f);
        player.Click(Farms.ToScreen(new Vector2(2.3f, 0.1f)));
        player.Wait(0.4f);
        ClickNamed(player, page);
    }

    /// <summary>
    /// Enters each kind once for every rarity, because the book records the pair and not the kind
    /// alone. It needs a running farm.
    /// </summary>
    static void KnowAllSlimes()
    {
        foreach (var kind in Slimes)
        {
            foreach (var rarity in Enum.GetValues<ERarity>())
                Farms.Current.Data.Player.Context.SlimeBook.AddCaughtSlimeGuid(kind.guid, rarity);
        }
    }

    /// <summary>Lets one slime of each evolved kind with so many stars come.</summary>
    static void AddGrownUps(Player player, int stars)
    {
        // Takes kinds that evolve no further, are meant to persist and have exactly this number of
        // stars, not at least as many.
        foreach (var kind in Slimes.Where(kind => kind is { EvolveData: null, ShouldPersist: true } && kind.StarGrade == stars))
        {
            Farms.Current.Logic.TrySpawnSlime(kind, ERarity.Rare, Vector2.Zero, Vector2.One).Forget("Adding a slime");
            player.Wait(0.3f);
        }
        player.Wait(1);
        Farms.WelcomeNewSlimes();
    }

    /// <summary>Clicks on the first slime, which has a long name and longs for many things.</summary>
    static void ChooseSlime(Player player)
    {
        var slime = Farms.Current.Data.Actors.GetActorsOfType<StageActor_Slime>().First();
        slime.ObjectName = "Wobbleton III. <b>";
        // Multiplies before dividing, as 62 / 100 alone is 0 in whole numbers. With a maximum of
        // 50 this gives 3100 / 100 = 31.
        slime.Context.EvolveExp = slime.SlimeData.EvolveExpMax * 62 / 100;
        slime.Context.NeedFoodForEvolve = [.. Farms.Current.Data.MasterData.FoodData.DataList.Take(4).Select(static food => food.guid)];
        // The slime may be walking, so its position is read last, right at the click.
        player.Click(Farms.ToScreen(slime.GetLocalPosition().OffsetY(0.1f)));
    }

    /// <summary>Goes into a restaurant that has dishes, and orders with and without their ingredients.</summary>
    static void OpenRestaurant(Player player, float dayProgress)
    {
        var farm = Farms.Current;
        farm.Data.Player.Context.InGameTime.DayProgress01 = dayProgress;
        var (crops, dishes) = (Farms.Find("Windmill").Inventory, Farms.Find("Restaurant").Inventory);
        // Just wheat and carrots are added here, so that an order needing another crop lacks it.
        // They must be in stock before the orders below are given.
        crops.AddItem(EItemType.Food_Wheat, 9);
        crops.AddItem(EItemType.Food_Carrot, 1204);
        foreach (var dish in farm.Data.MasterData.FoodData.DataList.Where(static food => food.CookingTime > 0).Take(5))
            dishes.AddItem(dish.ItemType, dish.CookingCount);
        foreach (var (item, amount) in new[] { (EItemType.Food_Baguette, 4), (EItemType.Food_Salad, 10), (EItemType.Food_Popcorn, 1) })
            new BM_RestaurantStartCooking(farm.Data.MasterData.FoodData.GetFood(item)!, amount).Invoke();
        player.Wait(5);
        player.Click(Farms.ToScreen(Farms.Find("Restaurant").GetLocalPosition().OffsetY(0.2f)));
    }

    /// <summary>Has an empty, a dry and a ripe field, and knows how to water and harvest them all at once.</summary>
    static void OpenWindmill(Player player, string? thenClick = null)
    {
        Research(player, ESlimeLabEffectType.FarmField_BulkManagement_Watering, 1);
        Research(player, ESlimeLabEffectType.FarmField_BulkManagement_Havesting, 1);
        Farms.AddGems(50000);
        // The ground grows before the fields are bought, as the one at 3.2 lies farther out. It
        // cannot take 2.3, where Research has put the laboratory.
        Farms.Current.Logic.GroundSizeUp(2);
        foreach (var x in new[] { -2.6f, -1.95f, 3.2f })
            Farms.Buy(player, "FarmField", x);
        var (fields, crops) = (Farms.Current.Data.Contents.Context.FarmFieldController, Farms.Current.Data.MasterData.CropData.DataList);
        // Field 0 is planted and left without water, field 1 is made ripe, and field 2 gets
        // nothing and stays empty. The six ones in Progress match the 6 given to SetCrop, so
        // change them together.
        fields.GetField(0)!.SetCrop(crops[0], 6);
        fields.GetField(1)!.SetCrop(crops[1], 6);
        fields.GetField(1)!.Progress = [1, 1, 1, 1, 1, 1];
        player.Wait(2);
        player.Click(Farms.ToScreen(Farms.Find("Windmill").GetLocalPosition().OffsetY(0.2f)));
        player.Wait(0.4f);
        if (thenClick != null)
            ClickNamed(player, thenClick);
    }

    /// <summary>Buys a building and goes in.</summary>
    static void OpenBought(Player player, string kind)
    {
        Farms.Buy(player, kind, -2.3f);
        player.Click(Farms.ToScreen(new Vector2(-2.3f, 0.1f)));
    }

    static void OpenGift(Player player)
    {
        OpenBought(player, "Garden");
        player.Wait(0.4f);
        ClickNamed(player, "TakeGift");
    }

    /// <summary>A greenhouse that has had some other crops before, and is nearly full.</summary>
    static void OpenGreenHouse(Player player)
    {
        Farms.Buy(player, "GreenHouse", -2.3f);
        var (farm, house) = (Farms.Current, Farms.Find("GreenHouse"));
        house.Inventory.AddItem(EItemType.Food_Tomato, 50);
        house.Inventory.AddItem(EItemType.Food_Carrot, 30);
        house.Inventory.AddItem(EItemType.Food_Wheat, 3);
        // The stock of 50 + 30 + 3 = 83 is put in first, then the crop now growing is set, and
        // five seconds pass before the page is opened.
        farm.Data.Contents.Context.GreenHouseController.SetCropFoodData(house.InstanceID, farm.Data.MasterData.CropData.DataList[0]);
        player.Wait(5);
        player.Click(Farms.ToScreen(new Vector2(-2.3f, 0.1f)));
    }

    /// <summary>Has a laboratory, built if need be, that has found something out.</summary>
    static void Research(Player player, ESlimeLabEffectType type, int level)
    {
        var farm = Farms.Current.Data;
        if (!farm.Props.HasBuilding(EBuildingType.SlimeLaboratory))
        {
            Farms.AddGems(15000);
            Farms.Buy(player, "SlimeLaboratory", 2.3f);
        }
        // Finds or adds the record and sets its level outright, so calling again with the same
        // type replaces the level and does not raise it.
        farm.Contents.Context.SlimeLaboratoryController.GetOrAddInstanceData(Farms.Find("SlimeLaboratory").InstanceID)!
            .GetOrAddLaboratoryItem(type).Level = level;
    }

    /// <summary>A merchant with things to buy and to sell, of which we have some.</summary>
    static void OpenCropsStand(Player player)
    {
        foreach (var food in Farms.Current.Data.MasterData.FoodData.DataList.Where(static food => food.FoodType == FoodData.EFoodType.Vegetable).Take(3))
            Farms.Find("Windmill").Inventory.AddItem(food.ItemType, 300);
        Farms.Buy(player, "CropsStand", -2.3f);
        player.Click(Farms.ToScreen(new Vector2(-2.3f, 0.1f)));
    }

    static void ShowDetails(Player player, params ReadOnlySpan<string> clicks)
    {
        ChooseSlime(player);
        foreach (var click in clicks)
        {
            player.Wait(0.4f);
            ClickNamed(player, click);
        }
    }

    /// <summary>Keeps the pointer pressed on a building until its menu is there.</summary>
    static void Hold(Player player, string kind)
    {
        // The menu appears during the half second of holding, so its button can be looked up only
        // after that.
        player.Hold(Places.Find(kind));
        player.Wait(0.5f);
        player.Point(Places.Find("FarmHouse.Move")); // a menu left alone goes away
    }

    /// <summary>Shows whether there is room for everything that the guide has to say.</summary>
    static string LongestLine() => Enumerable.Range(0, 11).Select(i => GameLocalization.GetNpcNoti($"NotEnoughGem{i}")).MaxBy(line => line.Length)!;

    static void BeginLessons(Player player)
    {
        // Hides the cut scene instead of watching it to its end, then gives the first lesson four
        // seconds to appear. The "story" entry leaves the scene running.
        Farms.BeginStory(player);
        Services.Get<ManagerUI>().HideUI(EUIPanel.CutScene);
        player.Wait(4);
    }

    /// <summary>
    /// Looks the place up at the moment of the call, so the target must already be on the screen
    /// and at rest; hence the waits before most calls. Names may be built from ids, as "Slime7" for
    /// instance 7.
    /// </summary>
    static void ClickNamed(Player player, string name) => player.Click(Places.Find(name));
}
