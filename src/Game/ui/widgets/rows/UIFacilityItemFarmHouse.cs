namespace SlimeFarm;

/// <summary>The farm in numbers: how many slimes, guests of the bungalow, buildings and steps of ground there are and may be.</summary>
public sealed class UIFacilityItemFarmHouse : UIComponentBase
{
    readonly Text _textActiveSlimeCount = NewNumber();
    readonly Text _textBungalow = NewNumber();
    readonly Text _textBuildingCount = NewNumber();
    readonly Text _textFarmSize = NewNumber();
    readonly Fact _bungalow;

    public UIFacilityItemFarmHouse()
    {
        _bungalow = NewFact("UI/bed", "Bungalow.Resting", _textBungalow);
        Children.Add(new Row
        {
            Spacing = 32,
            Children =
            {
                NewFact("UI/slimes", "FarmHouse.SlimeCount", _textActiveSlimeCount),
                _bungalow,
                NewFact("UI/build", "FarmHouse.BuildingCount", _textBuildingCount),
                NewFact("UI/glyph-width", "FarmHouse.GroundSize", _textFarmSize),
            },
        });
    }

    public override void Refresh(GameStage currentStage)
    {
        var (slimes, mostSlimes) = (currentStage.Logic.GetActiveSlimeCount(), currentStage.Logic.GetAvailableActiveSlimeCount());
        _textActiveSlimeCount.Value = $"{slimes} / {mostSlimes}";
        _textActiveSlimeCount.Color = slimes > mostSlimes ? Theme.Alert : Theme.Ink;
        currentStage.Data.MasterData.PropData.TryGetDataList<BuildingData>(out var kinds);
        var mine = kinds.Where(static kind => kind is { IsBuildable: true, IsPurchaseable: true }).ToArray();
        _textBuildingCount.Value =
            $"{mine.Sum(kind => currentStage.Data.Props.GetBuildingCount(kind.eBuildingType))} / {mine.Sum(currentStage.Logic.GetFacilityMaxAmount)}";
        var farm = currentStage.Data.Contents.Context;
        var beds = farm.SlimeBungalowController.GetActiveBungalowSeatCount();
        _bungalow.Visible = beds > 0;
        _textBungalow.Value = $"{currentStage.Data.Actors.BungalowSlimeCount} / {beds}";
        _textFarmSize.Value = $"{farm.StageGroundSize} / {farm.StageGroundSizeMax}";
    }

    static Text NewNumber() => new() { Style = Theme.Button, Color = Theme.Ink };

    /// <summary>The name is in the tooltip.</summary>
    static Fact NewFact(string icon, string key, Text number) => new(key)
    {
        Spacing = 10, Align = Align.Center,
        Children =
        {
            new Image(icon) { Size = new Vector2(36), Silhouette = icon.StartsWith(Theme.Glyph, StringComparison.Ordinal) ? Theme.SoftInk : null },
            number,
        },
    };

    sealed class Fact(string key) : Row
    {
        protected override void OnShown() => Tip = new UIToolTipTrigger("", GameLocalization.Get("Panel", key));
    }
}
