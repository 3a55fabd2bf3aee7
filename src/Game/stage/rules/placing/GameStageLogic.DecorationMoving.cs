using static SlimeFarm.CursorInteraction;

namespace SlimeFarm;

/// <summary>A decoration hangs from the pointer. Keys turn it, change its size, and bring it before or behind the others.</summary>
public sealed partial class GameStageLogic
{
    const float Larger = 1.1f, Smaller = 0.9f, SmallestSize = PackLimits.SmallestScale, LargestSize = PackLimits.LargestScale;
    const int Foremost = PackLimits.SortingOrder;

    void MoveDecoration(StagePropDecoration decoration)
    {
        var before = new StagePropRestoreData();
        decoration.Viewer.GetDataForRestore(before);
        var place = decoration.GetLocalPosition();
        decoration.OnMouseExit();
        decoration.Viewer.EnableCollider(false);
        UI.ShowPreviewGuide(
            true, GameLocalization.GetDefault("PreviewGuideTitle_DecoMoving"), left: GameLocalization.GetDefault("ConfirmMovingForLeftClick"),
            middle: GameLocalization.GetDefault("DecoLayerMovingForArrowKey"));
        Managers.Cursor.SetCursorInteraction(EInteraction.MoveStageObject, decoration, PutDown, PutBack, Follow);

        void Follow()
        {
            decoration.SetLocalPosition(View.GetMouseLocalPosition(place with { Y = 0 }));
            if (Input.WentDown(Key.Delete))
                TryRemoveMoving(decoration).Forget("Removing a decoration");
            else
                Arrange(decoration.Viewer);
        }

        void PutDown()
        {
            Player.Statistics.AddDecoPlaced(1);
            Managers.Sound.PlayUI("DecoPlaced", 0.5f);
            LetGo();
        }

        void PutBack()
        {
            decoration.SetLocalPosition(place);
            decoration.Viewer.Restore(before);
            LetGo();
        }

        void LetGo()
        {
            decoration.Viewer.EnableCollider(true);
            ChooseDecoration();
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

    async Task TryRemoveMoving(StagePropDecoration decoration)
    {
        Managers.Cursor.InvokeCancel();
        await TryRemoveDecoration(decoration);
    }

    static void Arrange(StageObjectSpriteViewer look)
    {
        if (Input.WentDown(Key.LeftArrow) || Input.WentDown(Key.RightArrow))
            look.Renderer.FlipX = !look.Renderer.FlipX;
        if (Input.WentDown(Key.Equals) || Input.WentDown(Key.KeypadPlus))
            Resize(look.Renderer.Transform, Larger);
        if (Input.WentDown(Key.Minus) || Input.WentDown(Key.KeypadMinus))
            Resize(look.Renderer.Transform, Smaller);
        if (Input.WentDown(Key.UpArrow))
            look.SetCustonSortingOrder(NextOrder(look.SortingGroup.SortingOrder, 1));
        if (Input.WentDown(Key.DownArrow))
            look.SetCustonSortingOrder(NextOrder(look.SortingGroup.SortingOrder, -1));
    }

    static void Resize(Transform look, float factor) =>
        look.LocalScale = Vector2.Clamp(look.LocalScale * factor, new Vector2(SmallestSize), new Vector2(LargestSize));

    /// <summary>Where slimes and buildings are, age would decide; so decorations stand before or behind them.</summary>
    static int NextOrder(int order, int step)
    {
        do
            order += step;
        while (order is 0 or StageObjectSortingGroup.BuildingOrder);
        return Math.Clamp(order, -Foremost, Foremost);
    }
}
