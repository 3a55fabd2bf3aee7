namespace SlimeFarm;

/// <summary>Takes in the crops that are carried to the windmill.</summary>
public sealed class StagePropBuilding_Windmill : StageObjectComponent
{
    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer) => thing.Add<StagePropBuilding_Windmill>();

    public void StoreCropFood(StagePropFood found) => BuildingProp.Inventory.AddItem(found.FoodData.ItemType, 1);
}
