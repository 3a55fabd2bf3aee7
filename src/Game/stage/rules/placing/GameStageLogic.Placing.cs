using static SlimeFarm.CursorInteraction;

namespace SlimeFarm;

/// <summary>A picture that follows the pointer until the player has found a place for the thing or gives up.</summary>
public sealed partial class GameStageLogic
{
    /// <summary>Share of its way to the pointer that the picture goes in a second, as it were.</summary>
    const float PreviewSpeed = 15;

    /// <summary>How far from a lesson's mark a building may stand.</summary>
    const float MarkerReach = 0.1f;

    /// <summary>Food and decorations are put down one after the other, until the player has had enough or there are no more.</summary>
    public bool HasAnother(CursorInteraction interaction) => (interaction.Type, interaction.Target) switch
    {
        (EInteraction.TakeItemOutOfInventory, TakeItemOutOfInventoryContext items) =>
            items.Inventory.HasItem(items.PropData.ItemType, items.Count),
        (EInteraction.PurchaseStageObject, FoodData or DecorationData) =>
            HasGems(((StagePropData)interaction.Target).GetPricePurhcaseByGem()),
        _ => interaction.Type == EInteraction.CookFood,
    };

    /// <summary>Begins it. Whatever hung from the pointer before was given up with <see cref="TryCancelWork"/>.</summary>
    /// <param name="type">What the next click on the farm means.</param>
    /// <param name="target">What is bought or moved.</param>
    /// <param name="preview">Its picture; it goes when this is over.</param>
    /// <param name="isFree">Whether the thing may stand at a place.</param>
    /// <param name="onPlaced">The place was right.</param>
    /// <param name="onCancelled">The player has given up.</param>
    void BeginPlacing(
        EInteraction type, object target, PlacementPreview preview, Func<Vector2, bool> isFree, Action<Vector2>? onPlaced = null,
        Action? onCancelled = null)
    {
        PutCardAway();
        Presenter.FSM.ChangeTo<GameStagePresenterFSM_200_CursorActing>();
        Managers.Cursor.SetCursorInteraction(type, target, Complete, Cancel, Follow, preview.ShakeBox);
        if (type == EInteraction.PurchaseStageObject && target is StageObjectData bought)
            UI.Show(EUIPanel.Cursor, new UIPanelCursorParams(bought.icon));

        void Follow()
        {
            var place = preview.Transform.LocalPosition;
            var wanted = View.GetMouseLocalPosition(place);
            if (target is BuildingData building)
                wanted = PullToMarker(building, wanted);
            place = Vector2.Lerp(place, wanted, Math.Min(PreviewSpeed * Clocks.Scaled.Delta, 1));
            preview.SetLocalPosition(place);
            preview.SetBoxColor(isFree(place) ? PlacementPreview.Yes : PlacementPreview.No);
            if (target is BuildingData kind)
                preview.Blame(FindInTheWay(kind, place));
        }

        void Complete()
        {
            if (HasAnother(Managers.Cursor.CursorInteraction))
                return;
            End();
            UI.ShowMobileHome(); // the player wants to see it there, and slimes come to look: no page must lie over that
            onPlaced?.Invoke(View.GetMouseLocalPosition(Vector2.Zero));
            UI.Refresh();
        }

        void Cancel()
        {
            End();
            onCancelled?.Invoke();
            UI.Refresh();
        }

        void End()
        {
            preview.Blame([]);
            preview.Object.Despawn();
            UI.ShowPreviewGuide(false);
            Presenter.FSM.ChangeTo<GameStagePresenterFSM_100_Play>();
        }
    }

    /// <summary>A slime's card would come back over what the player has just placed.</summary>
    static void PutCardAway() => WorldMessageBroker.Publish(new ShowStageObjectHud(null));

    StagePropBuilding_Preview CreatePreview(BuildingData data, Vector2 localPosition)
    {
        if (!Data.MasterData.PropData.TryGetBuildingData(EBuildingType.Preview, 1, out var previewData))
            throw new InvalidOperationException("no previewBuildingData lv1");
        var preview = previewData.CreateObject(View.GOObjectContainer)!.Get<StagePropBuilding_Preview>()!;
        preview.SetPreviewBuilding(data);
        preview.SetLocalPosition(localPosition);
        return preview;
    }

    /// <summary>The player learns what is in the way, and may try another place.</summary>
    void RefusePlace(BuildingData data, Vector2 localPosition)
    {
        if (FindInTheWay(data, localPosition).MinBy(other => other.GetSideDistance(localPosition)) is { } nearest)
            UI.NpcNoti.CannotBuildOverlapping(nearest.BuildingData.GetObjectName());
        else
            UI.NpcNoti.NoPossibleSetOutsideFarm();
        Managers.Cursor.InvokeError();
    }

    bool IsFreeFor(BuildingData data, Vector2 localPosition) =>
        IsSamePositionFromPreviewForInstall(data, localPosition, MarkerReach) && !IsCollidingWithOtherBuildings(data, localPosition);
}
