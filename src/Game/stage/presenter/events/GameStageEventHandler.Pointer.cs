using static SlimeFarm.CursorInteraction;

namespace SlimeFarm;

public sealed partial class GameStageEventHandler
{
    void HearPointer()
    {
        OnWorld<StageObjectMouseEnter>(message => Logic.StageObjectMouseEnter(message.Sender));
        OnWorld<StageObjectMouseExit>(message => Logic.StageObjectMouseExit(message.Sender));
        OnWorld<StagePropMouseDown>(message => Logic.StagePropMouseDown(message.Prop));
        OnWorld<StagePropMouseUp>(message => OnStagePropMouseUp(message.Sender));
        OnWorld<ScrollToStageObjectCenter>(message => Logic.ScrollToStageObjectCenter(message.StageObject));
        OnWorld<ShowStageActorStat>(message =>
        {
            if (message.Actor is StageActor_Slime slime)
                UI.ShowSlimeViewer(slime, message.UseAnotherWindow);
        });
    }

    void OnStagePropMouseUp(StagePropBase prop)
    {
        var cursor = CurrentStage.Managers.Cursor;
        if (cursor.CursorInteraction.Type == EInteraction.PickDown)
            cursor.SetCursorInteraction(EInteraction.PickNormal, null);
        switch (prop)
        {
            case StagePropETC_Dust:
                UI.NpcNoti.DustCleanUp(CurrentStage.GetLevel());
                break;
            case StagePropDecoration decoration:
                Logic.TryDecoActionByEditMode(decoration, Logic.DecoEditMode).Forget("Arranging decorations");
                break;
            case StagePropBuilding building:
                Touch(building);
                break;
        }
    }

    void Touch(StagePropBuilding building)
    {
        Effect.ShowBuildingTouchEffect(building);
        if (building.Get<StagePropBuilding_Fence>() is not { IsPressMeant: true })
            return;
        CurrentStage.Managers.Sound.PlayUI("BuildingClick");
        Logic.TryGroundSizeUpWithGem(building);
    }
}
