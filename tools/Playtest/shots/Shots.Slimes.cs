/*
 * Names the screens about slimes: the collection, a slime's card and details, the bungalow with
 * its shop, the merging house and the card of a newcomer. Each shot prepares the new farm by
 * changing the game's data directly, then clicks controls by name and waits for panels to open.
 * Data that a page shows is set before the page opens, except where a helper would overwrite it.
 * The helpers below share the building places, x 2.3 for the bungalow and -2.3 for the merging
 * house, so that the click finds what was built.
 */
namespace SlimeFarm.Playtest;

/// <summary>Pictures of the pages about slimes.</summary>
public static partial class Shots
{
    static Shot[] OfSlimes =>
    [
        OnFarm("collection", p => ClickNamed(p, "Hud.Collection")),
        OnFarm("collection-full", p =>
        {
            KnowAllSlimes();
            ClickNamed(p, "Hud.Collection");
        }),
        OnFarm("tip-crop", p =>
        {
            Farms.Build(p, "FarmField", -2f);
            p.Click(Farms.ThingAt(-2f));
            PointAt(p, "ui.farmfield.buycrop.carrot");
        }),
        OnFarm("tip-kind", p => PointIntoBook(p, new Vector2(0.5f, 0.3f))),
        OnFarm("tip-rarities", p => PointIntoBook(p, new Vector2(0.5f, 0.87f))),
        OnFarm("slime-card", p => ChooseSlime(p)),
        OnFarm("slime-details", p => ShowDetails(p, "SlimeDetails")),
        OnFarm("slime-character", p => ShowDetails(p, "SlimeDetails", "SlimePage1")),
        OnFarm("slime-diary", p => ShowDetails(p, "SlimeDetails", "SlimePage2")),
        OnFarm("slime-evolution", p => ShowDetails(p, "SlimeDetails", "SlimeEvolution")),
        OnFarm("slime-evolution-early", p =>
        {
            ShowDetails(p, "SlimeDetails");
            // Comes after ShowDetails because ChooseSlime, which it calls, fills this very list
            // with four foods. Cleared any earlier, the list would be full again.
            Farms.Current.Data.Actors.Slimes[0].Context.NeedFoodForEvolve.Clear();
            p.Wait(0.5f);
            ClickNamed(p, "SlimeEvolution");
        }),
        OnFarm("slime-sell", p => ShowDetails(p, "SlimeDetails", "SellSlime")),
        OnFarm("slimes", p => ClickNamed(p, "Hud.Slimes")),
        OnFarm("slime-rename", p => ShowDetails(p, "SlimeDetails", "RenameSlime")),
        OnFarm("slime-mythic", p =>
        {
            var slime = Farms.Current.Data.Actors.Slimes[0];
            slime.Context.SetRarity(ERarity.Mythic);
            slime.Context.SetColorMutation(true, 140, 1, 1);
            // The setter above changes the context only as data, so the slime is told to take up
            // its new colour before the card opens.
            slime.UpdateColorMutation();
            ShowDetails(p, "SlimeDetails");
        }),
        OnFarm("slime-lifted", p =>
        {
            var slime = Farms.Current.Data.Actors.Slimes[0];
            slime.OnDragDirection(Vector2.UnitX, 30);
            p.Point(Farms.ToScreen(slime.GetLocalPosition() + new Vector2(0.4f, 0.9f)));
            p.Wait(1);
        }),
        OnFarm("slime-twins", p =>
        {
            // A kind without EvolveData has nothing left to evolve into, which is what this code
            // takes for grown up.
            var grownUp = Slimes.First(static kind => kind is { EvolveData: null, ShouldPersist: true });
            foreach (var x in (float[])[-0.6f, 0.2f, 0.9f])
                Farms.Current.Logic.TrySpawnSlime(grownUp, ERarity.Common, new Vector2(x, -0.3f), Vector2.One).Forget("Adding a twin");
            // The spawns are not awaited, so they get time to finish before a twin is looked up.
            // First throws if none has come.
            p.Wait(3);
            Farms.WelcomeNewSlimes();
            var slime = Farms.Current.Data.Actors.Slimes.First(slime => slime.Data == grownUp);
            slime.OnDragDirection(Vector2.UnitX, 30);
            p.Point(Farms.ToScreen(slime.GetLocalPosition() + new Vector2(0.4f, 0.9f)));
            p.Wait(1);
        }),
        OnFarm("slimes-sorting", p => Places.Press(p, "Hud.Slimes", "SortSlimes")),
        OnFarm("slimes-visitors", p =>
        {
            // Changes the second and third candidates in place before the page opens; the first
            // stays as it was made. There must be at least three.
            var candidates = Farms.Current.Logic.SlimeAdoption.AdoptionBasicState.CandidateSlimes;
            (candidates[1].SlimeRarity, candidates[2].SlimeRarity, candidates[2].Price) = (ERarity.Rare, ERarity.Legend, 12000);
            ClickNamed(p, "Hud.Slimes");
        }),
        OnFarm("slimes-adopted", p =>
        {
            Places.Press(p, "Hud.Slimes", "Adopt0");
            Farms.WelcomeNewSlimes(p);
            p.Wait(0.5f);
            ClickNamed(p, "Hud.Slimes");
        }),
        OnFarm("library", p =>
        {
            foreach (var (index, kind) in Slimes.Index())
            {
                // Gives the book a mix of gaps: kind 0 is caught in no rarity, kind 3 in the first
                // three, and kind 7 in none again. Take stops by itself if there are fewer
                // rarities than asked for.
                foreach (var rarity in Enum.GetValues<ERarity>().Take(index % 7))
                    Farms.Current.Data.Player.Context.SlimeBook.AddCaughtSlimeGuid(kind.guid, rarity);
            }
            Farms.Current.UI.ShowLibraryForce();
            p.Wait(0.4f);
            ClickNamed(p, "NextPage");
        }),
        OnFarm("slimes-many", p =>
        {
            for (var i = 0; i < 12; i++)
            {
                Farms.AddSlime();
                p.Wait(0.3f);
            }
            p.Wait(1);
            ClickNamed(p, "Hud.Slimes");
            p.Wait(0.4f);
            // The names of the entries carry the InstanceID of the slime and not its place in the
            // list.
            ClickNamed(p, $"Slime{Farms.Current.Data.Actors.Slimes[0].InstanceID}");
        }),
        OnFarm("bungalow", p =>
        {
            Farms.Build(p, "SlimeBungalow", 2.3f);
            var slime = Farms.Current.Data.Actors.Slimes[0];
            // Drops what the slime was about to do, so that no waiting command competes with the
            // move into the bungalow.
            slime.CommandRunner.Clear();
            Farms.Current.Logic.TrySlimeArchiveToBungalow(slime);
            p.Wait(2);
            p.Click(Farms.ThingAt(2.3f));
            p.Wait(0.4f);
            Places.Press(p, "Bungalow.Resting", $"Slime{slime.InstanceID}");
        }),
        OnFarm("slime-shop-empty", p => OpenBungalow(p, "Bungalow.Shop")),
        OnFarm("slime-shop", p =>
        {
            // The book must be filled before the shop opens; slime-shop-empty takes the same road
            // without this step.
            KnowAllSlimes();
            OpenBungalow(p, "Bungalow.Shop");
        }),
        OnFarm("slime-buying", p =>
        {
            KnowAllSlimes();
            OpenBungalow(p, "Bungalow.Shop");
            p.Wait(0.2f);
            ClickNamed(p, "BuyBabyGreen");
            // The hand only points at the yard and doesn't click, so the purchase is pictured
            // while a place is still being chosen.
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
            // The two-star kinds join the slimes already there, and then all are sold. The flag
            // saveInSlimeLeavedController keeps a record of each for the page of those who are
            // gone.
            AddGrownUps(p, 2);
            foreach (var slime in Farms.Current.Data.Actors.Slimes)
                Farms.Current.Logic.TrySlimeSell(slime, showEffect: false, saveInSlimeLeavedController: true);
            p.Wait(1);
            OpenBungalow(p, "Bungalow.Gone");
        }),
        OnFarm("merge-empty", p =>
        {
            Farms.Build(p, "SlimeMerge", -2.3f);
            p.Click(Farms.ThingAt(-2.3f));
        }),
        OnFarm("merge", static p => ChooseForMerge(p, static (one, other) => one.Data != other.Data)),
        OnFarm("merge-large", static p =>
        {
            Farms.Current.Logic.OnUISizeChanged(4);
            ChooseForMerge(p, static (one, other) => one.Data != other.Data);
        }),
        OnFarm("merge-twins", static p => ChooseForMerge(p, static (one, other) => one.Data == other.Data)),
        OnFarm("new-slime-odd", static p => ShowCard(p, Slimes[1], ERarity.Common, new(Slimes[1].ColorMutation, IsGrownUp: false))),
        OnFarm("new-slime-grown", static p => ShowCard(p, Slimes[2], ERarity.Rare, new(null, IsGrownUp: true))),
        OnFarm("new-slime", static p => ShowCard(p, Slimes[1], ERarity.Common)),
        OnFarm("new-slime-legend", p =>
        {
            var grown = Slimes.First(static slime => slime is { IsMergeable: true, ShouldPersist: true });
            ShowCard(p, grown, ERarity.Legend);
            ClickNamed(p, "NewSlimeMore");
        }),
        OnFarm(
            "new-slime-mythic", static p => ShowCard(p, Slimes.MaxBy(static slime => slime.EvolveFavorieFoodExp.Count)!, ERarity.Mythic)),
    ];

    /// <summary>The card waits until the hand rests, and so great a newcomer takes its time.</summary>
    static void ShowCard(Player player, SlimeData kind, ERarity rarity, NewSlimeOccasion occasion = default)
    {
        Farms.Current.UI.ShowNewSlime(kind, rarity, occasion);
        // Clicks such as the one on NewSlimeMore need the card to be up, so this waits for the
        // panel itself, up to 10, and not for a fixed time.
        player.WaitUntil(static () => Services.Get<ManagerUI>().IsShow(EUIPanel.StageActorSlimeNew), 10);
        player.Wait(2);
    }

    /// <summary>
    /// Opens the merging house and lays two slimes into it: the newest on the left, and on the
    /// right the last other one that cannot evolve and that fits. If the kinds A and B come twice,
    /// the list ends in A, B, A, B. The left is the last B, twins take the B before it, and an
    /// unlike pair takes the second A.
    /// </summary>
    static void ChooseForMerge(Player player, Func<StageActor_Slime, StageActor_Slime, bool> fit)
    {
        Farms.Build(player, "SlimeMerge", -2.3f);
        AddGrownUps(player, 1);
        // The second round is what makes twins possible, since one round brings only one slime of
        // each kind.
        AddGrownUps(player, 1);
        player.Click(Farms.ThingAt(-2.3f));
        player.Wait(0.4f);
        var slimes = Farms.Current.Data.Actors.Slimes;
        // The range [..^1] keeps the newest slime from being matched with itself. Last throws if
        // no other fits.
        var partner = slimes[..^1].Last(slime => slime.SlimeData.EvolveData == null && fit(slime, slimes[^1]));
        Places.Press(player, $"MergeLeft{slimes[^1].InstanceID}", $"MergeRight{partner.InstanceID}");
    }

    /// <summary>
    /// Looked up at each use and not stored, as every shot runs with a Player of its own.
    /// </summary>
    static IReadOnlyList<SlimeData> Slimes => Services.Get<MasterData>().ActorData.SlimeDataList;

    static void OpenBungalow(Player player, string page)
    {
        Farms.Build(player, "SlimeBungalow", 2.3f);
        player.Click(Farms.ThingAt(2.3f));
        player.Wait(0.4f);
        ClickNamed(player, page);
    }

    static void KnowAllSlimes()
    {
        foreach (var kind in Slimes)
        {
            foreach (var rarity in Enum.GetValues<ERarity>())
                Farms.Current.Data.Player.Context.SlimeBook.AddCaughtSlimeGuid(kind.guid, rarity);
        }
    }

    /// <summary>At a spot of the first kind that the player knows, in parts of its cell.</summary>
    static void PointIntoBook(Player player, Vector2 spot)
    {
        ClickNamed(player, "Hud.Collection");
        player.Wait(0.5f);
        // Locked cells are passed over, so the book needs at least one known kind in view, or
        // First throws.
        var cell = Ui.EnumerateVisible().OfType<UICollectionItem>().First(static cell => !cell.IsLocked);
        // The spot is scaled by the size of the cell: 0.5 and 0.87 in a cell of 100 by 200 is the
        // point 50, 174 from its corner.
        player.Point(cell.ToScreen(cell.Size * spot));
    }

    /// <summary>Lets one slime of each evolved kind with so many stars come.</summary>
    static void AddGrownUps(Player player, int stars)
    {
        foreach (var kind in Slimes.Where(kind => kind is { EvolveData: null, ShouldPersist: true } && kind.StarGrade == stars))
        {
            // Nobody awaits the spawn, so the pause after it keeps the newcomers apart and in
            // order, and the longer one at the end lets the last arrive.
            Farms.Current.Logic.TrySpawnSlime(kind, ERarity.Rare, Vector2.Zero, Vector2.One, isIntroduced: false).Forget("Adding a slime");
            player.Wait(0.3f);
        }
        player.Wait(1);
    }

    static void ShowDetails(Player player, params string[] clicks)
    {
        ChooseSlime(player);
        // The buttons to press are on the card that the click on the slime opens, so it gets a
        // moment to appear.
        player.Wait(0.4f);
        Places.Press(player, clicks);
    }
}
