/*
 * Plays rare or refused actions against the running game and checks that each brings out its guide
 * line. Begin and Finish work through lists of deeds, with Expect doing a deed, letting time go by
 * in Pass and throwing if the line was not looked up. Hear fills the shared set of heard lines
 * from a static localization event, from the constructor until Dispose. Pass also drives the
 * census, so game time spent here counts there. The steps of Begin depend on their order, as each
 * builds on the purse, slimes and buildings that the earlier ones leave.
 */
namespace SlimeFarm.Playtest;

/// <summary>
/// Does what a player does seldom or should not do at all, until the guide has said everything that she only says then. Each line comes
/// with the deed that must bring it out.
/// </summary>
public sealed partial class Errands : IDisposable
{
    const float Patience = 15, LongestLuck = 200, Breath = 1;

    const int Wealth = 1_000_000, Residents = 12;

    const string Errand = "An errand";

    readonly Player _player;
    readonly FarmCensus _census;
    readonly HashSet<string> _heard = [];

    public Errands(Player player, FarmCensus census)
    {
        (_player, _census) = (player, census);
        GameLocalization.OnAnyLookUp += Hear;
    }

    static GameStage Farm => Farms.Current;

    static MasterData Known => Farm.Data.MasterData;

    static GameStageDataContent Contents => Farm.Data.Contents.Context;

    static GameItemInventory Purse => Farm.Data.Player.Context.Inventory;

    static StageActor_Slime[] Slimes => Estate.SlimesAbout;

    public void Dispose() => GameLocalization.OnAnyLookUp -= Hear;

    /// <summary>On a new farm, where much is missing; none may lack its kitchen but this one, which is built anew.</summary>
    public void Begin()
    {
        // The purse must be empty first: the sum added after the first refusal is one gem less
        // than the ground's price, and anything left over would pay for it.
        Purse.ConsumeItem(EItemType.Gem, Purse.GetItemCount(EItemType.Gem));
        Expect("NotEnoughGem", static () => UIMessageBroker.Publish(new BM_SlimeAddSlot()));
        Farms.AddGems(Farm.Logic.GetGroundSizeUpCost() - 1);
        Expect("OneGemMissing", static () => UIMessageBroker.Publish(new BM_SlimeAddSlot()));
        Farms.AddGems(Wealth);
        Expect("NeedBuilding_FarmLevel", static () => new BM_BackgroundBuy(
            Known.Database.GetDataList<StageSceneryData>().First(static scenery => scenery.LimitFarmLevel > 1).guid).Invoke());
        Expect("NeedBuilding_Bungalow", () => Open(Slimes[0], "SlimeToBungalow"));
        Expect("SlimeMergeFarmLevel", () => Merge(AddTwins("Balloon")));
        Expect("NeedBuilding_Fusion", () => Merge(AddTwins("Yellow")));
        Expect("SlimeMergeDifferentGrade", static () => Merge(Slimes));
        Expect("SlimeSellQuestion", () => Open(Slimes[0], "SellSlime"));
        // Without a deed the heard lines are kept, so this goes on from the question before it,
        // whose consent button Pass presses.
        Expect("SlimeSellSuccess");
        // Slimes is an array, so selling does not disturb the loop. The food purchase that follows
        // is refused because no slime is left.
        foreach (var slime in Slimes)
            Farm.Logic.TrySlimeSell(slime, showEffect: false);
        Expect("NeedAnyActiveSlime", static () => Farm.Logic.TryPurchaseFood(Known.FoodData.DataList[0]));
        Expect("SilhouetteBuildingComplete", ClickOutline);
        Farm.Logic.HideSilhouetteSystem();
        Expect("FarmHouseLevelUpQuestion", static () => Farms.LevelUp("FarmHouse"));
        Expect("LevelUpSuccess");
        Pass(Patience);
        _player.Press(Key.Space); // or the fanfare's page stays for ever
        Farms.Find("Restaurant").Despawn();
        Expect("NeedBuilding", static () => new BM_RestaurantStartCooking(Known.FoodData.DataList.Last(), 1).Invoke());
    }

    /// <summary>On the full farm, whose player has done almost everything.</summary>
    public void Finish()
    {
        MakeRoom();
        TakeGifts();
        AskHouses();
        MakeRoom();
        AskSlimes();
        AskMerchants();
        AskForWhatIsTaken();
    }

    /// <summary>Nobody can click what is out of sight or under a card.</summary>
    void Touch(string kind)
    {
        // Copied first, because hiding a card may change the collection that is being walked.
        foreach (var card in Farm.UI.ManagerUI.GetShown(EUIPanel.StageActorSlimeViewer).ToArray())
            card.View.Hide();
        WorldMessageBroker.Publish(new ScrollToStageObjectCenter(Farms.Find(kind)));
        Pass(Breath);
        FarmHand.Touch(Farms.Find(kind));
    }

    static void Merge(StageActor_Slime[] pair) => new BM_SlimeMerge(pair[0], pair[1]).Invoke();

    StageActor_Slime[] AddTwins(string kind) => [AddSlime(kind), AddSlime(kind)];

    StageActor_Slime AddSlime(string kind)
    {
        // Spawning may need frames to finish and Pass is what supplies them, so the loop steps the
        // game instead of blocking on the result. Single throws unless exactly one slime has this
        // title.
        var coming = Farm.Logic.TrySpawnSlime(
            Known.ActorData.SlimeDataList.Single(slime => slime.title == kind), ERarity.Common, Vector2.Zero, Vector2.One);
        while (!coming.IsCompleted)
            Pass(Breath);
        return coming.Result!;
    }

    void ClickOutline()
    {
        Farm.Logic.SetupSilhouetteSystem();
        Pass(Breath);
        // The pause before this lets the outlines appear; with none active the index throws. The
        // click then goes to the screen point of the collider's centre, as a player's would.
        var outline = Farm.View.GOObjectContainer.GetAllInChildren<StagePropBuilding_Preview>(includeInactive: false)[0];
        _player.Click(Services.Get<ManagerCamera>().MainCamera.WorldToScreen(outline.Viewer.Collider.Bounds.Center));
        Pass(Breath);
        Farm.UI.ManagerUI.HideUI(EUIPanel.FarmHouseFacility);
    }

    void Open(StageActor_Slime slime, string button)
    {
        Farm.UI.ShowSlimeViewer(slime, useAnotherWindow: false);
        Pass(Breath);
        Click(button);
    }

    static void Click(string button) =>
        (Ui.Find(button) as Pressable ?? throw new PlaytestException($"there is no button '{button}'")).Click();

    /// <summary>Questions are answered with yes.</summary>
    void Expect(string line, Action? deed = null, bool again = false)
    {
        // A new deed must bring out its line by itself, so older ones are forgotten. A call
        // without a deed continues the last one and accepts what has been heard since.
        if (deed != null)
            _heard.Clear();
        deed?.Invoke();
        // A line heard during the deed itself ends the wait at once. Otherwise there are up to 15
        // rounds of one second, or 200 with again, where the deed is repeated after each round,
        // even the one that brought the line.
        for (var left = again ? LongestLuck : Patience; left > 0 && !_heard.Contains(line); left -= Breath)
        {
            Pass(Breath);
            if (again)
                deed?.Invoke();
        }
        if (!_heard.Contains(line))
            throw new PlaytestException($"the guide does not say '{line}', but {string.Join(", ", _heard)}");
    }

    /// <summary>Presses every button that says yes, but not again while its panel fades.</summary>
    void Pass(float seconds)
    {
        const float step = 0.1f;
        var consents = Ui.EnumerateVisible().OfType<Pressable>().Where(static button => button.Name is "LevelUp" or "Ok");
        // The visible buttons are collected before the first click, since a click may open or
        // close panels. Each is pressed once, ahead of the frames that let it take effect.
        foreach (var yes in consents.ToArray())
            yes.Click();
        for (var left = seconds; left > 0; left -= step)
        {
            Farms.WelcomeNewSlimes();
            _player.Step(step);
            _census.Look();
        }
        // Given the whole span once, after its frames, so that the census's count of days keeps up
        // with the time stepped here.
        _census.LookRound(seconds);
    }

    /// <summary>
    /// Runs inside the game's own look-up. Other tables are ignored, and trailing digits fall away,
    /// so that "SlimeSellQuestion2" would count as "SlimeSellQuestion".
    /// </summary>
    void Hear(string table, string key)
    {
        if (table == "NpcNoti")
            _heard.Add(FarmCensus.ToLine(key));
    }
}
