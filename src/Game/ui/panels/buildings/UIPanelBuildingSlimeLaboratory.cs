namespace SlimeFarm;

/// <summary>Everything that the laboratory can find out.</summary>
public sealed class UIPanelBuildingSlimeLaboratoryView : UIViewBase
{
    readonly CenterPanel _panel;
    readonly Column _list = new() { Spacing = Theme.CardGap, Align = Align.Stretch, Padding = new Edges(2, 6, 2, 30) };
    readonly RowPool<UISlimeLaboratoryItem> _labItemPool;

    public UIPanelBuildingSlimeLaboratoryView()
    {
        AddDim();
        _labItemPool = new RowPool<UISlimeLaboratoryItem>(_list, static () => new UISlimeLaboratoryItem());
        _panel = Body.Add(new CenterPanel("UI/laboratory")
        {
            Closed = HideNormal, ShowsGems = true,
            Children = { new ScrollPane(_list) { Anchors = Anchors.Fill, Margin = new Edges(38, 128, 10, 4) } },
        });
    }

    public void RefreshLabItems(IEnumerable<Data_BuildingSlimeLaboratory.SlimeLaboratoryItem> researches, int farmLevel, int ownedGems)
    {
        _labItemPool.ReleaseAll();
        foreach (var research in researches)
            _labItemPool.Get().Setup(research, farmLevel, ownedGems);
    }

    protected override void OnRefresh() => _panel.Title = GameLocalization.GetProp_Building("SlimeLaboratory");
}

/// <summary>Lists the researches, those for small farms first.</summary>
public sealed class UIPanelBuildingSlimeLaboratoryPresenter : UIPresenterBase<UIPanelBuildingSlimeLaboratoryView>
{
    protected override void OnRefresh()
    {
        if (Ctx is not { Data: var farm } || !farm.Props.TryGetFirst(EBuildingType.SlimeLaboratory, out var building)
            || farm.Contents.Context.SlimeLaboratoryController.GetOrAddInstanceData(building.InstanceID) is not { } laboratory)
            return;
        var researches = farm.MasterData.SlimeLaboratoryDataDataList
            .OrderBy(static data => data.LimitFarmLevel)
            .Select(data => laboratory.GetOrAddLaboratoryItem(data.EffectType));
        var farmLevel = farm.Props.GetBuildingHighestLevel(EBuildingType.FarmHouse);
        View.RefreshLabItems(researches, farmLevel, farm.Player.Context.Inventory.GetItemCount(EItemType.Gem));
    }
}
