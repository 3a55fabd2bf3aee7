namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    const float NextPocket = 0.1f, PocketScatter = 0.02f;

    /// <summary>Everybody on the farm turns out his pockets, one after the other.</summary>
    public async Task TrySlimeActivatedTakeAllGems()
    {
        foreach (var slime in Data.Actors.GetActorsOfType<StageActor_Slime>().ToArray())
        {
            var gems = slime.Inventory.GetItemCount(EItemType.Gem);
            if (!slime.IsValid || slime.Context.IsInBungalow || slime.Context.IsLeaved || gems < 1)
                continue;
            slime.Inventory.SetItemCount(EItemType.Gem, 0);
            await Clocks.Scaled.Delay(NextPocket, StageToken);
            DropGems(gems, slime.GetLocalPosition().OffsetX(-PocketScatter, PocketScatter));
        }
        UI.Refresh();
    }
}
