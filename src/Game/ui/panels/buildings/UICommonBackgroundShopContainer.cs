/*
 * Offers the sceneries of the game in four sections, to be bought or hung up. Refresh empties the
 * cells of a section, asks its Find for the data again and works out what is owned, in use or
 * beyond the farm's level. A click on an owned piece goes to HangUp, which publishes the change to
 * the world; otherwise Buy publishes the purchase and hands HangUp along as its callback. HangUp
 * ends with a forced refresh, since the cells only know the state they were last given.
 */
namespace SlimeFarm;

/// <summary>Every view that the farm can have, piece by piece and in sets. What is ours hangs there with a click.</summary>
public sealed class UICommonBackgroundShopContainer : UIComponentBase
{
    const int Columns = 6;

    readonly (string Title, Func<GameDatabase, IEnumerable<StageSceneryData>> Find, RowPool<UIBackgroundItem> Cells)[] _sections;

    public UICommonBackgroundShopContainer()
    {
        var page = new Column { Spacing = 12, Align = Align.Stretch, Padding = new Edges(2, 0, 2, 30) };
        // Sections appear on the page in this order. Both bounds of FindLayers are included, so
        // layer 1 is still sky and layer 2 already belongs to the hills; a piece on layer 11 would
        // show up in neither.
        _sections =
        [
            AddSection(page, "Decorations.Sets", static data => data.GetDataList<StageBackgroundSetData>()),
            AddSection(page, "Decorations.Sky", static data => FindLayers(data, 0, 1)),
            AddSection(page, "Decorations.HillsAndTrees", static data => FindLayers(data, 2, 10)),
            AddSection(page, "Decorations.Ground", static data => data.GetDataList<StageBackgroundGroundData>()),
        ];
        Children.Add(new ScrollPane(page) { Anchors = Anchors.Fill });
    }

    public override void Refresh(GameStage currentStage)
    {
        var player = currentStage.Data.Player.Context;
        var gems = player.Inventory.GetItemCount(EItemType.Gem);
        var farmLevel = currentStage.Data.Props.GetBuildingHighestLevel(EBuildingType.FarmHouse);
        foreach (var (_, find, cells) in _sections)
        {
            // Without giving the cells back first, a second refresh would add the same pieces once
            // more.
            cells.ReleaseAll();
            foreach (var data in find(currentStage.Data.MasterData.Database))
            {
                var (cell, isOurs) = (cells.Get(asLast: false), IsOurs(player.Background, data));
                // Reaching the required level is enough: at farm level 3 a piece that asks for 4
                // is held back, at level 4 it is not.
                cell.Refresh(data, isOurs, IsInUse(player.Background, data), farmLevel < data.LimitFarmLevel, gems);
                // What a click does is settled here, so a cell goes on offering the purchase until
                // the next refresh.
                cell.Clicked = isOurs ? () => HangUp(data) : () => Buy(data);
            }
        }
    }

    /// <summary>Without the empty one, behind which there is nothing.</summary>
    static IEnumerable<StageSceneryData> FindLayers(GameDatabase data, int from, int to) => data.GetDataList<StageBackgroundData>()
        .Where(piece => piece.Layer >= from && piece.Layer <= to
            && piece.guid != GameStageDataPlayer_BackgroundContext.EmptyBackgroundDataGuid)
        .OrderBy(static piece => piece.Layer);

    /// <summary>
    /// Puts a heading and an empty grid on the page and returns them with their query, so that
    /// Refresh can treat the sections alike.
    /// </summary>
    static (string, Func<GameDatabase, IEnumerable<StageSceneryData>>, RowPool<UIBackgroundItem>) AddSection(
        Column page, string title, Func<GameDatabase, IEnumerable<StageSceneryData>> find)
    {
        page.Add(new PanelText(title, Theme.Name));
        var grid = page.Add(new Grid { Columns = Columns, Cell = UIBackgroundItem.CellSize, Spacing = new Vector2(Theme.CardGap) });
        return (title, find, new RowPool<UIBackgroundItem>(grid, static () => new UIBackgroundItem()));
    }

    /// <summary>Who has all pieces of a set needs not buy it.</summary>
    static bool IsOurs(GameStageDataPlayer_Background chosen, StageSceneryData data) => data.GemPrice == 0 || chosen.IsPurchased(data)
        || data is StageBackgroundSetData set && IsOurs(chosen, set.GroundData!)
        && set.BackgroundData.TrueForAll(piece => IsOurs(chosen, piece));

    /// <summary>
    /// A set counts as in use only with its ground and the whole of its background pieces; its
    /// frame is not asked about.
    /// </summary>
    static bool IsInUse(GameStageDataPlayer_Background chosen, StageSceneryData data) => data is StageBackgroundSetData set
        ? set.BackgroundData.TrueForAll(piece => chosen.IsUsing(piece.guid)) && chosen.IsUsing(set.GroundData!.guid)
        : chosen.IsUsing(data.guid);

    void Buy(StageSceneryData data) => UIMessageBroker.Publish(new UIMsgButtonMethod(new BM_BackgroundBuy(data), () => HangUp(data)));

    /// <summary>A piece in front of the sky that hangs there already is taken down.</summary>
    void HangUp(StageSceneryData data)
    {
        if (data is StageBackgroundSetData set)
        {
            // No toggling within a set: a piece that hangs there already has to stay, or choosing
            // the set would take it down. Only a piece chosen by itself, further below, is
            // toggled.
            foreach (var piece in set.BackgroundData)
                WorldMessageBroker.Publish(new ChangeStageBackground(piece, UseToggle: false));
            WorldMessageBroker.Publish(new ChangeStageBackgroundGround(set.GroundData!));
            WorldMessageBroker.Publish(new ChangeStageBackgroundFrame(set.FrameData!));
        }
        else if (data is StageBackgroundGroundData ground)
            WorldMessageBroker.Publish(new ChangeStageBackgroundGround(ground));
        else if (data is StageBackgroundData background)
            WorldMessageBroker.Publish(new ChangeStageBackground(background, UseToggle: true));
        RefreshForce();
    }
}
