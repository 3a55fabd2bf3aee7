/*
 * Runs a series of tries: Start subscribes to the results and then sends the request, OnResult
 * hands each result to the view, and Stop drops the subscription and calls the series off. A set
 * _results means that there is something to stop. Setup, hiding and the stop button all go through
 * Stop.
 */
using R3;
using static SlimeFarm.SlimeRepeatBuyResult;

namespace SlimeFarm;

/// <summary>Starts a series of tries and follows it. It ends with the panel: nobody pays for what he doesn't see.</summary>
public sealed class UIPanelSlimeBuyOptionPresenter : UIPresenterBase<UIPanelSlimeBuyOptionView>
{
    SlimeData? _targetSlimeData;
    IDisposable? _results;

    public UIPanelSlimeBuyOptionPresenter()
    {
        View.Button_Close.Clicked = View.HideNormal;
        View.Button_Start.Clicked = Start;
        View.Button_Stop.Clicked = () =>
        {
            Stop();
            View.ShowChoices(_targetSlimeData!);
        };
    }

    protected override void OnSetupCustomParameters()
    {
        Stop();
        if (Require<UIPanelSlimeBuyOptionParams>(out var param))
            View.ShowChoices(_targetSlimeData = param.TargetSlimeData);
    }

    protected override void OnHide() => Stop();

    void Start()
    {
        // Subscribed before the request goes out, or a result published during Invoke would be
        // missed.
        _results = UIMessageBroker.Receive<SlimeRepeatBuyResult>().Subscribe(OnResult);
        View.ShowProgress();
        new BM_SlimeBuyOption(StartGacha: true, _targetSlimeData, View.TargetRarity, View.GachaCount).Invoke();
    }

    void Stop()
    {
        if (_results == null)
            return;
        _results.Dispose();
        _results = null;
        new BM_SlimeBuyOption(StartGacha: false).Invoke();
    }

    void OnResult(SlimeRepeatBuyResult result)
    {
        View.ShowResult(result);
        // CurrentGachaCount starts at zero: of 10 tries the last carries 9, which equals 10 - 1.
        if (result.IsSuccess || result.Error != ESlimeRepeatBuyResultError.None || result.CurrentGachaCount == result.GachaCount - 1)
            View.ShowEnd();
    }
}
