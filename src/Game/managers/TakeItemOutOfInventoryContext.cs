namespace SlimeFarm;

/// <summary>What the player is about to lay down on the farm, and where it comes from.</summary>
public sealed record TakeItemOutOfInventoryContext(GameItemInventory Inventory, StagePropData PropData, int Count);
