namespace SlimeFarm;

/// <summary>Calls for the player as long as a garden has a gift for him.</summary>
public sealed class StagePropBuilding_Garden : StagePropBuilding_Buff<Data_BuildingGarden>
{
    public required UIWorldFeelIcon FeelIcon { get; init; }

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer) =>
        thing.Add(new StagePropBuilding_Garden { FeelIcon = UIWorldFeelIcon.Build(thing) });

    protected override void OnBound(Data_BuildingGarden data) => OnBuffUpdated(data);

    protected override void OnBuffUpdated(Data_BuildingGarden data)
    {
        if (data.IsReady)
            FeelIcon.ShowBang(0);
        else
            FeelIcon.HideAll();
    }
}
