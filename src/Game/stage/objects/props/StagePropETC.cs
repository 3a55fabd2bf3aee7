namespace SlimeFarm;

/// <summary>Something that lies about and is collected by pointing at it.</summary>
public class StagePropETC : StagePropBase
{
    PropInstanceProperties _properties = new();

    public EItemType ItemType => _properties.ItemType;

    public int ItemCount => _properties.ItemCount;

    public override bool IsValid => base.IsValid && ItemCount > 0;

    /// <summary>Asks the stage to take it into the player's inventory.</summary>
    public virtual void PickupThisItem() { }

    /// <summary>What a pile saves of its own.</summary>
    [SaveName("StagePropETC")]
    public sealed class PropInstanceProperties : PropInstancePropertiesBase
    {
        public EItemType ItemType { get; set; }

        public int ItemCount { get; set; }

        public bool IsPickupable { get; set; }
    }
}
