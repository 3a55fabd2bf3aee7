namespace SlimeFarm.Playtest;

/// <summary>Saves in every frame of a deed that takes its time. Each save must come to what the undisturbed deed comes to.</summary>
public sealed class BadMoments(SavedFarm farm)
{
    /// <summary>A slow machine's: there are fewer of them, and nothing is skipped.</summary>
    const float Frame = 0.1f;

    static readonly Deed[] Deeds =
    [
        new("harvest", 5, Harvest),
        new("gem collection", 1, static _ =>
        {
            Array.ForEach(Slimes, static slime => slime.Inventory.AddItem(EItemType.Gem, 500));
            Start(Logic.TrySlimeActivatedTakeAllGems());
        }),
        new("garden prize", 3, static _ =>
        {
            var garden = Farms.Find("Garden").InstanceID;
            Farm.Contents.Context.GardenController.GetInstanceData(garden)!.ElapsedTime = 0;
            Start(Logic.TryGardenGacha(garden));
        }),
        new("slime purchase", 1, static _ => Start(Logic.TryPurchaseStageObject(
            Farm.MasterData.ActorData.SlimeDataList.First(static kind => kind.GetPricePurhcaseByGem() > 0), Vector2.Zero))),
        new("building purchase", 1, static _ =>
        {
            Farms.Find("SlimeTrap").SetInstall(false);
            Farm.MasterData.PropData.TryGetBuildingData(EBuildingType.LogBench, 1, out var bench);
            Start(Logic.TryPurchaseFacility(bench!, Farms.Find("SlimeTrap").GetLocalPosition()));
        }),
        new("larger farm house", 4, EnlargeHouse),
        new("slime sale", 3, static _ => Logic.TrySlimeSell(Slimes[0], showEffect: true, saveInSlimeLeavedController: true)),
        new("return of a slime", 2, static player =>
        {
            var slime = Slimes[0];
            Logic.TrySlimeSell(slime, showEffect: false, saveInSlimeLeavedController: true);
            Start(Logic.SlimeRecall(slime.InstanceID));
            player.WaitUntil(static () => Ui.Find("Ok") is { IsTouchable: true });
            ((Pressable)Ui.Find("Ok")!).Click();
        }),
        new("adoption", 1, static _ =>
        {
            var offer = Logic.SlimeAdoption.AdoptionBasicState.CandidateSlimes[0];
            Start(Logic.ProcessMobileSlimeNew(BM_MobileSlimeNew.ECommandType.TakeNewBasicAdoptionSlime, offer));
        }),
        new("opening the trap", 1, static _ => Start(Logic.TrySlimeTrapCapturedSlime("", Vector2.Zero))),
        new("gift of food", 1, static _ => TakeGift(static gift => gift.FoodRewards.Count > 0)),
        new("gift of gems", 1, static _ => TakeGift(static gift => gift.ItemRewards.ContainsKey(EItemType.Gem))),
        new("gift of a slime", 1, static _ => TakeGift(static gift => gift.SlimeRewards.Count > 0)),
        new("take-out", 1, static _ =>
        {
            var store = Farms.Find("Windmill").Inventory;
            store.AddItem(Crop.ItemType, 5);
            Start(Logic.TryTakeItemOutOfInventory(new TakeItemOutOfInventoryContext(store, Crop, 3), Vector2.Zero));
        }),
        new("hop into the windmill", 1, static player =>
        {
            var made = Farms.Current.Presenter.Creator.Create(Crop, 1, Vector2.Zero)[0];
            player.Wait(1);
            made.ObjectBase!.TryReserve(Slimes[0]);
            new StoreOneFoodCommand((StagePropFood)made.ObjectBase, Farms.Find("Windmill")).Execute(Slimes[0], 0);
        }),
        new("merge by hand", 4, static player =>
        {
            Start(Logic.TrySlimeDragMerge(AddTwins(player).Left));
            player.Step(); // it begins in the next frame
        }),
        new("merge in the machine", 16, static player =>
        {
            var (left, right) = AddTwins(player);
            Logic.TrySlimeMerge(left, right);
        }, NeedsLife: true),
    ];

    static GameStageData Farm => Farms.Current.Data;

    static GameStageLogic Logic => Farms.Current.Logic;

    static StageActor_Slime[] Slimes => Farm.Actors.Slimes;

    static FoodData Crop => Farm.MasterData.FoodData.GetFood(Farm.MasterData.CropData.DataList[0].GrowResult)!;

    public int Try()
    {
        var findings = new Findings("bad moments");
        foreach (var deed in Deeds)
        {
            var (saves, before, expected) = (new List<byte[]>(), default(Holdings), default(Holdings));
            var disk = farm.CopyDisk();
            farm.Open(disk, player =>
            {
                before = Finish(deed, player, seconds: 0);
                deed.Begin(player);
                for (var time = 0f; time < deed.Seconds; time += Frame)
                {
                    Farms.Save();
                    saves.Add(disk.Read(Witness.SlotFile(0)));
                    Pass(player);
                }
                expected = Finish(deed, player, deed.Seconds);
            });
            findings.Try(deed.Name, () => before == expected ? "nothing has happened" : null);
            foreach (var (frame, save) in saves.Index())
                findings.Try($"{deed.Name}, frame {frame}", () => FindFault(deed, save, expected));
        }
        return findings.Conclude();
    }

    string? FindFault(Deed deed, byte[] save, Holdings expected)
    {
        var (disk, found) = (new MemoryFiles(), default(Holdings));
        disk.Write(Witness.SlotFile(0), save);
        farm.Open(disk, player => found = Finish(deed, player, deed.Seconds));
        return found == expected ? null : $"{found} instead of {expected}";
    }

    /// <summary>Lets the deed come to its end. Slimes that live make gems and eat, so they stand still where they can.</summary>
    static Holdings Finish(Deed deed, Player player, float seconds)
    {
        if (!deed.NeedsLife)
            Services.Get<ManagerTime>().Pause(deed);
        for (var time = 0f; time < seconds; time += Frame)
            Pass(player);
        var count = Holdings.Count();
        return deed.NeedsLife ? count with { Gems = 0, Foods = 0 } : count with { Purse = 0 };
    }

    /// <summary>A frame of a player who says OK to everything and takes what the merge machine has made.</summary>
    static void Pass(Player player)
    {
        player.Step(Frame);
        (Ui.Find("Ok") as Pressable)?.Click();
        Farm.Contents.Context.SlimeMergeController.ClaimReward(Farms.Find("SlimeMerge").InstanceID);
    }

    static void Harvest(Player player)
    {
        var crop = Farm.MasterData.CropData.DataList[0];
        var fields = Farm.Contents.Context.FarmFieldController;
        var lucky = Farm.MasterData.Database.GetDataList<BuffData>()
            .Where(static buff => buff.TrygetContentModifier("BonusGemMin", out _) || buff.TrygetContentModifier("MultipleProduce", out _));
        foreach (var (field, buff) in fields.DataInstanceDic.Values.Zip(lucky))
            field.TodayBuff = new Data_FarmFieldBuff { BuffId = buff.guid, CropId = [crop.guid] };
        Farms.AddGems(100000);
        Farms.Plant(crop.name);
        foreach (var field in fields.DataInstanceDic.Values)
            (field.Progress, field.SlimeAppearanceRatio) = ([.. field.Progress.Select(static _ => 1f)], 0);
        Logic.FarmFieldHarvesting(null, msgIsBulk: true);
    }

    /// <summary>The full farm's house is the largest: a small one takes its place first.</summary>
    static void EnlargeHouse(Player player)
    {
        var largest = Farms.Find("FarmHouse");
        Farm.MasterData.PropData.TryGetBuildingData(EBuildingType.FarmHouse, 1, out var small);
        Farms.Current.Presenter.Creator.Create(small!, 1, largest.GetLocalPosition());
        largest.Despawn();
        player.Wait(1);
        var purse = Holdings.Count().Purse;
        Farms.LevelUp("FarmHouse");
        foreach (var button in new[] { "LevelUp", "Ok" })
        {
            player.Wait(1);
            ((Pressable)Ui.Find(button)!).Click();
        }
        player.WaitUntil(() => Holdings.Count().Purse < purse);
    }

    static void TakeGift(Func<DailyGiftGroup, bool> isWanted)
    {
        const int day = 99;
        var gift = Farm.MasterData.DailyGiftGroup.First(isWanted);
        Farm.Contents.Context.DailyGiftController.GetOrAddInstanceData(day)!.Options =
        [
            new()
            {
                GiftGroupGuid = gift.guid, Amount = 5, SpecificSlimeGuid = gift.SlimeRewards.Keys.FirstOrDefault()?.guid ?? "",
                SpecificFoodGuid = gift.FoodRewards.Keys.FirstOrDefault()?.guid ?? "",
            },
        ];
        Start(Logic.ClaimDailyGift(day, 0));
    }

    static (StageActor_Slime Left, StageActor_Slime Right) AddTwins(Player player)
    {
        var kind = Farm.MasterData.ActorData.SlimeDataList
            .First(static kind => kind is { StarGrade: 1, EvolveData: null, ShouldPersist: true });
        var place = Farms.Find("SlimeMerge").GetLocalPosition();
        var twins = Array.ConvertAll([1, 2], _ => Logic.TrySpawnSlime(kind, ERarity.Common, place, Vector2.One, isIntroduced: false));
        player.WaitUntil(() => twins[1].IsCompleted);
        return (twins[0].Result!, twins[1].Result!);
    }

    static void Start(Task deed) => deed.Forget("Doing a deed");

    sealed record Deed(string Name, float Seconds, Action<Player> Begin, bool NeedsLife = false);
}
