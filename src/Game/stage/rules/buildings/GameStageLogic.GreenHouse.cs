namespace SlimeFarm;

/// <summary>What the player does with the greenhouse: he chooses its crop, and takes out what is ripe.</summary>
public sealed partial class GameStageLogic
{
    const float GreenHouseDoor = 0.25f;

    /// <summary>Something is ripe. False when the game does not know the crop any more.</summary>
    public bool TryGreenHouseItemAdd(int instanceId, Data_BuildingGreenHouse data, int itemCount)
    {
        if (!Data.Props.TryGet(instanceId, out var greenHouse) || !Data.MasterData.CropData.TryGetData(data.Guid, out var crop))
            return false;
        greenHouse.Inventory.AddItem(crop.GrowResult, itemCount);
        return true;
    }

    /// <summary>Lets the player choose another crop, and pay for it. What is ripe already stays.</summary>
    public void TryGreenHouseChangeCrop(int instanceId)
    {
        if (!Data.Props.TryGet(instanceId, out var greenHouse))
            UI.NpcNoti.NeedBuilding(GameLocalization.GetProp_Building("GreenHouse"));
        else if (!greenHouse.IsInstalled)
            UI.NpcNoti.NeedBuildingInstall(greenHouse.ObjectName);
        else
            UI.ShowSelectCrop_ForGreenHouse(true, crop => Plant(greenHouse, crop));
    }

    /// <summary>Lays out everything that is ripe, piece by piece. Each may attract somebody.</summary>
    public async Task TryGreenHouseTakeoutCrop(int instanceId)
    {
        if (!Data.Props.TryGet(instanceId, out var greenHouse) || !greenHouse.IsInstalled)
        {
            UI.NpcNoti.NeedBuildingInstall(greenHouse?.ObjectName ?? GameLocalization.GetProp_Building("GreenHouse"));
            return;
        }
        var ripe = greenHouse.Inventory;
        if (ripe.GetTotalCount() == 0)
            return;
        var place = greenHouse.GetLocalPosition();
        foreach (var (type, count) in ripe.Items.ToArray())
        {
            for (var i = 0; i < count && ripe.ConsumeItem(type, 1); i++) // a farm that is left meanwhile loses nothing
            {
                await DropPrize(type, place, GreenHouseDoor);
                if (Data.MasterData.FoodData.GetFood(type) is { } food)
                    SpawnSlimeForGreenHouse(greenHouse, food);
            }
        }
        UI.Refresh();
        Managers.Sound.PlaySFX("Farmfield_Havest", FieldVolume);
    }

    /// <summary>What grows there already costs nothing again.</summary>
    void Plant(StagePropBuilding greenHouse, CropData crop)
    {
        var (greenHouses, price) = (Data.Contents.Context.GreenHouseController, crop.GetPricePurhcaseByGem());
        if (greenHouses.GetOrAddInstanceData(greenHouse.InstanceID)?.Guid == crop.guid || !TryPay(price))
            return;
        Effect.ShowGemConsumeTextWithGem(greenHouse, price);
        greenHouses.SetCropFoodData(greenHouse.InstanceID, crop);
        UI.Refresh();
    }

    /// <summary>One piece hops out of a building, at most so far to the side.</summary>
    async Task DropPrize(EItemType type, Vector2 place, float reach)
    {
        var piece = new Dictionary<EItemType, int> { [type] = 1 };
        var dropped = await TryDropItemToWorld(piece, place.OffsetX(Rng.Shared.Range(-reach, reach)), pickupable: true, useChunk: true);
        await Wait.NextFrame(StageToken);
        foreach (var root in dropped)
            Effect.BonusItemDropEffect(root.ObjectBase);
    }
}
