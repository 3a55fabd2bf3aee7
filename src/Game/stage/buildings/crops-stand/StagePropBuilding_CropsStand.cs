namespace SlimeFarm;

/// <summary>Calls out over the crops stand when another merchant has come, until the player looks in.</summary>
public sealed class StagePropBuilding_CropsStand : StageObjectComponent
{
    Data_BuildingCropsStand? _instanceData;

    public required UIWorldFeelIcon FeelIcon { get; init; }

    /// <summary>For templates.</summary>
    public static void Build(SceneObject thing, StageObjectSpriteViewer viewer) =>
        thing.Add(new StagePropBuilding_CropsStand { FeelIcon = UIWorldFeelIcon.Build(thing) });

    protected override void OnAwake()
    {
        base.OnAwake();
        OnStanding(Init);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Forget();
    }

    void Init()
    {
        Forget();
        _instanceData = Contents?.MarketBuildingController.GetOrAddInstanceData(BuildingProp.InstanceID);
        if (_instanceData != null)
            _instanceData.OnUpdateMarketStatus += OnUpdateMarketStatus;
    }

    void Forget()
    {
        if (_instanceData != null)
            _instanceData.OnUpdateMarketStatus -= OnUpdateMarketStatus;
    }

    void OnUpdateMarketStatus(Data_BuildingCropsStand.EUpdateType type)
    {
        if (type == Data_BuildingCropsStand.EUpdateType.Goods)
            FeelIcon.ShowBang(0);
    }
}
