namespace SlimeFarm;

/// <summary>Something that lies about and is collected by pointing at it.</summary>
public class StagePropETC : StagePropWithProperties<StagePropETC.PropInstanceProperties>
{
    public EItemType ItemType => _properties.ItemType;

    public int ItemCount
    {
        get => _properties.ItemCount;
        protected set => _properties.ItemCount = value;
    }

    public override bool IsValid => base.IsValid && ItemCount > 0;

    protected bool IsPickupable
    {
        get => _properties.IsPickupable;
        set => _properties.IsPickupable = value;
    }

    /// <summary>Asks the stage to take it into the player's inventory.</summary>
    public virtual void PickupThisItem()
    {
        Viewer.EnableCollider(false, EUntouched.PickedUp);
        ApplyOutlineEffect(false);
        WorldMessageBroker.Publish(new StagePropPickup(this, ItemType, ItemCount));
    }

    public override void Setup(StageObjectRoot root)
    {
        base.Setup(root);
        Viewer.SetSortingGroupOnly(StageObjectSortingGroup.Actor);
        switch (root.CustomUserData)
        {
            case DropItem drop:
                Hold(drop.ItemType, drop.ItemCount, isPickupable: false);
                Land();
                break;
            case InventoryItem item:
                Hold(item.ItemType, item.ItemCount, item.Pickupable);
                break;
            default:
                var data = (EtcData)Data;
                Hold(data.ItemType, 1, data.Pickupable);
                break;
        }
    }

    public override bool Interact(StageActorBase actor, float deltaTime, out float progress)
    {
        progress = 0;
        if (ReservedBy != actor)
            return false;
        if (ItemCount > 0)
            return true;
        ClearReserve();
        Despawn();
        return false;
    }

    public override void OnMouseOver()
    {
        if (IsPickupable)
            PickupThisItem();
    }

    public override void OnMouseEnter()
    {
        base.OnMouseEnter();
        OnMouseOver();
    }

    void Hold(EItemType type, int count, bool isPickupable) =>
        (_properties.ItemType, ItemCount, IsPickupable) = (type, count, isPickupable);

    /// <summary>Hops to a place close by. Only the picture is in the air: wherever it is saved, it lies on the ground.</summary>
    void Land()
    {
        var way = Rng.Shared.Range(-0.3f, 0.3f);
        SetLocalPosition(GetLocalPosition().OffsetX(way));
        Viewer.VisualRoot.LocalPosition = new Vector2(-way, 0);
        Tween.Jump(Viewer.VisualRoot, Vector2.Zero, height: 0.2f, seconds: 0.2f).OnComplete(() =>
        {
            IsPickupable = true;
            if (IsMouseOver())
                OnMouseOver();
        });
    }

    /// <summary>What a pile saves of its own.</summary>
    [SaveName("StagePropETC")]
    public sealed class PropInstanceProperties : PropInstancePropertiesBase
    {
        public EItemType ItemType { get; set; }

        /// <summary>For dust the gems that it hides.</summary>
        public int ItemCount { get; set; }

        public bool IsPickupable { get; set; }
    }
}
