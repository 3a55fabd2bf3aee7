namespace SlimeFarm;

/// <summary>The hint at what to build next.</summary>
public sealed partial class GameStageLogic
{
    readonly BuildingSilhouetteManager _silhouetteManager = new(stage);

    /// <summary>Shows the outline of the next building, as soon as the farm stands.</summary>
    public void SetupSilhouetteSystem() => ShowNextSilhouette().Forget("Hinting at the next building");

    public void HideSilhouetteSystem() => _silhouetteManager.HideCurrentSilhouette();

    async Task ShowNextSilhouette()
    {
        HideSilhouetteSystem();
        await Wait.Until(() => CurrentStage.Presenter?.GetFarmHouse() != null, StageToken);
        await Wait.NextFrame(StageToken);
        if (_silhouetteManager.GetNextBuildingToShow() is { } kind)
            _silhouetteManager.ShowSilhouette(kind);
    }
}
