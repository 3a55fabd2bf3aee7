namespace SlimeFarm;

/// <summary>
/// The farm in numbers: how many slimes, guests of the bungalow, kinds of building and steps of ground there are and may be.
/// </summary>
public sealed class UIFacilityItemFarmHouse : UIComponentBase
{
    readonly Text _textActiveSlimeCount = NewNumber();
    readonly Text _textArchiveSlimeCount = NewNumber();
    readonly Text _textBuildingCount = NewNumber();
    readonly Text _textFarmSize = NewNumber();
    readonly Image _goActiveSlimeOverAlert = new("UI/mark-missing") { Name = "TooManySlimes", Size = new Vector2(30) };

    public UIFacilityItemFarmHouse() => Children.Add(new Row
    {
        Spacing = 36,
        Children =
        {
            NewFact("UI/slimes", "FarmHouse.SlimeCount", _textActiveSlimeCount).With(fact => fact.Add(_goActiveSlimeOverAlert)),
            NewFact("UI/bed", "Bungalow.Resting", _textArchiveSlimeCount),
            NewFact("UI/build", "FarmHouse.BuildingCount", _textBuildingCount),
            NewFact("UI/glyph-width", "FarmHouse.GroundSize", _textFarmSize),
        },
    });

    public override void Refresh(GameStage currentStage)
    {
        var (slimes, mostSlimes) = (currentStage.Logic.GetActiveSlimeCount(), currentStage.Logic.GetAvailableActiveSlimeCount());
        _textActiveSlimeCount.Value = $"{slimes} / {mostSlimes}";
        _textActiveSlimeCount.Color = slimes > mostSlimes ? Theme.Alert : Theme.Ink;
        _goActiveSlimeOverAlert.Visible = slimes > mostSlimes;
        var (props, farm) = (currentStage.Data.Props, currentStage.Data.Contents.Context);
        _textBuildingCount.Value = $"{props.GetOwnedBuildingCount()} / {props.GetConstructibleBuildingCount()}";
        if (props.TryGetFirst(EBuildingType.SlimeBungalow, out var bungalow))
            farm.SlimeBungalowController.GetOrAddInstanceData(bungalow.InstanceID); // one that was never opened has its beds too
        _textArchiveSlimeCount.Value = farm.SlimeBungalowController.GetActiveBungalowSeatCount() is > 0 and var beds
            ? $"{currentStage.Data.Actors.BungalowSlimeCount} / {beds}"
            : GameLocalization.GetProp_Building("HasNoBungalow");
        _textFarmSize.Value = $"{farm.StageGroundSize} / {farm.StageGroundSizeMax}";
    }

    static Text NewNumber() => new() { Style = Theme.Button, Color = Theme.Ink };

    static Row NewFact(string icon, string key, Text number) => new()
    {
        Spacing = 10, Align = Align.Center,
        Children =
        {
            new Image(icon)
            {
                Size = new Vector2(36),
                Silhouette = icon.StartsWith(Theme.Glyph, StringComparison.Ordinal) ? Theme.SoftInk : null,
            },
            new PanelText(key, Theme.Body, Theme.SoftInk), number,
        },
    };
}
