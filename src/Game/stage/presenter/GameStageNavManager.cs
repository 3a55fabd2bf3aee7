namespace SlimeFarm;

/// <summary>Holds the map of the ground on which actors walk.</summary>
public sealed class GameStageNavManager(GameStagePresenter presenter)
{
    public NavMap NavMap { get; } = new();

    /// <summary>Lays the map out anew where the farm stands now, as wide as its ground: nobody walks on land that is still for sale.</summary>
    public void UpdateNavPolygon()
    {
        var halfWidth = Math.Min(presenter.Data.Contents.Context.StageGroundSize / 2f, GameObjectMainContainer.HalfWidth);
        NavMap.Lay(presenter.View.GORoot.Transform.Position, new Vector2(halfWidth, GameObjectMainContainer.HalfHeight));
    }
}
