namespace SlimeFarm;

/// <summary>All buildings of one kind that the player owns, at least one.</summary>
public sealed class OwnedBuildings(StagePropBuilding[] all)
{
    /// <summary>The one that has grown furthest.</summary>
    public StagePropBuilding Leading { get; } = all.MaxBy(static building => building.BuildingData.BuildingLevel)!;

    public BuildingData Data => Leading.BuildingData;

    public int Stored => all.Count(static building => !building.IsInstalled);

    /// <summary>One that stands on the farm and has a page to open.</summary>
    public StagePropBuilding? Openable =>
        BuildingKinds.Of(Leading.BuildingType).Page != null ? Array.Find(all, static building => building.IsInstalled) : null;

    /// <summary>What is most worth knowing: how many are stored, how many there are, or the level. May be empty.</summary>
    public string Fact => (Stored, all.Length) switch
    {
        ( > 0, _) => $"{GameLocalization.GetProp_Building("Uninstalled")}: {Stored}",
        (_, > 1) => $"x {all.Length}",
        _ => Data.BuildingDataOfNextLevel != null ? $"Lv.{Data.BuildingLevel}" : "",
    };

    public void Place() => new BM_FacilityInstall(Leading.BuildingType).Invoke();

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
