using static SlimeFarm.Playtest.Estate;

namespace SlimeFarm.Playtest;

/// <summary>Hires the helpers, and does at each building the little that it asks for.</summary>
public sealed class Caretaker(Hand hand)
{
    /// <summary>So many pieces are worth the way to the greenhouse.</summary>
    const int Crate = 5;

    /// <summary>Seconds between two rounds.</summary>
    const float Round = 20;

    /// <summary>So many slimes so near are worth trying a fire.</summary>
    const float Audience = 4, Fireside = 1.5f;

    double _lastRound;
    bool _knowsFire;

    public bool Work()
    {
        _knowsFire |= Slimes.Any(SleepsByTheFire);
        if (Clocks.Real.Now - _lastRound < Round)
            return false;
        _lastRound = Clocks.Real.Now;
        return Buildings.ToArray().Count(Work) + Content.GemShopItemDataList.Count(Hire) > 0;
    }

    /// <summary>From the second house on he is never without them.</summary>
    bool Hire(GemShopItemData offer) =>
        Farm.GetLevel() > 1 && offer.GemPrice <= Gems && offer.SummonNpcRewards.Count > 0
        && !Helpers.Any(helper => offer.SummonNpcRewards.Keys.Contains(helper.Data))
        && hand.Send(new BM_UIShopSpecialAbilityItem(BM_UIShopSpecialAbilityItem.ECommand.Purchase, offer));

    bool Work(StagePropBuilding building) => building.BuildingType switch
    {
        EBuildingType.SlimeTrap => SetTrap(building),
        EBuildingType.GreenHouse => Sow(building)
            || (building.Inventory.GetTotalCount() >= Crate && hand.Send(new BM_GreenHouseTakeoutCrop(building.InstanceID))),
        EBuildingType.Garden =>
            Records.GardenController.CanRoll(building.InstanceID) && hand.Send(new BM_GardenClaimReward(building.InstanceID)),
        EBuildingType.Campfire => TendFire(building),
        EBuildingType.Luminarie =>
            building.Get<StagePropBuilding_Luminarie>()!.InstanceData is { EventType: Data_BuildingLuminarie.EEventType.Ready } show
            && hand.Send(new BM_LuminarieStartEvent(building.InstanceID, show)),
        EBuildingType.SlimeBungalow => Slimes.Any(static slime => slime.Context.IsInBungalow && slime.IsGemMax())
            && hand.Send(new BM_SlimeTakeAllGems(BM_SlimeTakeAllGems.ETakeType.InBungalowOnly)),
        _ => false,
    };

    /// <summary>It burns at night; a new one also by day when slimes are about, until he has seen one doze there.</summary>
    bool TendFire(StagePropBuilding campfire)
    {
        var isWanted = (!_knowsFire && Slimes.Count(slime => campfire.GetSideDistance(slime.GetLocalPosition()) < Fireside) >= Audience)
            || Farm.Data.Player.Context.InGameTime.GetPhase() is EDayPhase.Night or EDayPhase.Dawn;
        return campfire.Get<StagePropBuilding_Campfire>()!.InstanceData is { } fire && fire.IsBurning != isWanted
            && hand.Send(new BM_CampfireToggle(campfire, fire));
    }

    /// <summary>He spends no bait on it.</summary>
    bool SetTrap(StagePropBuilding building)
    {
        var trap = building.Get<StagePropBuilding_SlimeTrap>()!;
        if (trap.IsReadyForBait)
            return hand.Choose(() => trap.SetFoodInTrap(null, 0));
        if (Records.SlimeTrapController.GetInstanceData(building.InstanceID)?.State != Data_BuildingSlimeTrap.ETrapState.Captured)
            return false;
        hand.Click(building);
        return true;
    }

    /// <summary>Always the dearest crop.</summary>
    bool Sow(StagePropBuilding greenHouse)
    {
        var crop = Grocer.Seeds.First();
        if (Records.GreenHouseController.GetInstanceData(greenHouse.InstanceID)?.Guid == crop.guid || crop.GetPricePurhcaseByGem() > Gems)
            return false;
        hand.Send(new BM_GreenHouseChangeCrop(greenHouse.InstanceID));
        hand.ChooseCrop(crop);
        return true;
    }
}
