namespace SlimeFarm;

/// <summary>A thing on the stage that has no mind of its own.</summary>
public abstract class StagePropData : StageObjectData
{
    /// <summary>The item it stands for in inventories.</summary>
    public EItemType ItemType { get; set; }

    /// <summary>Drawing layer; empty for the usual one.</summary>
    public string CustomSortingLayerName { get; set; } = "";

    /// <summary>How far behind the lane a building or a decoration of this kind stands; below 0 before it.</summary>
    public float Depth { get; set; }

    /// <summary>Brings it forward by this share of the lawn, which grows with the farm.</summary>
    public float LawnShare { get; set; }

    /// <summary>Order in shops among things of equal price.</summary>
    public int SortingOrderForList { get; set; }

    public string PropDescriptionLocalized => LocalizedDescription();

    public float GetDepth(Yard yard) => Depth + LawnShare * yard.LawnEnd;
}
