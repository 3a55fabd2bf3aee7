using static SlimeFarm.BM_DecoEditModeChange;
using static SlimeFarm.CursorInteraction;

namespace SlimeFarm;

/// <summary>
/// A decoration hangs from the pointer. Keys turn it, change its size, and bring it before or behind the others. When arrows carry it, the
/// space bar turns it.
/// </summary>
public sealed partial class GameStageLogic
{
    const float Larger = 1.1f, Smaller = 0.9f, SmallestSize = PackLimits.SmallestScale, LargestSize = PackLimits.LargestScale;
    const int Foremost = PackLimits.SortingOrder;
    const float RestAfterMove = 0.5f;

    /// <summary>Only while decorations are being moved. Giving up takes back its place, its side, its size and its order.</summary>
    public void PreviewDecoMoving(StagePropDecoration decoration, Action? onComplete, Action? onCancel)
    {
        if (DecoEditMode != EDecoEditMode.Move)
            return;
        var place = decoration.GetLocalPosition();
        decoration.OnMouseExit();
        decoration.PickUp();
        Presenter.EnableColliderDecoProp(false);
        BringHand(place);
        UI.ShowPreviewGuide(
            true, GameLocalization.GetDefault("PreviewGuideTitle_DecoMoving"),
            left: GameLocalization.GetDefault("ConfirmMovingForLeftClick"),
            middle: GameLocalization.GetDefault("DecoLayerMovingForArrowKey"),
            middleForKeys: GameLocalization.GetDefault("DecoMovingByKeys"));
        Managers.Cursor.SetCursorInteraction(EInteraction.MoveStageObject, decoration, PutDown, PutBack, Follow);

        void Follow()
        {
            if (Managers.UI.IsShow(EUIPanel.DialogBox)) // pointer and keys belong to the question
                return;
            decoration.SetLocalPosition(View.GetMouseLocalPosition(place with { Y = 0 }));
            if (Input.WentDown(Key.Delete))
                PreviewDecoMoving_DeleteProcess(decoration).Forget("Removing a decoration");
            else
                Arrange(decoration.Viewer);
        }

        void PutDown()
        {
            decoration.PutDown();
            Player.Statistics.AddDecoPlaced(1);
            Managers.Sound.PlayUI("DecoPlaced", 0.5f);
            TellIfHidden(decoration);
            LetGo(onComplete);
        }

        void PutBack()
        {
            decoration.PutBack();
            LetGo(onCancel);
        }

        void LetGo(Action? then)
        {
            AllowChoosingSoon().Forget("Letting the player choose the next decoration");
            then?.Invoke();
        }
    }

    /// <summary>A decoration may stand anywhere on our ground.</summary>
    public bool CheckDecorationPlace(Vector2 localPosition)
    {
        if (IsInGround(localPosition))
            return true;
        UI.NpcNoti.NoPossibleSetOutsideFarm();
        return false;
    }

    /// <summary>Asks whether the decoration in hand should go; if not, the move goes on.</summary>
    public Task PreviewDecoMoving_DeleteProcess(StagePropDecoration decoration) => AskAndRemove(decoration, () =>
    {
        if (Managers.Cursor.CursorInteraction.Target == decoration) // the move may have been given up meanwhile
            Managers.Cursor.InvokeCancel();
        Remove(decoration);
    });

    /// <summary>A double click must not pick up again what it has just put down. By then the player may be doing something else.</summary>
    async Task AllowChoosingSoon()
    {
        await Clocks.Real.Delay(RestAfterMove, StageToken);
        if (Managers.Cursor.CursorInteraction.Type == EInteraction.DecorationChange)
            Presenter.EnableColliderDecoProp(true);
    }

    void Arrange(StageObjectSpriteViewer look)
    {
        if (Managers.Cursor.Hand.IsLedByKeys ? Input.WentDown(Key.Space) : Input.WentDown(Key.LeftArrow) || Input.WentDown(Key.RightArrow))
            look.Renderer.FlipX = !look.Renderer.FlipX;
        else if (Input.WentDown(Key.Equals) || Input.WentDown(Key.KeypadPlus))
            Resize(look.Renderer.Transform, Larger);
        else if (Input.WentDown(Key.Minus) || Input.WentDown(Key.KeypadMinus))
            Resize(look.Renderer.Transform, Smaller);
        if (Input.WentDown(Key.UpArrow))
            look.SetCustonSortingOrder(OrderBefore(look.SortingGroup.SortingOrder, GetOrdersBeside(look)));
        else if (Input.WentDown(Key.DownArrow))
            look.SetCustonSortingOrder(OrderBehind(look.SortingGroup.SortingOrder, GetOrdersBeside(look)));
    }

    static void Resize(Transform look, float factor) =>
        look.LocalScale = Vector2.Clamp(look.LocalScale * factor, new Vector2(SmallestSize), new Vector2(LargestSize));

    /// <summary>The orders of all decorations on the layer of one, its own among them.</summary>
    int[] GetOrdersBeside(StageObjectSpriteViewer look) =>
    [
        .. Data.Props.GetPropsOfType<StagePropDecoration>()
            .Select(static other => other.Viewer.SortingGroup)
            .Where(other => other.SortingLayer == look.SortingGroup.SortingLayer)
            .Select(static other => other.SortingOrder),
    ];

    /// <summary>Past the next decoration, if that stands before the slimes; otherwise past all of them.</summary>
    static int OrderBefore(int order, int[] orders)
    {
        var next = orders.Where(other => other > order).DefaultIfEmpty(0).Min();
        return NextOrder(next >= 1 ? next : orders.Max(), 1);
    }

    /// <summary>Past the next decoration; the hindmost one goes behind the slimes, and then on step by step.</summary>
    static int OrderBehind(int order, int[] orders) =>
        NextOrder(orders.Where(other => other < order).DefaultIfEmpty(Math.Min(order, 0)).Max(), -1);

    /// <summary>Where slimes and buildings are, age would decide; so decorations stand before or behind them.</summary>
    static int NextOrder(int order, int step)
    {
        do
            order += step;
        while (order is 0 or StageObjectSortingGroup.BuildingOrder);
        return Math.Clamp(order, -Foremost, Foremost);
    }
}
