namespace SlimeFarm;

/// <summary>One kind of scenery under its heading. What is ours hangs there with a click.</summary>
public abstract class UICommonSceneryShopContainer : UIComponentBase
{
    const int Columns = 6;

    readonly RowPool<UIBackgroundItem> _cells;

    /// <param name="heading">In the table "Panel".</param>
    protected UICommonSceneryShopContainer(string heading)
    {
        var grid = new Grid { Columns = Columns, Cell = UIBackgroundItem.CellSize, Spacing = new Vector2(Theme.CardGap) };
        Children.Add(new Column { Spacing = 12, Children = { new PanelText(heading, Theme.Name), grid } });
        _cells = new RowPool<UIBackgroundItem>(grid, () => new UIBackgroundItem().With(cell => cell.OnEventClickItem += OnClickItem));
    }

    public override void Refresh(GameStage currentStage)
    {
        var player = currentStage.Data.Player.Context;
        var gems = player.Inventory.GetItemCount(EItemType.Gem);
        var farmLevel = currentStage.Data.Props.GetBuildingHighestLevel(EBuildingType.FarmHouse);
        _cells.ReleaseAll();
        foreach (var data in Find(currentStage.Data.MasterData).Where(static data => data.IsListed))
        {
            _cells.Get(asLast: false).Refresh(new ItemData(data, gems, IsLocked: farmLevel < data.LimitFarmLevel)
            {
                IsPurchased = IsOurs(player.Background, data), IsSelected = IsInUse(player.Background, data),
            });
        }
    }

    public abstract void ChangeBackground(StageSceneryData data);

    protected abstract IEnumerable<StageSceneryData> Find(MasterData all);

    protected virtual bool IsOurs(GameStageDataPlayer_Background chosen, StageSceneryData data) =>
        data.GemPrice == 0 || chosen.IsPurchased(data);

    protected virtual bool IsInUse(GameStageDataPlayer_Background chosen, StageSceneryData data) => chosen.IsUsing(data.guid);

    /// <summary>The other sections may change with it.</summary>
    void OnClickItem(UIBackgroundItem cell)
    {
        ChangeBackground(cell.ItemData!.Data);
        GetParentView()?.Refresh();
    }

    /// <summary>
    /// What a cell shows; the player's gems are for the colour of the price, and what is locked needs a larger farm house.
    /// </summary>
    public sealed record ItemData(StageSceneryData Data, int OwnedGems, bool IsLocked)
    {
        public bool IsSelected { get; init; }

        public bool IsPurchased { get; set; }

        public bool IsSteamUGC => Data is ISharedRecord;
    }
}
