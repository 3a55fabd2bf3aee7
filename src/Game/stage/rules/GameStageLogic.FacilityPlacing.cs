using static SlimeFarm.CursorInteraction;

namespace SlimeFarm;

/// <summary>The picture of a building that follows the pointer until the player has found a place for it or gives up.</summary>
public sealed partial class GameStageLogic
{
    /// <summary>Share of its way to the pointer that the picture goes in a second, as it were.</summary>
    const float PreviewSpeed = 15;

    /// <summary>How far from a lesson's mark a building may stand.</summary>
    const float MarkerReach = 0.1f;

    /// <param name="type">Buying or moving: what the next click on the farm means.</param>
    /// <param name="data">What is shown.</param>
    /// <param name="from">Where the picture is at first.</param>
    /// <param name="title">What the player is doing, for the guide at the edge of the screen.</param>
    /// <param name="hint">What a click does.</param>
    /// <param name="onPlaced">The place was right; it is where the pointer is.</param>
    /// <param name="onCancelled">The player has given up.</param>
    void BeginPlacing(
        EInteraction type, BuildingData data, Vector2 from, string title, string hint, Action<Vector2>? onPlaced = null, Action? onCancelled = null)
    {
        if (!Data.MasterData.PropData.TryGetBuildingData(EBuildingType.Preview, 1, out var previewData))
            throw new InvalidOperationException("no previewBuildingData lv1");
        var preview = previewData.CreateObject(View.GOObjectContainer)!.Get<StagePropBuilding_Preview>()!;
        preview.SetPreviewBuilding(data);
        preview.SetLocalPosition(from);
        Presenter.FSM.ChangeTo<GameStagePresenterFSM_200_CursorActing>();
        UI.ShowPreviewGuide(GameLocalization.GetDefault(title), GameLocalization.GetDefault(hint));
        Managers.Cursor.SetCursorInteraction(type, data, Complete, Cancel, Follow, preview.ShakeBox);

        void Follow()
        {
            var place = preview.Transform.LocalPosition;
            place = Vector2.Lerp(place, View.GetMouseLocalPosition(place), Math.Min(PreviewSpeed * Clocks.Scaled.Delta, 1));
            preview.SetLocalPosition(place);
            var isFree = IsSamePositionFromPreviewForInstall(data, place, MarkerReach) && !IsCollidingWithOtherBuildings(data, place);
            preview.SetBoxColor(isFree ? PlacementPreview.Yes : PlacementPreview.No);
        }

        void Complete()
        {
            End();
            onPlaced?.Invoke(View.GetMouseLocalPosition(Vector2.Zero));
            UI.Refresh();
        }

        void Cancel()
        {
            End();
            onCancelled?.Invoke();
        }

        void End()
        {
            preview.Object.Despawn();
            UI.HidePreviewGuide();
            Presenter.FSM.ChangeTo<GameStagePresenterFSM_100_Play>();
        }
    }
}
