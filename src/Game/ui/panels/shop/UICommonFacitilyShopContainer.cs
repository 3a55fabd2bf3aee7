namespace SlimeFarm;

/// <summary>All buildings that can be bought, what the player can have next first.</summary>
public sealed class UICommonFacitilyShopContainer : UIComponentBase
{
    readonly CardList<UIShopBuildingItem, ItemData> _items;
    int _ownedGems;

    public UICommonFacitilyShopContainer() => _items = Add(new CardList<UIShopBuildingItem, ItemData>(
        static () => new UIShopBuildingItem(), (card, item) => card.Setup(item, _ownedGems), "FarmHouse.NothingForSale"));

    /// <summary>Hides what needs a larger farm house.</summary>
    public bool ShowOnlyBuildables { get; set; } = true;

    /// <summary>One kind of building as the shop shows it.</summary>
    /// <param name="Data">The first level of the kind.</param>
    /// <param name="Amount">How many the farm has, stored ones too.</param>
    /// <param name="MaxAmount">How many it may have.</param>
    /// <param name="Price">Gems for the next one; none when there is no next one.</param>
    /// <param name="NeedFarmHouseLevel">From which level of the farm house it is sold.</param>
    /// <param name="IsContentLocked">Something has to be reached first.</param>
    /// <param name="RequirementText">What that is.</param>
    public sealed record ItemData(
        BuildingData Data, int Amount, int MaxAmount, int? Price, int NeedFarmHouseLevel, bool IsContentLocked, string RequirementText)
    {
        public bool IsPurchasable => Amount < MaxAmount;

        public string TutorialUiId => "ui.faciliy.buy.button." + Data.name.ToLowerInvariant();
    }

    public override void Refresh(GameStage currentStage)
    {
        var farmLevel = currentStage.Data.Props.GetBuildingHighestLevel(EBuildingType.FarmHouse);
        _ownedGems = currentStage.Data.Player.Context.Inventory.GetItemCount(EItemType.Gem);
        _items.Show(
        [
            .. GetKinds(currentStage)
                .Where(item => !ShowOnlyBuildables || item.NeedFarmHouseLevel <= farmLevel)
                .Where(static item => TutorialGateRouter.Current?.IsAllowed(item.TutorialUiId) ?? true),
        ]);
    }

    static IEnumerable<ItemData> GetKinds(GameStage stage)
    {
        stage.Data.MasterData.PropData.TryGetDataList<BuildingData>(out var buildings);
        return buildings
            .Where(static data => data is { IsBuildable: true, IsPurchaseable: true })
            .Select(data => Describe(data, stage))
            .OrderBy(static item => !item.IsPurchasable)
            .ThenBy(static item => item.NeedFarmHouseLevel)
            .ThenBy(static item => item.Data.GetPricePurhcaseByGem())
            .ThenBy(static item => item.Data.SortingOrderForList)
            .ThenBy(static item => item.IsContentLocked);
    }

    static ItemData Describe(BuildingData data, GameStage stage)
    {
        var (locks, id) = (stage.Managers.ContentLockManager, "ui.faciliy.buy." + data.name.ToLowerInvariant());
        var isLocked = locks.IsLocked(id);
        return new ItemData(
            data,
            stage.Data.Props.GetBuildingCount(data.eBuildingType),
            stage.Logic.GetFacilityMaxAmount(data),
            GetPrice(data, stage),
            GetFarmHouseLevel(locks.GetConfig(id)?.UnlockCondition),
            isLocked,
            isLocked ? locks.GetRequirementText(id) : "");
    }

    /// <summary>Every further field costs more, until there is none left.</summary>
    static int? GetPrice(BuildingData data, GameStage stage)
    {
        if (data.eBuildingType != EBuildingType.FarmField)
            return data.GetPricePurhcaseByGem();
        return stage.Data.Contents.Context.FarmFieldController.TryGetNextFieldGemPrice(out var price) ? price : null;
    }

    static int GetFarmHouseLevel(UnlockCondition? condition) => condition switch
    {
        BuildingLevelUnlockCondition { RequiredBuildingType: EBuildingType.FarmHouse } house => house.RequiredLevel,
        MultipleUnlockCondition several => several.Conditions.Select(GetFarmHouseLevel).FirstOrDefault(static level => level > 1, 1),
        _ => 1,
    };
}
