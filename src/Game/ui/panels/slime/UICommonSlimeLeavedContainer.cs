/*
 * Shows a card for each slime that has left, newest first, and how many of the possible places are
 * taken. Refresh reads the gems and the records from the stage, and the card list calls Show for
 * each record.
 */
namespace SlimeFarm;

/// <summary>Everybody who has left the farm, on his own or sold, the last one first.</summary>
public sealed class UICommonSlimeLeavedContainer : UIComponentBase
{
    readonly CardList<UIBungalowSlimeRestoreItem, Data_ContentSlimeLeaved> _items;
    readonly Text _textCount = new()
    {
        Style = Theme.Body, Color = Theme.SoftInk, Anchors = Anchors.TopRight, Position = new Vector2(-30, -54),
    };
    int _ownedGems;

    public UICommonSlimeLeavedContainer()
    {
        _items = Add(new CardList<UIBungalowSlimeRestoreItem, Data_ContentSlimeLeaved>(
            static () => new UIBungalowSlimeRestoreItem(), Show, "Bungalow.NobodyGone"));
        Add(_textCount);
    }

    public override void Refresh(GameStage currentStage)
    {
        // Read before the cards are filled, since Show passes it on to each of them.
        _ownedGems = currentStage.Data.Player.Context.Inventory.GetItemCount(EItemType.Gem);
        var all = currentStage.Data.Contents.Context.SlimeLeavedController;
        _items.Show([.. all.DataInstanceDic.Values.OrderByDescending(static left => left.Time)]);
        _textCount.Value = $"{all.DataInstanceDic.Count} / {all.MaxCount}";
    }

    void Show(UIBungalowSlimeRestoreItem card, Data_ContentSlimeLeaved left)
    {
        // The result isn't checked, so kind can be null, and the card is filled from the record
        // all the same.
        Services.Get<MasterData>().ActorData.TryGetData(left.SlimeDataGuid, out SlimeData? kind);
        card.Refresh(left, kind, _ownedGems);
    }
}
