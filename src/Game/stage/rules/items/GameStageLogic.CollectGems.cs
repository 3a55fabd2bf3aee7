namespace SlimeFarm;

/// <summary>Slimes turn out their pockets, one after the other.</summary>
public sealed partial class GameStageLogic
{
    const float NextPocket = 0.1f, PocketScatter = 0.02f, DoorScatter = 0.25f;

    /// <summary>Everybody on the farm does.</summary>
    public Task TrySlimeActivatedTakeAllGems() =>
        TakeAllGems(inBungalow: false, static slime => slime.GetGroundBelow().OffsetX(-PocketScatter, PocketScatter));

    /// <summary>Everybody in the bungalow does, through the door.</summary>
    public Task TrySlimeBungalowTakeAllGems() => Data.Props.TryGetFirst(EBuildingType.SlimeBungalow, out var bungalow)
        ? TakeAllGems(inBungalow: true, _ => bungalow.GetLocalPosition().OffsetX(-DoorScatter, DoorScatter))
        : Task.CompletedTask;

    async Task TakeAllGems(bool inBungalow, Func<StageActor_Slime, Vector2> placeFor)
    {
        foreach (var slime in Data.Actors.Slimes)
        {
            if (!HasGems(slime))
                continue;
            await Clocks.Scaled.Delay(NextPocket, StageToken);
            if (!HasGems(slime))
                continue;
            var gems = slime.Inventory.GetItemCount(EItemType.Gem);
            slime.Inventory.SetItemCount(EItemType.Gem, 0);
            DropGems(gems, placeFor(slime));
        }
        UI.Refresh();

        bool HasGems(StageActor_Slime slime) => slime is { IsValid: true, Context.IsLeaved: false }
            && slime.Context.IsInBungalow == inBungalow && slime.Inventory.HasItem(EItemType.Gem, 1);
    }
}
