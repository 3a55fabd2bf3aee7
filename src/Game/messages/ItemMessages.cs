namespace SlimeFarm;

/// <summary>A prop is picked up for the player, with its neighbours of the same kind unless told otherwise.</summary>
public sealed record StagePropPickup(StagePropBase Prop, EItemType itemType, int itemCount, bool CollectAround = true);

/// <summary>An actor takes the items out of a pile.</summary>
public sealed record TakeItemFromProp(StageActorBase Actor, StagePropETC Prop, EItemType ItemType, int ItemCount);

/// <summary>Items fall onto the farm.</summary>
public sealed record StageDropItem(IStageObject Owner, IReadOnlyDictionary<EItemType, int> Items, Vector2 LocalPosition);

/// <summary>Items that a new pile is made of; its root carries them as user data.</summary>
public abstract record ItemBase(EItemType ItemType, int ItemCount);

/// <summary>Items from an inventory.</summary>
public sealed record InventoryItem(EItemType ItemType, int ItemCount, bool Pickupable) : ItemBase(ItemType, ItemCount);

/// <summary>Items that somebody dropped.</summary>
public sealed record DropItem(EItemType ItemType, int ItemCount, bool Pickupable) : ItemBase(ItemType, ItemCount);
