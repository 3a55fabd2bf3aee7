using static SlimeFarm.CursorInteraction;
using static SlimeFarm.SlimeRepeatBuyResult;

namespace SlimeFarm;

/// <summary>New slimes for gems: one that the player sets down, or try after try until a rare one comes.</summary>
public sealed partial class GameStageLogic
{
    const string SlimePreview = "_Preview";
    const float NextTrySeconds = 1;

    CancellationTokenSource? _ctsForRepeatBuySlime;

    /// <summary>Lets the player choose a place for a slime of a kind; how rare it is turns out there.</summary>
    public void PreviewSlimeBuy(SlimeData slimeData)
    {
        if (!IsTakingNewActiveSlimeAvailable())
        {
            UI.NpcNoti.NeedActiveSlimeSeat();
            return;
        }
        var shape = Data.MasterData.ActorData.SlimeDataList.First(static kind => kind.title == SlimePreview);
        var preview = shape.CreateObject(View.GOObjectContainer)!.Get<StageActor_Preview>()!;
        preview.SetPreviewActor(slimeData);
        preview.SetLocalPosition(View.GetMouseLocalPosition(Vector2.Zero));
        BeginPlacing(EInteraction.PurchaseStageObject, slimeData, preview, IsInGround);
        UI.ShowPreviewGuide(
            true, GameLocalization.GetDefault("PreviewGuideTitle_SlimeBuy"), left: GameLocalization.GetDefault("ConfirmBuyForLeftClick"),
            showSlimeBuyOptions: true);
    }

    /// <summary>
    /// Each try shows a slime. One of the rarity in question, or a rarer one, is bought; every other one goes again and costs what it would
    /// have brought. Nobody tries who could not pay for a hit.
    /// </summary>
    public async Task TrySlimeBuyRepeatStart(SlimeData targetSlimeData, ERarity targetRarity, int gachaCount)
    {
        using var series = CancellationTokenSource.CreateLinkedTokenSource(StageToken);
        _ctsForRepeatBuySlime = series;
        for (var i = 0; i < gachaCount && !series.IsCancellationRequested; i++)
        {
            var result = await TryForRarity(targetSlimeData, targetRarity, i, gachaCount);
            UIMessageBroker.Publish(result);
            if (result.IsSuccess || result.Error != ESlimeRepeatBuyResultError.None)
                break;
            await Clocks.Scaled.Delay(NextTrySeconds, series.Token);
        }
        if (_ctsForRepeatBuySlime == series)
            _ctsForRepeatBuySlime = null;
    }

    /// <summary>The try that is going on is the last one.</summary>
    public void TrySlimeBuyRepeatStop()
    {
        _ctsForRepeatBuySlime?.Cancel();
        _ctsForRepeatBuySlime = null;
    }

    async Task<SlimeRepeatBuyResult> TryForRarity(SlimeData kind, ERarity target, int number, int count)
    {
        var result = new SlimeRepeatBuyResult { CurrentGachaCount = number, GachaCount = count };
        if (!IsTakingNewActiveSlimeAvailable())
        {
            UI.NpcNoti.NeedActiveSlimeSeat();
            return result with { Error = ESlimeRepeatBuyResultError.NotEnoughSlimeSeat };
        }
        if (!PlayerInventory.HasItem(EItemType.Gem, kind.GetPricePurhcaseByGem()))
        {
            UI.NpcNoti.NotEnoughGem();
            return result with { Error = ESlimeRepeatBuyResultError.NotEnoughMoney };
        }
        var rarity = Data.MasterData.DefaultGachaRatioData.RunGacha_SlimeRarity();
        if (rarity >= target)
        {
            var home = Data.Props.TryGetFirst(EBuildingType.SlimeBungalow, out var bungalow) ? bungalow.GetLocalPosition() : Vector2.Zero;
            await TryPurchaseStageObject(kind, home, rarity);
        }
        else
            PlayerInventory.ConsumeItem(EItemType.Gem, kind.GetPriceSellByGem());
        return result with { SlimeData = kind, Rarity = rarity, IsSuccess = rarity >= target };
    }
}
