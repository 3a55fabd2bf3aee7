namespace SlimeFarm;

/// <summary>Keeps what hangs below it as large on the screen as ever, while the camera draws back.</summary>
/// <param name="share">Below 1 it shrinks a little with the farm.</param>
public sealed class ScreenSized(float share = 1) : Component, ILateUpdate
{
    /// <summary>Hangs a place for words or a sign at a height over a thing's foot, before everything else on the farm.</summary>
    public static SceneObject Hang(SceneObject thing, string name, float height, float share = 1)
    {
        var place = new SceneObject(name, thing);
        place.Transform.LocalPosition = new Vector2(0, height);
        place.Add(new SortingGroup { SortingLayer = StageObjectSortingGroup.WorldCanvasUI, SortsAlone = true });
        place.Add(new ScreenSized(share));
        return place;
    }

    public void LateUpdate() => Transform.LocalScale = new Vector2(float.Lerp(1, Services.Get<ManagerCamera>().Yard.Zoom, share));

    protected override void OnEnabled() => LateUpdate();
}
