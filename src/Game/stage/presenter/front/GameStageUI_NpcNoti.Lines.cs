using static SlimeFarm.UINpcPortraitImage.EType;

namespace SlimeFarm;

/// <summary>The lines by their occasion. Each operation is named like its text.</summary>
public sealed partial class GameStageUI_NpcNoti
{
    /// <summary>Says how many are missing, and a word of comfort that fits the farm.</summary>
    public void NotEnoughGem(int missing)
    {
        int comfort;
        do
            comfort = NextNonRepeatingIndex(nameof(NotEnoughGem), 11);
        while (NeededFor(comfort) is { } building && !_parent.CurrentStage.Data.Props.HasBuilding(building));
        var count = GameLocalization.GetNpcNoti(
            missing == 1 ? "OneGemMissing" : "GemsMissing", new() { ["gems"] = NumberUtils.ToWithComma(missing) });
        ShowNpcNotiBox(Either(Sad, Angry), $"{count} {GameLocalization.GetNpcNoti($"{nameof(NotEnoughGem)}{comfort}")}");

        static EBuildingType? NeededFor(int comfort) => comfort switch
        {
            1 => EBuildingType.CropsStand,
            3 => EBuildingType.Restaurant,
            7 => EBuildingType.FarmField,
            10 => EBuildingType.SlimeTrap,
            _ => null,
        };
    }

    public void NotEnoughFoods() => Say(Normal);

    public void NeedToResearch() => Say(Normal);

    public void NeedBuilding_Bungalow() => Say(Normal);

    public void NeedBuilding_CropsStand() => Say(Normal);

    public void NeedBuilding_Fusion() => Say(Normal);

    public void NeedBuilding_FarmLevel(int dataCurrentFarmLevel, int dataRequiredFarmLevel) =>
        Say(Normal, args: new TextArgs { ["currentlevel"] = dataCurrentFarmLevel, ["nextlevel"] = dataRequiredFarmLevel });

    public void NeedBuilding(string getObjectName) => Say(Normal, args: new TextArgs { ["buildingname"] = getObjectName });

    public void NeedBuildingInstall(string getObjectName) => Say(Normal, args: new TextArgs { ["buildingname"] = getObjectName });

    public void WaitAMonent() => Say(Normal);

    public void SaveComplete() => Say(Smile);

    public void BackgroundBuySuccess() => Say(Smile);

    public void OutOfMyGround() => Say(Either(Sad, Normal, 0.3f), 5);

    public void NoPossibleBuyMore() => Say(Sad);

    public void NoPossibleSetOutsideFarm() => Say(Sad, 7);

    public void MustInstallAtPreviewPosition() => Say(Sad);

    /// <summary>Another neighbour is named at once: else the words would still blame the last one.</summary>
    public void CannotBuildOverlapping(string neighbour)
    {
        var isSame = neighbour == _neighbourInTheWay;
        _neighbourInTheWay = neighbour;
        Say(Sad, args: new TextArgs { ["buildingname"] = neighbour }, cooldown: isSame ? 5 : 0);
    }

    public void DecorationHidden(string house) => Say(Normal, args: new TextArgs { ["buildingname"] = house });

    public void FacilityNeedSelect() => Say(Normal);

    public void AlreadyMaxLevel() => Say(Sad);

    public void ThatsImpossibleAction() => Say(Normal, 5);

    public void FarmGroundExpanded() => Say(Smile);

    public void NoPossibleFarmGroundExpand() => Say(Sad, 4);

    public void ShowSilhouetteBuildingComplete() => Say(Either(Smile, Normal), 5, key: "SilhouetteBuildingComplete");

    public void CampfireOn() => Say(Smile);

    public void CampfireOff() => Say(Normal);

    public void NotReady() => Say(Sad);

    public void NotReadyWithRemainTime(string getRemainTimeString) =>
        Say(Sad, args: new TextArgs { ["remainTime"] = getRemainTimeString });

    public void FarmField_NotReadyToHarvest() => Say(Sad);

    public void NeedTimeToGardenGacha() => Say(Normal);

    public void LaboratoryLevelupSuccess(string itemName) => Say(Smile, args: new TextArgs { ["itemname"] = itemName });

    public void ItemPurchaseSuccess(string itemName) => Say(Smile, args: new TextArgs { ["itemname"] = itemName });

    public void NoPossibleSellMore() => Say(Sad);

    public void NotEnoughItemsForSell() => Say(Sad);

    public void GemEarned(int goodsGemPrice) => Say(Smile, args: new TextArgs { ["gemprice"] = NumberUtils.ToWithComma(goodsGemPrice) });

    public void NeedWindmillForStorageFood() => Say(Normal, cooldown: 10);

    /// <summary>The larger the farm, the more it takes to be told off for its dust.</summary>
    public void DustCleanUp(int farmLevel) => Say(Normal, 15, cooldown: farmLevel * 120);

    public void SlimeNameChangeSuccess() => Say(Smile);

    public void SlimeBuySuccess() => Say(Smile);

    public void SlimeSellSuccess() => Say(Smile, cooldown: 3600);

    public void SlimeRecallSuccess() => Say(Smile, 5);

    public void SlimeLeaved() => Say(Sad, 5);

    public bool LeaveSlimeExist() => Say(Sad, 5, cooldown: 3600);

    public void NeedActiveSlimeSeat() => Say(Sad);

    public void NeedSomeActiveSlime() => Say(Normal, 5, key: "NeedAnyActiveSlime");

    public void HasNoFavoriteSlimes() => Say(Normal, cooldown: 60);

    public void NeedBungalowSeat() => Say(Sad);

    public void SendSlimeToBungalow() => Say(Either(Normal, Smile), 5);

    public void TooSadToRest() => Say(Sad, 2);

    public void DontTouchRightNow() => Say(Normal, 5);

    public void CannotEvolve() => Say(Sad);

    public void CannotEvolveNomore() => Say(Sad);

    public void NeedEvolve_Fusion() => Say(Normal, 5);

    public void FusionFailed() => Say(Sad);

    public void SlimeMergeDifferentGrade() => Say(Sad);

    public void SlimeMergeFarmLevel(int starGrade) => Say(Sad, args: new TextArgs { ["starGrade"] = starGrade });

    public void SlimeTrapFailed() => Say(Sad);

    public void SlimeTrapSuccess() => Say(Smile);

    public void SlimeTrapGreatSuccess() => Say(Smile);

    public void IncreaseTimeWithHappy() => Say(Smile, 5);

    public void IncreaseTimeWithRobotCleaner() => Say(Smile, 5);

    public void FloweryPathStatus() => SayStatus(nameof(FloweryPathStatus));

    public void FountainStatus() => SayStatus(nameof(FountainStatus));

    public void LogBenchStatus() => SayStatus(nameof(LogBenchStatus));

    public void ScarecrowStatus() => SayStatus(nameof(ScarecrowStatus));

    public void PinwheelGardenStatus() => SayStatus(nameof(PinwheelGardenStatus));

    public void PlayGroundStatus() => SayStatus(nameof(PlayGroundStatus));

    /// <summary>Points a beginner to something that he could do. False when nothing was said; some hints have no line.</summary>
    public bool ShowHintType(EHintType hint) =>
        hint is EHintType.BuildFromFarmMenu or EHintType.FarmFieldPlant or EHintType.FarmFieldHarvest && !_parent.IsAnyPageShown
        && Say(Normal, hint == EHintType.BuildFromFarmMenu ? 10 : 3, cooldown: 30, key: $"Hint_{hint}");

    void SayStatus(string key) => Say(Either(Smile, Normal), 5, cooldown: 10, key: key);
}
