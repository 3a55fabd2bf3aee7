using static SlimeFarm.BM_MobileSlimeNew;

namespace SlimeFarm;

/// <summary>Slimes that look for a home: they cost nothing but a free seat, some also an advertisement.</summary>
public sealed partial class GameStageLogic
{
    const double LongestAbsenceOfAdoption = 24 * 60 * 60;

    public Data_SlimeAdoption SlimeAdoption =>
        Data.Contents.Context.SlimeAdoptionController.GetOrAddInstanceData(Data_SlimeAdoptionController.RecordId)!;

    public Task ProcessMobileSlimeNew(ECommandType commandType, object? payload)
    {
        if (!CheckActiveSlimeSeat())
            return Task.CompletedTask;
        return (commandType, payload) switch
        {
            (ECommandType.AddNewSlime, _) => AddAnySlime(),
            (ECommandType.TakeNewBasicAdoptionSlime, AdoptionSlimeData candidate) => AdoptBasic(candidate),
            (ECommandType.TakeNewRewardedAdSlime, AdoptionSlimeData candidate) => AdoptForAdvertisement(candidate),
            _ => Task.CompletedTask,
        };
    }

    /// <summary>The offers run out by the hour, so a farm's short day is no limit for them.</summary>
    void AdvanceAdoption(double secondsAway) =>
        Data.Contents.Context.SlimeAdoptionController.OnTickSec_ForSlowUpdate((float)Math.Clamp(secondsAway, 0, LongestAbsenceOfAdoption));

    Task AddAnySlime() => Data.MasterData.ActorData.SlimeDataList.Where(static kind => kind.ShouldPersist).RandomElement() is { } kind
        ? TrySpawnSlime(kind, ERarity.Common, Vector2.Zero, Vector2.One, npcPortraiteType: UINpcPortraitImage.EType.Normal)
        : Task.CompletedTask;

    /// <summary>The offer closes first: the slime takes some frames to come, in which a second press must find nothing.</summary>
    async Task AdoptBasic(AdoptionSlimeData candidate)
    {
        var candidates = SlimeAdoption.AdoptionBasicState.CandidateSlimes;
        if (!candidates.Contains(candidate) || candidates.Exists(static other => other.IsAdopted))
            return;
        SlimeAdoption.SetBasicStateAdopted(true, candidate);
        if (!await TryBringHome(candidate))
            SlimeAdoption.TakeBackBasicAdoption();
    }

    async Task AdoptForAdvertisement(AdoptionSlimeData candidate)
    {
        if (candidate.IsAdopted || !await WatchAdvertisement() || candidate.IsAdopted)
            return;
        candidate.IsAdopted = true;
        candidate.IsAdopted = await TryBringHome(candidate);
    }

    /// <summary>True when the player wanted to see it and saw it to its end.</summary>
    async Task<bool> WatchAdvertisement()
    {
        if (!MediationAdsController.IsInitialized || !await UI.ShowOkCancelMessage(GameLocalization.GetDefault("RequestADReward")))
            return false;
        (bool IsWatched, int Error)? outcome = null;
        MediationAdsController.RewardProvider.ShowAd((isWatched, error) => outcome = (isWatched, error));
        await Wait.Until(() => outcome != null, StageToken);
        if (outcome is (false, var code) && ExplainAdError(code) is { } key)
            UI.ShowOkMessage(GameLocalization.GetDefault(key)).Forget("Telling why no advertisement came");
        return outcome is (true, _);
    }

    static string? ExplainAdError(int code) => code switch
    {
        MediationAdsRewardProvider.ERROR_NOT_LOADED => "AdNotLoaded",
        MediationAdsRewardProvider.ERROR_NOT_INITIALIZED => "AdNotInitialized",
        MediationAdsRewardProvider.ERROR_ALREADY_SHOWINGAD => "AdAlreadyShowing",
        _ => null,
    };

    async Task<bool> TryBringHome(AdoptionSlimeData candidate)
    {
        if (!Data.MasterData.ActorData.TryGetData(candidate.SlimeGuid, out SlimeData? kind))
            return false;
        var slime = await TrySpawnSlime(
            kind, candidate.SlimeRarity, AnyPlaceForGift(), Vector2.One, npcPortraiteType: UINpcPortraitImage.EType.Normal);
        if (slime != null)
            UI.ShowMobileHome();
        return slime != null;
    }
}
