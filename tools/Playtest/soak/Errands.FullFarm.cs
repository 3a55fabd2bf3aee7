/*
 * Provokes the messages of a farm on which everything is built, and checks through Expect that
 * each action brings the message of the given name. Most actions are sent straight as commands,
 * often after the data was set to the state that calls for the message. The order inside a method
 * matters, because one errand often leaves behind what the next one needs, such as a sold ghost or
 * a full bungalow. AskForWhatIsTaken ends with the windmill and the greenhouse uninstalled and no
 * seat free, so what needs them has to come before it.
 */
namespace SlimeFarm.Playtest;

/// <summary>What is left to do on a farm that has everything.</summary>
public sealed partial class Errands
{
    void MakeRoom()
    {
        // The first Residents slimes stay and those after them are sold: with 5 residents and 8
        // slimes, the last three go. With no more slimes than residents nothing is sold.
        foreach (var slime in Slimes.Skip(Residents))
            new BM_SlimeSell(slime).Invoke();
        Pass(Patience);
    }

    /// <summary>What a click on a house says, and the questions of those that do something.</summary>
    void AskHouses()
    {
        foreach (var kind in (ReadOnlySpan<string>)["FloweryPath", "Fountain", "LogBench", "Scarecrow", "PinwheelGarden"])
            Expect(kind + "Status", () => Touch(kind));
        // Stands outside the loop because the message writes PlayGround and the building
        // Playground, so one word cannot serve for both.
        Expect("PlayGroundStatus", () => Touch("Playground"));
        var lights = Farms.Find("Luminarie").Get<StagePropBuilding_Luminarie>()!.InstanceData!;
        // The answer depends on this state, so it is set by hand: Waiting refuses both the touch
        // and the start of the event, and Ready below turns the same touch into a question.
        lights.EventType = Data_BuildingLuminarie.EEventType.Waiting;
        Expect("NotReadyWithRemainTime", () => Touch("Luminarie"));
        Expect("NotReady", () => new BM_LuminarieStartEvent(Farms.Find("Luminarie").InstanceID, lights).Invoke());
        lights.EventType = Data_BuildingLuminarie.EEventType.Ready;
        Expect("LuminarieStartQuestion", () => Touch("Luminarie"));
        var garden = Contents.GardenController.GetOrAddInstanceData(Farms.Find("Garden").InstanceID)!;
        foreach (var gift in (ReadOnlySpan<string>)["ItemGet", "SlimeGetSuccess"])
            Expect(gift, () => TakeGift(isReady: true), again: true);
        Expect("NeedTimeToGardenGacha", () => TakeGift(isReady: false));
        // A field made on the spot has nothing grown on it, so no real field has to be found in
        // that state.
        Expect("FarmField_NotReadyToHarvest", static () => new BM_FarmField_Harvesting(new Data_FarmField()).Invoke());
        Expect("BungalowAddSlotQuestion", static () => new BM_SlimeBungalowAddSlot().Invoke());
        var research = Contents.SlimeLaboratoryController.GetOrAddInstanceData(Farms.Find("SlimeLaboratory").InstanceID)!
            .GetOrAddLaboratoryItem(ESlimeLabEffectType.Restaurant_CookingSpeedUp);
        Expect("LaboratoryLevelupSuccess", () => new BM_SlimeLaboratoryLevelup(research).Invoke());
        Expect("FoodRecipeBuyQuestion", static () => new BM_RestaurantBuyRecipe(Known.FoodData.DataList.Last()).Invoke());
        Expect("ItemPurchaseQuestion", static () => new BM_BackgroundBuy(
            Known.Database.GetDataList<StageSceneryData>().First(static scenery => scenery.GemPrice > 0).guid).Invoke());
        // Has no action of its own: this is the message that follows from the purchase asked about
        // just before.
        Expect("BackgroundBuySuccess");

        void TakeGift(bool isReady)
        {
            // The time counts the other way round from its name: 0 means that the gift is ready,
            // and the maximum that the whole wait lies ahead.
            garden.ElapsedTime = isReady ? 0 : garden.ElapsedTimeMax;
            new BM_GardenClaimReward(Farms.Find("Garden").InstanceID).Invoke();
        }
    }

    /// <summary>One of every kind.</summary>
    void TakeGifts()
    {
        var (day, gifts) = (Farm.Data.Player.Context.InGameTime.DayIndex, Contents.DailyGiftController);
        foreach (var kind in Known.DailyGiftGroup)
        {
            // Each kind gets a day of its own, starting with tomorrow: on day 12 the first gift
            // belongs to day 13 and the next to 14. So no gift meets one that was already claimed.
            var gift = gifts.GetOrAddInstanceData(++day)!;
            gift.Options.Clear();
            // With the old options cleared and a pack of this one kind, option 0, which is
            // selected below, can only be the kind under test.
            gifts.CreateOptionOne(gift, new DailyGiftPack { DailyGiftGroups = [kind] }, hasRoomForSlime: true);
            UIMessageBroker.Publish(new BM_UIComponentDailyGiftItem(BM_UIComponentDailyGiftItem.ECommand.SelectDailyGift, day, 0));
            Pass(Breath);
            if (!gift.IsClaimed)
                throw new PlaytestException($"the gift {kind.title} cannot be taken");
        }
    }

    void AskSlimes()
    {
        Expect("HasNoFavoriteSlimes", static () => Click("Hud.Favourites"));
        Expect("SlimeNameChangeSuccess", () => Open(Slimes[0], "RenameSlime"));
        Expect("TooSadToRest", static () =>
        {
            // Puts the slime into the state of leaving first, as that is what makes the bungalow
            // refuse it.
            Slimes[1].ChangeStateToLeave();
            new BM_SlimeArchive(Slimes[1], true).Invoke();
        });
        Expect(
            "SendSlimeToBungalow", static () => new BM_SlimeArchive(Slimes.MinBy(static slime => slime.Hold)!, true).Invoke(), again: true);
        var baby = AddSlime("BabyYellow");
        // Not awaited, so the baby is still evolving when the next line tries to send it to the
        // bungalow.
        Farm.Logic.TrySlimeEvolve(baby, showMergeCompleteEffect: false).Forget(Errand);
        Expect("DontTouchRightNow", () => new BM_SlimeArchive(baby, true).Invoke());
        // Takes seat after seat under the id of the baby until Seat returns false. Only a full
        // bungalow gives the next message.
        while (Contents.SlimeBungalowController.GetOrAddInstanceData(Farms.Find("SlimeBungalow").InstanceID)!.Seat(baby.InstanceID))
            Pass(Breath);
        Expect("NeedBungalowSeat", () => new BM_SlimeArchive(baby, true).Invoke());
        // The pair serves several errands: alone it cannot evolve, together it cannot merge any
        // further, and with a baby it is told that the other must evolve first. It has to stay
        // unsold until then.
        var ghosts = AddTwins("Ghost");
        Expect("CannotEvolve", () => Farm.Logic.TrySlimeEvolve(ghosts[0], showMergeCompleteEffect: false).Forget(Errand));
        Expect("CannotEvolveNomore", () => Merge(ghosts));
        Expect("NeedEvolve_Fusion", () => Merge([ghosts[0], AddSlime("BabyGhost")]));
        Expect("WaitAMonent", () =>
        {
            // The second merge is asked for at once, while the first is still going on, which is
            // what brings the message.
            Merge(AddTwins("Cat"));
            Merge(AddTwins("Cat"));
        });
        // The sale keeps a record of the ghost, and the errands below live on it: merging with one
        // who has left, calling it back, and deleting the record.
        Farm.Logic.TrySlimeSell(ghosts[0], showEffect: true, saveInSlimeLeavedController: true);
        Expect("SlimeLeaved", () => Merge(ghosts));
        Expect("SlimeRecallQuestion", () => new BM_SlimeLeavedRestore(ghosts[0].InstanceID).Invoke());
        Expect("SlimeRecallSuccess");
        Expect("SlimeRecallRemoveQuestion", () => new BM_SlimeLeavedDelete(ghosts[0].InstanceID).Invoke());
        Expect("SlimeTrapSuccess", static () => Farm.Logic.TrySlimeTrapCapturedSlime("", Vector2.Zero).Forget(Errand));
        var offered = Known.ActorData.SlimeDataList.First(static kind => kind.GetPricePurhcaseByGem() > 0);
        Expect( // of a kind that is no longer new
            "SlimeBuySuccess", () => Farm.Logic.TryPurchaseStageObject(offered, Vector2.Zero).Forget(Errand), again: true);
    }

    void AskMerchants()
    {
        Expect("NeedToResearch", () =>
        {
            if (Ui.Find("CallMerchant") is Pressable bell)
                bell.Click();
            else
                Touch("CropsStand");
        }, again: true);
        var stand = Contents.MarketBuildingController.GetOrAddInstanceData(Farms.Find("CropsStand").InstanceID)!;
        // One inventory holds nothing and the other plenty of every food, so a sale fails or
        // succeeds whatever food the merchant wishes for.
        var (empty, full) = (new GameItemInventory(), new GameItemInventory());
        foreach (var food in Known.FoodData.DataList)
            full.AddItem(food.ItemType, Wealth);
        var (offers, wishes) = (new List<CropsStandGoods>(), new List<CropsStandGoods>());
        foreach (var merchant in Known.MarketData.MarketDataList)
        {
            // The merchant who is already at the stand is not called, but his goods are collected
            // like those of the others.
            if (stand.CurrentMarketType != merchant.Type)
                Expect("CallOtherTrader", () => new BM_CropsStandCallOtherTrader(merchant).Invoke());
            Pass(Breath);
            if (stand.CurrentMarketType != merchant.Type)
                throw new PlaytestException($"{merchant.TraderName} does not come");
            // Copies the entries into a list of its own, so they stay at hand when the next
            // merchant brings other goods.
            offers.AddRange(stand.SellingGoodsList);
            wishes.AddRange(stand.BuyingGoodsList);
        }
        var (offer, wish) = (offers[^1], wishes[^1]); // the first were made before the house stood
        Expect("ItemPurchaseSuccess", () => new BM_CropsStandBuyItem(offer, null).Invoke());
        // The same offer a second time: the purchase above has used it up. The wish below is
        // treated alike, but first with the empty inventory, since a refused sale leaves it open.
        Expect("NoPossibleBuyMore", () => new BM_CropsStandBuyItem(offer, null).Invoke());
        Expect("NotEnoughItemsForSell", () => new BM_CropsStandSellItem(wish, empty).Invoke());
        Expect("GemEarned", () => new BM_CropsStandSellItem(wish, full).Invoke());
        Expect("NoPossibleSellMore", () => new BM_CropsStandSellItem(wish, full).Invoke());
    }

    void AskForWhatIsTaken()
    {
        // The house serves as a place that is taken, and the point at x 100 as one beyond the
        // farm.
        var (bench, house, outside) = (Farms.Find("LogBench"), Farms.Find("FarmHouse"), new Vector2(100, 0));
        Expect("NoPossibleFarmGroundExpand", static () => UIMessageBroker.Publish(new BM_SlimeAddSlot()));
        Expect("AlreadyMaxLevel", static () => Farms.LevelUp("FarmHouse"));
        Expect("ThatsImpossibleAction", static () => new BM_FacilityInstall(EBuildingType.Fountain).Invoke());
        Expect("CannotBuildOverlapping", () =>
            Farm.Logic.TryPurchaseFacility(bench.BuildingData, house.GetLocalPosition()).Forget(Errand));
        Expect("DecorationHidden", () => Farm.Logic.TryPurchaseStageObject(
            Known.Database.GetDataList<DecorationData>().First(static kind => kind.title == "Sunflowers"), house.GetLocalPosition())
                .Forget(Errand));
        Expect("NoPossibleSetOutsideFarm", () =>
            Farm.Logic.TryPurchaseStageObject(Slimes[0].SlimeData, outside).Forget(Errand));
        var carrot = new TakeItemOutOfInventoryContext(new GameItemInventory(), Known.FoodData.DataList[0], 1);
        // The inventory is empty in both tries, yet outside the farm the message is about the
        // ground. So the place is checked before the stock, and only the try at the centre gets as
        // far as the missing food.
        Expect("OutOfMyGround", () => Farm.Logic.TryTakeItemOutOfInventory(carrot, outside).Forget(Errand));
        Expect("NotEnoughFoods", () => Farm.Logic.TryTakeItemOutOfInventory(carrot, Vector2.Zero).Forget(Errand));
        Expect("ExistOwner", () =>
        {
            var dish = Farm.Presenter.Creator.Create(carrot.PropData, 1, Vector2.Zero)[0];
            // The dish exists as data before it has an object in the yard, and only that object
            // can be reserved, owned and touched.
            _player.WaitUntil(() => dish.ObjectBase != null);
            dish.ObjectBase!.TryReserve(house);
            dish.ObjectBase.SetOwner(house);
            FarmHand.Touch(dish.ObjectBase);
        });
        Expect("DecoPropDelete", () =>
        {
            new BM_DecoEditModeChange(BM_DecoEditModeChange.EDecoEditMode.Delete).Invoke();
            Pass(Breath);
            FarmHand.Touch(Farm.Data.Props.GetPropsOfType<StagePropDecoration>()[0]);
        });
        // Ends the deleting begun above, so that the mode doesn't last into the errands that
        // follow.
        Farm.Logic.TryCancelWork();
        Expect("SaveComplete", static () => UIMessageBroker.Publish(new UIMsgSaveGame()));
        // Taken away only now, as the purchases from the stand need it, and it isn't put back
        // here.
        Farms.Find("Windmill").SetInstall(false);
        Expect("NeedWindmillForStorageFood", static () => new BM_CropsStandBuyItem(
            Contents.MarketBuildingController.GetOrAddInstanceData(Farms.Find("CropsStand").InstanceID)!.SellingGoodsList[1], null)
                .Invoke());
        Farms.Find("GreenHouse").SetInstall(false);
        Expect("NeedBuildingInstall", static () => new BM_GreenHouseTakeoutCrop(Farms.Find("GreenHouse").InstanceID).Invoke());
        // Fills the farm until no active slime more is allowed, for only then is a purchase
        // refused for want of a seat.
        while (Farm.Logic.IsTakingNewActiveSlimeAvailable())
            AddSlime("Star");
        Expect("NeedActiveSlimeSeat", static () => new BM_SlimeBuy(Slimes[0].SlimeData).Invoke());
    }
}
