namespace SlimeFarm;

/// <summary>The short effects of the stage: texts, bursts and squashes. Nobody waits for them.</summary>
public sealed class GameStageEffect(GameStage stage, ManagerEffect managerEffect) : GameStageBase(stage)
{
    readonly ManagerEffect _managerEffect = managerEffect;

    public void ShowSlimeMergeCompleteEffect(StageActor_Slime mergedSlime) { }

    public void ShowGemGetEffect(StageObjectBase gemObj, int itemCount = 0) { }

    public void ShowSlimeGetNew(StageObjectBase? obj, float localscale = 1) { }

    public void ShowArchiveToBungalow(StageObjectBase obj) { }

    public void ShowTakeOutFromBungalow(StageObjectBase obj) => ShowSlimeGetNew(obj);

    public void ShowGemConsumeTextWithGem(StageObjectBase obj, int itemCount) { }

    public void ShowGemConsumeTextWithGem(EBuildingType buildingType, int cost, object? payload = null) { }

    public void ShowNotiBoxAtWorld(StageObjectBase objBase, string? text, Color textColor = default, object? payload = null) { }

    public void ShowNotiBoxAtWorld(EBuildingType buildingType, string? text, Color textColor = default, object? payload = null) { }

    public void ShowNotiBoxAtWorld(Vector2 worldPos, string? text, Color textColor = default, object? payload = null) { }

    public void ShowNotiBox(StageObjectBase stageObj, string? text, Color textColor = default, object? payload = null) { }

    public void ShowStageObjectDropEffect(StageObjectBase stageobj, Vector2 localPosition, Action? onComplete = null) { }

    public void ShowBuildingTouchEffect(StagePropBase? buildingProp, float intensityScaler = 1) { }

    public void ShowBuildingInstallEffect(StagePropBuilding? building, Action? onComplete = null) { }

    public void ShowBuffApplied(BuffData buffData, StageObjectBase? sender, StageObjectBase[]? targets) { }

    public void ShowSlimeJumpIntoTheWorld(StageActor_Slime slime, Action? onCallback) { }

    public void ShowEvolveEffect(StageActor_Slime targetSlime, float duration) { }

    /// <summary>Calls <paramref name="onComplete"/> once, before it returns.</summary>
    public void ShowSellEffect(StageActor_Slime targetSlime, Action onComplete) => onComplete();

    public void SlimeSpawnEffect(StageActor_Slime slime, int starGrade) { }

    public void BonusItemDropEffect(StageObjectBase? obj) { }
}
