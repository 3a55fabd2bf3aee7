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

    /// <summary>Who has saved up so many gems has forgotten what they are for.</summary>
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
        && TryShow(EHintType.FarmFieldHarvest, cooldown, maxCount: 1);

    bool TryShowHint_FarmFieldPlant(float inactivityWindow, float cooldown) =>
        !HasEventInTime(EPlayerEventType.FarmFieldPlant, inactivityWindow) && Stage.Logic.HasFarmFieldEmpty()
        && TryShow(EHintType.FarmFieldPlant, cooldown, maxCount: 1);

    bool IsFarmActive() =>
        HasEventInTime(EPlayerEventType.FarmFieldPlant, FARM_ACTIVITY_WINDOW)
        || HasEventInTime(EPlayerEventType.FarmFieldWatering, FARM_ACTIVITY_WINDOW)
        || HasEventInTime(EPlayerEventType.FarmFieldHarvest, FARM_ACTIVITY_WINDOW);

    /// <summary>Whose purse isn't full when his turn comes hears nothing, and has had his turn all the same.</summary>
    bool TryShowHint_BuildFromFarmMenu() =>
        !HasEventInTime(EPlayerEventType.FacilityBuild, BUILD_INACTIVITY_WINDOW)
        && TryShow(
            EHintType.BuildFromFarmMenu, BUILD_HINT_COOLDOWN, maxCount: 2,
            isSilent: _stageData!.Player.Context.Inventory.GetItemCount(EItemType.Gem) <= GemsForBuilding);

    /// <summary>So many times in a farm's life. What should have been said, but was not, doesn't count.</summary>
    bool TryShow(EHintType hint, float cooldown, int maxCount, bool isSilent = false)
    {
        var state = HintStates[hint];
        if (state.ShownCount >= maxCount || CurrentTime - state.LastShownTime < cooldown
            || !(isSilent || Stage.UI.NpcNoti.ShowHintType(hint)))
            return false;
        state.LastShownTime = CurrentTime;
        state.ShownCount++;
        return true;
    }
}
