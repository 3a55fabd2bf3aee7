namespace SlimeFarm;

/// <summary>Holds the map of the ground on which actors walk.</summary>
public sealed class GameStageNavManager(GameStagePresenter presenter)
{
    public NavMap NavMap { get; } = new();

    /// <summary>Lays the map out anew where the farm stands now.</summary>
    public void UpdateNavPolygon() =>
        NavMap.Lay(
            presenter.View.GORoot.Transform.Position,
            new Vector2(GameObjectMainContainer.HalfWidth, GameObjectMainContainer.HalfHeight));
}
