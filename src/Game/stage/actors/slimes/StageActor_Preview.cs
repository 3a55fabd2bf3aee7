namespace SlimeFarm;

/// <summary>Shows at the pointer where an actor would be put.</summary>
public sealed class StageActor_Preview : PlacementPreview
{
    /// <summary>Takes on the looks of a kind of actor.</summary>
    public void SetPreviewActor(StageActorData actorData) => Show(actorData.Prefab?.Model.Get<StageActorBase>()?.Viewer.Renderer.Sprite);
}
