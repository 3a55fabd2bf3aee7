namespace SlimeFarm;

/// <summary>All buildings of one kind that the player owns, at least one.</summary>
public sealed class OwnedBuildings(StagePropBuilding[] all)
{
    /// <summary>The one that has grown furthest.</summary>
    public StagePropBuilding Leading { get; } = all.MaxBy(static building => building.BuildingData.BuildingLevel)!;

    public BuildingData Data => Leading.BuildingData;

    public int Stored => all.Count(static building => !building.IsInstalled);

    /// <summary>One that stands on the farm, and so can be moved.</summary>
    public StagePropBuilding? Standing => Array.Find(all, static building => building.IsInstalled);

    /// <summary>The player is in the farm house already.</summary>
    public StagePropBuilding? Openable => Data.eBuildingType == EBuildingType.FarmHouse ? null : Standing;

    /// <summary>How many there are, or the level of a single one. May be empty.</summary>
    public string Fact =>
        all.Length > 1 ? $"x {all.Length}" : Data.HasLevels ? NumberUtils.ToLevel(Data.BuildingLevel) : "";

    public void Place() => new BM_FacilityInstall(Leading.BuildingType).Invoke();

    /// <summary>The building itself is named: asked by kind, the farm only offers stored ones.</summary>
    public void Move()
    {
        if (Standing is { } building)
            new BM_FacilityMoveInstance(building).Invoke();
    }

    public void LevelUp() => new BM_FacilityLevelUpInstance(Leading).Invoke();

    /// <summary>Goes from the farm house to the building, as a click on it would.</summary>
    public void Open()
    {
        if (Openable is not { } building)
            return;
        Services.Get<ManagerUI>().HideUI(EUIPanel.FarmHouseFacility);
        WorldMessageBroker.Publish(new StagePropMouseUp(building));
    }
}
