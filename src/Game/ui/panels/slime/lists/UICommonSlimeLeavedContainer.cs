namespace SlimeFarm;

/// <summary>Everybody who has left the farm, on his own or sold, the last one first.</summary>
public sealed class UICommonSlimeLeavedContainer : UIComponentBase
{
    readonly CardList<UIBungalowSlimeRestoreItem, ItemData> _items;
    readonly Text _textCount = new()
    {
        Style = Theme.Body, Color = Theme.SoftInk, Anchors = Anchors.TopRight, Position = new Vector2(-30, -54),
    };
    int _ownedGems;

    public UICommonSlimeLeavedContainer()
    {
        _items = Add(new CardList<UIBungalowSlimeRestoreItem, ItemData>(
            static () => new UIBungalowSlimeRestoreItem(), (card, item) => card.Refresh(item, _ownedGems),
            new EmptyPage("UI/heart", "Bungalow.NobodyGone")));
        Add(_textCount);
    }

    /// <summary>One who has left; without a kind when the game does not know it any more.</summary>
    public sealed record ItemData(Data_ContentSlimeLeaved LeavedSlimeData, SlimeData? SlimeData);

    public override void Refresh(GameStage currentStage)
    {
        _ownedGems = currentStage.Data.Player.Context.Inventory.GetItemCount(EItemType.Gem);
        var (all, kinds) = (currentStage.Data.Contents.Context.SlimeLeavedController, currentStage.Data.MasterData.ActorData);
        _items.Show([.. all.DataInstanceDic.Values.OrderByDescending(static left => left.Time)
            .Select(left => new ItemData(left, kinds.TryGetData(left.SlimeDataGuid, out SlimeData? kind) ? kind : null))]);
        _textCount.Value = all.DataInstanceDic.Count > 0 ? $"{all.DataInstanceDic.Count} / {all.MaxCount}" : "";
    }
}
