namespace SlimeFarm;

/// <summary>All buildings that can be bought, what the player can have next first.</summary>
public sealed class UICommonFacitilyShopContainer : UIComponentBase
{
    readonly CardList<UIShopBuildingItem, ItemData> _listView;
    readonly Switch _toggleShowOnlyBuildables = new() { Name = "OnlyBuildables" };
    ItemData[] _items = [];
    int _ownedGems;

    public UICommonFacitilyShopContainer()
    {
        _listView = Add(new CardList<UIShopBuildingItem, ItemData>(
            NewRow, (row, item) => row.Setup(item, _ownedGems, FindUnlocker(item) >= 0),
            new EmptyPage("UI/build", "FarmHouse.NothingForSale")));
        _toggleShowOnlyBuildables.SetSilently(true);
        _toggleShowOnlyBuildables.Changed = _ => RefreshForce();
        OnlyBuildables = new Row
        {
            Anchors = Anchors.TopRight, Position = new Vector2(-Theme.PanelPadding, 141), Spacing = 16, Align = Align.Center,
            Children = { new PanelText("FarmHouse.OnlyWhatICanBuild", Theme.Body, Theme.SoftInk), _toggleShowOnlyBuildables },
        };
    }

    /// <summary>The switch that hides what needs a larger farm house. The panel lays it beside its tabs.</summary>
    public Row OnlyBuildables { get; }

    /// <summary>One kind of building as the shop shows it.</summary>
    /// <param name="data">The first level of the kind.</param>
    /// <param name="amount">How many the farm has, stored ones too.</param>
    /// <param name="maxAmount">How many it may have.</param>
    /// <param name="price">Gems for the next one; none when there is no next one.</param>
    public sealed record ItemData(BuildingData data, int amount, int maxAmount, int? price)
    {
        public bool purchasable => amount < maxAmount;

        public string contentLockId => "ui.faciliy.buy." + data.name.ToLowerInvariant();

        public string tutorialuiid => "ui.faciliy.buy.button." + data.name.ToLowerInvariant();

        public bool isContentLocked { get; init; }

        /// <summary>What has to be reached first; empty when nothing has.</summary>
        public string requirementText { get; init; } = "";

        public UnlockCondition? unlockCondition { get; init; }

        public int needFarmHouseLevel =>
            BuildingConditions.FirstOrDefault(static need => need.RequiredBuildingType == EBuildingType.FarmHouse)?.RequiredLevel ?? 1;

        /// <summary>The levels of buildings that it waits for.</summary>
        public IEnumerable<BuildingLevelUnlockCondition> BuildingConditions => unlockCondition switch
        {
            BuildingLevelUnlockCondition one => [one],
            MultipleUnlockCondition several => several.Conditions.OfType<BuildingLevelUnlockCondition>(),
            _ => [],
        };
    }

    public override void Refresh(GameStage currentStage)
    {
        var farmLevel = currentStage.Data.Props.GetBuildingHighestLevel(EBuildingType.FarmHouse);
        _ownedGems = currentStage.Data.Player.Context.Inventory.GetItemCount(EItemType.Gem);
        _items =
        [
            .. GetKinds(currentStage)
                .Where(item => !_toggleShowOnlyBuildables.IsOn || item.needFarmHouseLevel <= farmLevel)
                .Where(static item => TutorialGateRouter.Current?.IsAllowed(item.tutorialuiid) ?? true),
        ];
        _listView.Show(_items);
    }

    UIShopBuildingItem NewRow()
    {
        var row = new UIShopBuildingItem();
        row.OnEventClickItem += OnClickItem;
        row.OnEventClickUnlockCondition += OnClickUnlockCondition;
        return row;
    }

    static void OnClickItem(UIShopBuildingItem item) => new BM_FacilityBuy(item.ItemData!.data.eBuildingType).Invoke();

    void OnClickUnlockCondition(UIShopBuildingItem item)
    {
        if (FindUnlocker(item.ItemData!) is >= 0 and var index)
            _listView.GoTo(index);
    }

    /// <summary>The row of the first building that this kind waits for; -1 when none is listed.</summary>
    int FindUnlocker(ItemData item) => item.BuildingConditions
        .Select(need => Array.FindIndex(_items, other => other.data.eBuildingType == need.RequiredBuildingType))
        .FirstOrDefault(static index => index >= 0, -1);

    static IEnumerable<ItemData> GetKinds(GameStage stage)
    {
        stage.Data.MasterData.PropData.TryGetDataList<BuildingData>(out var buildings);
        return buildings
            .Where(static data => data is { IsBuildable: true, IsPurchaseable: true })
            .Select(data => Describe(data, stage))
            .OrderBy(static item => !item.purchasable)
            .ThenBy(static item => item.needFarmHouseLevel)
            .ThenBy(static item => item.data.GetPricePurhcaseByGem())
            .ThenBy(static item => item.data.SortingOrderForList)
            .ThenBy(static item => item.isContentLocked)
            .ThenBy(static item =>
                item is { isContentLocked: true, unlockCondition: BuildingLevelUnlockCondition need } ? need.RequiredLevel : 0);
    }

    static ItemData Describe(BuildingData data, GameStage stage)
    {
        var item = new ItemData(
            data, stage.Data.Props.GetBuildingCount(data.eBuildingType), stage.Logic.GetFacilityMaxAmount(data),
            stage.Logic.GetFacilityPrice(data));
        var (locks, id) = (stage.Managers.ContentLockManager, item.contentLockId);
        var isLocked = locks.IsLocked(id);
        return item with
        {
            isContentLocked = isLocked,
            requirementText = isLocked ? locks.GetRequirementText(id) : "",
            unlockCondition = locks.GetConfig(id)?.UnlockCondition,
        };
    }
}
