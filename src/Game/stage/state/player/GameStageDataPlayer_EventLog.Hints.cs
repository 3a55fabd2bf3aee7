namespace SlimeFarm;

public sealed partial class GameStageDataPlayer_EventLog
{
    const float MIN_PLAY_TIME_FOR_HINTS = 30;
    const float FARM_ACTIVITY_WINDOW = 300;
    const float FARM_INACTIVITY_WINDOW = 150;
    const float EARLY_GAME_HINT_WINDOW = 120;
    const float EARLY_GAME_COOLDOWN = 60;
    const float BUILD_INACTIVITY_WINDOW = 180;
    const float BUILD_HINT_COOLDOWN = 90;
    const int FARM_LEVEL_BEGINNER = 1;
    const int FARM_LEVEL_INTERMEDIATE = 2;

    /// <summary>Fewer gems buy nothing worth a hint.</summary>
    const int GemsForBuilding = 3500;

    GameStage Stage => _stageData!.CurrentStage;

    internal void EvaluateHints()
    {
        if (!IsTutorialComplete || CurrentTime < MIN_PLAY_TIME_FOR_HINTS)
            return;
        var farmLevel = _stageData!.Props.GetBuildingHighestLevel(EBuildingType.FarmHouse);
        if (farmLevel == FARM_LEVEL_BEGINNER && TryShowBeginnerHints())
            return;
        if (farmLevel <= FARM_LEVEL_INTERMEDIATE)
            TryShowIntermediateHints();
    }

    bool TryShowBeginnerHints() => TryShowFarmHints(EARLY_GAME_HINT_WINDOW) || TryShowHint_BuildFromFarmMenu();

    bool TryShowIntermediateHints() => !IsFarmActive() && TryShowFarmHints(FARM_INACTIVITY_WINDOW);

    bool TryShowFarmHints(float inactivityWindow) =>
        TryShowHint_FarmFieldHarvest(inactivityWindow, EARLY_GAME_COOLDOWN)
        || TryShowHint_FarmFieldPlant(inactivityWindow, EARLY_GAME_COOLDOWN);

    bool TryShowHint_FarmFieldHarvest(float inactivityWindow, float cooldown) =>
        !HasEventInTime(EPlayerEventType.FarmFieldHarvest, inactivityWindow) && Stage.Logic.HasFarmFieldHarvest()
        && TryShowOnce(EHintType.FarmFieldHarvest, cooldown);

    bool TryShowHint_FarmFieldPlant(float inactivityWindow, float cooldown) =>
        !HasEventInTime(EPlayerEventType.FarmFieldPlant, inactivityWindow) && Stage.Logic.HasFarmFieldEmpty()
        && TryShowOnce(EHintType.FarmFieldPlant, cooldown);

    bool IsFarmActive() =>
        HasEventInTime(EPlayerEventType.FarmFieldPlant, FARM_ACTIVITY_WINDOW)
        || HasEventInTime(EPlayerEventType.FarmFieldWatering, FARM_ACTIVITY_WINDOW)
        || HasEventInTime(EPlayerEventType.FarmFieldHarvest, FARM_ACTIVITY_WINDOW);

    /// <summary>Once in a farm's life.</summary>
    bool TryShowOnce(EHintType hint, float cooldown)
    {
        if (!CanShow(hint, cooldown, 1))
            return false;
        Stage.UI.NpcNoti.ShowHintType(hint);
        MarkShown(hint);
        return true;
    }

    /// <summary>Counts as shown also for those who cannot afford a building: they found their way without it.</summary>
    bool TryShowHint_BuildFromFarmMenu()
    {
        if (HasEventInTime(EPlayerEventType.FacilityBuild, BUILD_INACTIVITY_WINDOW)
            || !CanShow(EHintType.BuildFromFarmMenu, BUILD_HINT_COOLDOWN, 2))
            return false;
        if (_stageData!.Player.Context.Inventory.GetItemCount(EItemType.Gem) > GemsForBuilding)
            Stage.UI.NpcNoti.ShowHintType(EHintType.BuildFromFarmMenu);
        MarkShown(EHintType.BuildFromFarmMenu);
        return true;
    }

    bool CanShow(EHintType hint, float cooldown, int maxCount) =>
        HintStates[hint].ShownCount < maxCount && CurrentTime - HintStates[hint].LastShownTime >= cooldown;

    void MarkShown(EHintType hint)
    {
        var state = HintStates[hint];
        state.LastShownTime = CurrentTime;
        state.ShownCount++;
    }
}
