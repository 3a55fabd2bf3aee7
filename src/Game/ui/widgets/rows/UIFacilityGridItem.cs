namespace SlimeFarm;

/// <summary>A kind of building in the player's grid. A click does what the button of its row in the list would do.</summary>
public sealed class UIFacilityGridItem : PictureCell
{
    readonly Pill _fact;

    public UIFacilityGridItem() : this(new Pill()) { }

    UIFacilityGridItem(Pill fact) : base(fact) => _fact = fact;

    public void Setup(OwnedBuildings kind)
    {
        Show(kind.Data);
        Name = $"Owned{kind.Data.eBuildingType}";
        _fact.Value = kind.Stored > 0 ? GameLocalization.GetProp_Building("Uninstalled") : kind.Fact;
        _fact.Alpha = _fact.Value.Length > 0 ? 1 : 0; // keeps its room, so that all names stand on one line
        Tip = new UIToolTipTrigger(kind.Data.GetObjectName(), kind.Data.PropDescriptionLocalized);
        Clicked = kind switch
        {
            { Stored: > 0 } => kind.Place,
            { Data.BuildingDataOfNextLevel: not null } => kind.LevelUp,
            { Openable: not null } => kind.Open,
            _ => null,
        };
    }
}
