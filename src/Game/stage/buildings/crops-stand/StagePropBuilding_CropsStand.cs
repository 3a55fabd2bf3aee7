namespace SlimeFarm;

/// <summary>Calls out over the crops stand when another merchant has come, until the player looks in.</summary>
public sealed class StagePropBuilding_CropsStand : StagePropBuilding_WithRecord<Data_BuildingCropsStand>
{
    public required UIWorldFeelIcon FeelIcon { get; init; }

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer) =>
        thing.Add(new StagePropBuilding_CropsStand { FeelIcon = UIWorldFeelIcon.Build(thing) });

    protected override void Bind(Data_BuildingCropsStand data) => data.OnUpdateMarketStatus += OnUpdateMarketStatus;

    protected override void Unbind(Data_BuildingCropsStand data) => data.OnUpdateMarketStatus -= OnUpdateMarketStatus;

    void OnUpdateMarketStatus(Data_BuildingCropsStand.EUpdateType type)
    {
        if (type == Data_BuildingCropsStand.EUpdateType.Goods)
            FeelIcon.ShowBang(0);
    }
}
