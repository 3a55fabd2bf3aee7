namespace SlimeFarm;

/// <summary>Holds the map of the ground on which actors walk.</summary>
public sealed class GameStageNavManager(GameStagePresenter presenter)
{
    Bounds _polygon;

    public NavMap NavMap { get; } = new();

    public bool OverlapPoint(Vector2 point) => NavMap.Contains(point);

    public void RegenerateNavMap() => NavMap.Lay(_polygon.Center, _polygon.Size / 2);

    /// <summary>
    /// Lays the map out anew where the farm stands now, from the doors to the end of the lawn and as wide as its ground: nobody walks on
    /// land that is still for sale.
    /// </summary>
    public void UpdateNavPolygon()
    {
        var ground = presenter.Data.Contents.Context.StageGroundSize;
        var front = Yard.Around(ground).LawnEnd;
        var middle = presenter.View.GORoot.Transform.Position.OffsetY((Yard.Terrace + front) / 2);
        _polygon = Bounds.Around(middle, new Vector2(ground, Yard.Terrace - front));
        RegenerateNavMap();
    }
}
