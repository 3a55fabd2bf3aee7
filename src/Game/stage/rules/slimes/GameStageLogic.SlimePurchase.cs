using static SlimeFarm.CursorInteraction;
using static SlimeFarm.SlimeRepeatBuyResult;

namespace SlimeFarm;

/// <summary>New slimes for gems: one that the player sets down, or try after try until a rare one comes.</summary>
public sealed partial class GameStageLogic
{
    const string SlimePreview = "_Preview";
    const float NextTrySeconds = 1;

    ERarity? _customSlimeBuyRarity;
    CancellationTokenSource? _ctsForRepeatBuySlime;

    /// <summary>Lets the player choose a place for a slime of a kind; when it is left to chance, how rare it is turns out there.</summary>
    public void PreviewSlimeBuy(SlimeData slimeData, ERarity customRarity, bool isRarityGacha)
    {
        var price = slimeData.GetPricePurhcaseByGem();
        if (!CheckActiveSlimeSeat() || !CanPay(price))
            return;
        TryCancelWork();
        var shape = Data.MasterData.ActorData.SlimeDataList.FirstOrDefault(static kind => kind.title == SlimePreview)
            ?? throw new InvalidOperationException("no previewActorData");
        var preview = shape.CreateObject(View.GOObjectContainer)!.Get<StageActor_Preview>()!;
        preview.SetPreviewActor(slimeData);
        BringHand(Vector2.Zero);
        preview.SetLocalPosition(View.GetMouseLocalPosition(Vector2.Zero));
        BeginPlacing(
            EInteraction.PurchaseStageObject, slimeData, preview, place => HasRoomForSlime(place) && HasGems(price),
            _ => ForgetRarity(), ForgetRarity);
        _customSlimeBuyRarity = isRarityGacha ? null : customRarity;
        UI.ShowPreviewGuide(
            true, GameLocalization.GetDefault("PreviewGuideTitle_SlimeBuy"), left: GameLocalization.GetDefault("ConfirmBuyForLeftClick"),
            showSlimeBuyOptions: true);

        void ForgetRarity() => _customSlimeBuyRarity = null;
    }

    /// <summary>
    /// Each try shows a slime. One of the rarity in question, or a rarer one, is bought; every other one goes again and costs what it would
    /// have brought. Nobody tries who could not pay for a hit.
    /// </summary>
    public async Task TrySlimeBuyRepeatStart(SlimeData targetSlimeData, ERarity targetRarity, int gachaCount)
    {
        TrySlimeBuyRepeatStop();
        using var series = CancellationTokenSource.CreateLinkedTokenSource(StageToken);
        _ctsForRepeatBuySlime = series;
        var next = new SlimeRepeatBuyResult { GachaCount = gachaCount };
        try
        {
            for (; next.CurrentGachaCount < gachaCount; next = next with { CurrentGachaCount = next.CurrentGachaCount + 1 })
            {
                var result = await TryForRarity(targetSlimeData, targetRarity, next);
                Report(result);
                if (result.IsSuccess || result.Error != ESlimeRepeatBuyResultError.None)
                    return;
                await Clocks.Scaled.Delay(NextTrySeconds, series.Token);
            }
        }
        catch (OperationCanceledException) when (!StageToken.IsCancellationRequested)
        {
            Report(next with { Error = ESlimeRepeatBuyResultError.Canceled });
        }
        finally
        {
            if (_ctsForRepeatBuySlime == series)
                _ctsForRepeatBuySlime = null;
        }

        void Report(SlimeRepeatBuyResult result) =>
            UIMessageBroker.Publish(result with { OwnedGemCount = PlayerInventory.GetItemCount(EItemType.Gem) });
    }

    /// <summary>The try that is going on is the last one.</summary>
    public void TrySlimeBuyRepeatStop()
    {
        _ctsForRepeatBuySlime?.Cancel();
        _ctsForRepeatBuySlime = null;
    }

    /// <summary>The next harvest that attracts nobody by itself brings a slime with so many stars.</summary>
    public void CreateWildSlimesNearPlayer(int starGrade) => OnInstantCustomSlimeSpawnEvent += field =>
    {
        var kinds = Data.MasterData.ActorData.SlimeDataList.Where(kind => kind.ShouldPersist && kind.StarGrade == starGrade);
        if (field != null && kinds.RandomElement() is { } wild)
            SpawnSlimeForFarmFieldHarvesting(field, wild).Forget("Bringing a wild slime");
    };

    async Task<SlimeRepeatBuyResult> TryForRarity(SlimeData kind, ERarity target, SlimeRepeatBuyResult result)
    {
        if (!CheckActiveSlimeSeat())
            return result with { Error = ESlimeRepeatBuyResultError.NotEnoughSlimeSeat };
        result = result with { Rarity = Data.MasterData.DefaultGachaRatioData.RunGacha_SlimeRarity() };
        var isHit = result.Rarity >= target;
        if (CanPay(kind.GetPricePurhcaseByGem())
            && (isHit ? await TryBuyAtBungalow(kind, result.Rarity) : TryPay(kind.GetPriceSellByGem())))
            return result with { SlimeData = kind, IsSuccess = isHit };
        return result with { Error = ESlimeRepeatBuyResultError.NotEnoughMoney };
    }

    /// <summary>A bungalow may stand closer to the edge of the ground than a slime can.</summary>
    async Task<bool> TryBuyAtBungalow(SlimeData kind, ERarity rarity)
    {
        var home = Data.Props.TryGetFirst(EBuildingType.SlimeBungalow, out var bungalow) ? bungalow.GetLocalPosition() : Vector2.Zero;
        home.X = Math.Clamp(home.X, SlimeWidth - HalfGround, HalfGround - SlimeWidth);
        _customSlimeBuyRarity = rarity;
        var isBought = await TryPurchaseStageObject(kind, home);
        _customSlimeBuyRarity = null;
        return isBought;
    }

    /// <summary>The guide says so when there is no seat for one more slime.</summary>
    bool CheckActiveSlimeSeat()
    {
        if (IsTakingNewActiveSlimeAvailable())
            return true;
        UI.NpcNoti.NeedActiveSlimeSeat();
        return false;
    }

    bool HasRoomForSlime(Vector2 localPosition) => IsInGround(At(SlimeBody, localPosition));
}
