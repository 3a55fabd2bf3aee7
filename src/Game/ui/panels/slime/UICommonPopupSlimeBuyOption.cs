/*
 * Lets the player choose a rarity and a number of tries for one kind of slime, then shows the
 * results as they come in. Setup leads to Ready with the options, Button_Start to GachaProgress,
 * and a hit, an error or the last try to Complete; stopping or hiding the panel leads back to
 * Ready. Each change goes through Enter, which sets what is visible and ends the subscription in
 * _results. The tries themselves are made elsewhere: this panel starts and stops them with
 * BM_SlimeBuyOption and listens for SlimeRepeatBuyResult.
 */
using R3;
using static SlimeFarm.SlimeRepeatBuyResult;

namespace SlimeFarm;

/// <summary>Try after try for a rare slime: first how rare and how often, then who comes, until the right one is there.</summary>
public sealed class UICommonPopupSlimeBuyOption : UIComponentBase
{
    const float Punch = 0.2f, PunchSeconds = 0.1f, ShownSeconds = 0.8f;

    /// <summary>
    /// The index is that of the tab in _targetRarity, so the number of tabs must match. Epic has to
    /// stay in the list, because the constructor looks up its tab.
    /// </summary>
    static readonly ERarity[] Rarities = [ERarity.Uncommon, ERarity.Rare, ERarity.Epic, ERarity.Legend, ERarity.Mythic];
    /// <summary>
    /// The last entry means "until it comes": DescribeCount shows it as ∞ and its tab gets words
    /// for a label. It is still sent as a plain number, so it must stay last and differ from the
    /// others.
    /// </summary>
    static readonly int[] Counts = [10, 100, 100_000_000];

    readonly Text _textTitle = new() { Style = Theme.PanelTitle, Color = Theme.Ink, OwnAlign = Align.Center };
    readonly TabBar _targetRarity = new("", "", "", "", "") { OwnAlign = Align.Center };
    readonly TabBar _gachaCount = new("10", "100", "") { OwnAlign = Align.Center };
    readonly Price _missPrice = new(25);
    readonly Price _hitPrice = new(25);
    readonly Column _containerOption;
    readonly Text _textGachaCount = new() { Style = Theme.Name, Color = Theme.SoftInk, OwnAlign = Align.Center };
    readonly SlimeWell _imageSlime = new(220) { OwnAlign = Align.Center };
    readonly RarityLabel _textResultRarity = new();
    readonly Column _containerInProgress;
    readonly GemCount _textGemValue = new();
    SlimeData? _targetSlimeData;
    IDisposable? _results;

    public UICommonPopupSlimeBuyOption()
    {
        Anchors = Anchors.Fill;
        _containerOption = new Column
        {
            Spacing = 14, Align = Align.Stretch,
            Children =
            {
                NewLabel("SlimeShop.PickRarity"), _targetRarity, NewLabel("SlimeShop.Tries"), _gachaCount,
                new Row
                {
                    Spacing = 12, Align = Align.Center, OwnAlign = Align.Center,
                    Children =
                    {
                        NewLabel("SlimeShop.AMissCosts"), _missPrice, new Control { Width = 24 },
                        NewLabel("SlimeShop.TheRightOneCosts"), _hitPrice,
                    },
                },
            },
        };
        _containerInProgress = new Column
        {
            Spacing = 14, Align = Align.Stretch, Children = { _textGachaCount, _imageSlime, _textResultRarity },
        };
        var buttons = new Row
        {
            Spacing = Theme.ButtonGap, Align = Align.Center, Padding = new Edges(0, 8, 0, 0),
            Children = { _textGemValue, new Control { Grow = 1 }, Button_Close, Button_Start, Button_Stop },
        };
        Add(DialogFrame.Around(808, _textTitle, _containerOption, _containerInProgress, buttons)).Closed = Close;
        // Chosen once, here. Setup leaves both tab bars alone, so the player's choice is kept for
        // the next slime.
        _targetRarity.Tabs[Array.IndexOf(Rarities, ERarity.Epic)].SetSilently(true);
        (Button_Close.Clicked, Button_Start.Clicked, Button_Stop.Clicked) = (Close, EnterGachaProgress, EnterReady);
    }

    public enum EState { Init, Ready, GachaProgress, Complete }

    public EState State { get; private set; }

    public JellyButton Button_Close { get; } = new() { Name = "Close", MinWidth = 170, Height = 64 };

    public JellyButton Button_Start { get; } = new() { Name = "StartTries", Color = JellyColor.Leaf, MinWidth = 170, Height = 64 };

    public JellyButton Button_Stop { get; } = new() { Name = "StopTries", MinWidth = 170, Height = 64 };

    /// <summary>
    /// Ends with EnterReady, which also stops a series still running for the slime before.
    /// </summary>
    public void Setup(SlimeData targetSlimeData, int ownedGemCount)
    {
        _targetSlimeData = targetSlimeData;
        _textTitle.Value = targetSlimeData.GetObjectName();
        _missPrice.Set(targetSlimeData.GetPriceSellByGem());
        _hitPrice.Set(targetSlimeData.GetPricePurhcaseByGem());
        _textGemValue.Value = NumberUtils.ToWithComma(ownedGemCount);
        EnterReady();
    }

    public override void Refresh()
    {
        for (var i = 0; i < Rarities.Length; i++)
            _targetRarity.Tabs[i].Label = GameLocalization.GetRarity(Rarities[i].ToString());
        // Only the last tab has words to translate; "10" and "100" are fixed in the constructor.
        _gachaCount.Tabs[^1].Label = GameLocalization.Get("Panel", "SlimeShop.UntilItComes");
        Button_Close.Label = GameLocalization.Get("Panel", "SlimeShop.Close");
        Button_Start.Label = GameLocalization.Get("Panel", "SlimeShop.Start");
        Button_Stop.Label = GameLocalization.Get("Panel", "SlimeShop.Stop");
    }

    /// <summary>A series ends with its panel: nobody pays for what he doesn't see.</summary>
    protected override void OnHidden() => EnterReady();

    static string DescribeCount(int count) => count == Counts[^1] ? "∞" : NumberUtils.ToWithComma(count);

    static PanelText NewLabel(string key) => new(key, Theme.Notice, Theme.SoftInk) { OwnAlign = Align.Center };

    void Close() => GetParentView()?.Hide();

    /// <summary>
    /// The state is read before Enter overwrites it, and the stop command goes out only if a series
    /// was running. Setup, OnHidden and Button_Stop can therefore all call this, in any state.
    /// Enter has dropped the subscription by then, so an answer to the stop doesn't reach OnResult.
    /// </summary>
    void EnterReady()
    {
        var wasRunning = State == EState.GachaProgress;
        Enter(EState.Ready);
        if (wasRunning)
            new BM_SlimeBuyOption(false).Invoke();
    }

    void EnterGachaProgress()
    {
        Enter(EState.GachaProgress);
        _imageSlime.ShowNobody();
        (_textGachaCount.Value, _textResultRarity.Alpha) = ("", 0);
        // Must stand after Enter, which disposes the subscription, and before the Invoke below, so
        // that a result published during that call isn't missed.
        _results = UIMessageBroker.Receive<SlimeRepeatBuyResult>().Subscribe(OnResult);
        new BM_SlimeBuyOption(true, _targetSlimeData, Rarities[_targetRarity.Selected], Counts[_gachaCount.Selected]).Invoke();
    }

    /// <summary>
    /// Complete keeps the progress column with its last result and swaps Stop for Close; Start is
    /// there only in Ready. Disposing a subscription that has already ended does nothing.
    /// </summary>
    void Enter(EState state)
    {
        State = state;
        _results?.Dispose();
        _containerOption.Visible = Button_Start.Visible = state == EState.Ready;
        _containerInProgress.Visible = state != EState.Ready;
        Button_Stop.Visible = state == EState.GachaProgress;
        Button_Close.Visible = state != EState.GachaProgress;
    }

    /// <summary>However the series ends, its last result stays where it is.</summary>
    void OnResult(SlimeRepeatBuyResult result)
    {
        if (result.Error == ESlimeRepeatBuyResultError.Canceled)
            return; // the last word of the series before this one
        // CurrentGachaCount starts at 0, so the fifth try of ten has the value 4 and shows as "5 /
        // 10".
        _textGachaCount.Value = $"{NumberUtils.ToWithComma(result.CurrentGachaCount + 1)} / {DescribeCount(result.GachaCount)}";
        _textGemValue.Value = NumberUtils.ToWithComma(result.OwnedGemCount);
        // A result may come without a slime; the picture and rarity then stay as they were, while
        // the counts above are updated.
        if (result.SlimeData is { } kind)
            ShowTry(kind, result.Rarity, result.IsSuccess);
        // The last try of ten has the value 9, hence the comparison with GachaCount - 1. A hit or
        // an error ends the series sooner.
        if (result.IsSuccess || result.Error != ESlimeRepeatBuyResultError.None || result.CurrentGachaCount == result.GachaCount - 1)
            Enter(EState.Complete);
    }

    void ShowTry(SlimeData kind, ERarity rarity, bool isHit)
    {
        _imageSlime.Show(kind, rarity);
        // The next try can come while the last punch still runs. Killing it and resetting the
        // scale keeps the picture from starting at a half-punched size.
        Tween.Kill(_imageSlime);
        _imageSlime.Scale = Vector2.One;
        _imageSlime.PunchScale(new Vector2(Punch), PunchSeconds);
        _textResultRarity.SetRarity(rarity);
        // The rarity of a miss disappears after 0.8 seconds; that of a hit stays.
        if (!isHit)
            Tween.Delay(_textResultRarity, ShownSeconds, () => _textResultRarity.Alpha = 0).Real();
    }
}
