namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>Puts up the buildings with which every farm begins; a farm with a farm house has them already.</summary>
    public async Task CreateFarmForNewGame()
    {
        if (Data.Props.HasBuilding(EBuildingType.FarmHouse))
            return;
        var made = new List<StageObjectRoot>();
        foreach (var initial in Data.MasterData.StageDefinitionData.Default.InitialObjects)
        {
            if (initial.ObjectData is not (BuildingData or DecorationData))
                continue;
            var (place, scale) = (initial.LocalPosition, initial.LocalScale);
            made.AddRange(Presenter.Creator.Create(
                initial.ObjectData, 1, new Vector2(place.X, place.Y), new Vector2(scale.X, scale.Y), clampPositionInMap: false));
        }
        foreach (var root in made)
            await root.WaitForObject(StageToken);
    }
}
