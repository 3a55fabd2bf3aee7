namespace SlimeFarm;

/// <summary>Calls for the player when a greenhouse is full, until he looks in.</summary>
public sealed class StagePropBuilding_GreenHouse : StagePropBuilding_Buff<Data_BuildingGreenHouse>
{
    public required UIWorldFeelIcon FeelIcon { get; init; }

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer) =>
        thing.Add(new StagePropBuilding_GreenHouse { FeelIcon = UIWorldFeelIcon.Build(thing) });

    protected override void OnBound(Data_BuildingGreenHouse data) => OnBuffUpdated(data);

    protected override void OnBuffUpdated(Data_BuildingGreenHouse data)
    {
        if (Contents!.GreenHouseController.IsFull(BuildingProp.InstanceID))
            FeelIcon.ShowBang(0);
        else
            FeelIcon.HideAll();
    }
}
