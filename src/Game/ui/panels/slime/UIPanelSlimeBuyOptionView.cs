/*
 * Draws a dialog with two faces, of which one is visible at a time: the choice of rarity and
 * number of tries, and the running series. ShowChoices brings up the first, ShowProgress the
 * second, ShowResult fills the second in with each result, and ShowEnd changes only the buttons.
 * The presenter reads the choice from TargetRarity and GachaCount, which look up the selected tab
 * in the tables Rarities and Counts.
 */
namespace SlimeFarm;

/// <summary>Try after try for a rare slime: first how rare and how often, then who comes, until the right one is there.</summary>
public sealed class UIPanelSlimeBuyOptionView : UIViewBase
{
    const float Punch = 0.2f, PunchSeconds = 0.1f, ShownSeconds = 0.8f;

    /// <summary>
    /// Entry i belongs to tab i of _targetRarity, both for its label and for the answer of
    /// TargetRarity, so the table and the tabs must keep the same length and order.
    /// </summary>
    static readonly ERarity[] Rarities = [ERarity.Uncommon, ERarity.Rare, ERarity.Epic, ERarity.Legend, ERarity.Mythic];
    /// <summary>
    /// Runs parallel to the tabs of _gachaCount. The last entry is the choice "until it comes",
    /// which DescribeCount recognises by its value and writes as ∞.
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
    readonly Caption _textResultRarity = new() { OwnAlign = Align.Center };
    readonly Column _containerInProgress;

    public UIPanelSlimeBuyOptionView()
    {
        AddDim();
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
        Body.Add(new DialogFrame
        {
            Anchors = Anchors.Center, Width = 808, Closed = HideNormal,
            Children =
            {
                new Column
                {
                    Anchors = Anchors.Fill, Padding = new Edges(40, 32, 40, 36), Spacing = 24, Align = Align.Stretch,
                    Children =
                    {
                        _textTitle, _containerOption, _containerInProgress,
                        new Row
                        {
                            Spacing = Theme.ButtonGap, Align = Align.Center,
                            Children = { new UIHelperItemTypeCount(), new Control { Grow = 1 }, Button_Close, Button_Start, Button_Stop },
                        },
                    },
                },
            },
        });
        // Epic is entry 2, so the third tab starts out selected; looking the index up keeps this
        // true when the table is reordered.
        _targetRarity.Tabs[Array.IndexOf(Rarities, ERarity.Epic)].SetSilently(true);
    }

    public JellyButton Button_Close { get; } = new() { Name = "Close", MinWidth = 170, Height = 64 };

    public JellyButton Button_Start { get; } = new() { Name = "StartTries", Color = JellyColor.Leaf, MinWidth = 170, Height = 64 };

    public JellyButton Button_Stop { get; } = new() { Name = "StopTries", MinWidth = 170, Height = 64 };

    public ERarity TargetRarity => Rarities[_targetRarity.Selected];

    public int GachaCount => Counts[_gachaCount.Selected];

    public void ShowChoices(SlimeData kind)
    {
        _textTitle.Value = kind.GetObjectName();
        // A miss is shown at the kind's selling price in gems, a hit at its purchase price.
        _missPrice.Set(kind.GetPriceSellByGem());
        _hitPrice.Set(kind.GetPricePurhcaseByGem());
        ShowButtons(start: true, stop: false);
        (_containerOption.Visible, _containerInProgress.Visible) = (true, false);
    }

    public void ShowProgress()
    {
        // Clears what an earlier series left behind, which would otherwise stand there until the
        // first result comes.
        _imageSlime.ShowNobody();
        (_textGachaCount.Value, _textResultRarity.Alpha) = ("", 0);
        ShowButtons(start: false, stop: true);
        (_containerOption.Visible, _containerInProgress.Visible) = (false, true);
    }

    /// <summary>The last result stays where it is.</summary>
    public void ShowEnd() => ShowButtons(start: false, stop: false);

    public void ShowResult(SlimeRepeatBuyResult result)
    {
        // The count starts at zero, so 3 of 100 reads "4 / 100", and "4 / ∞" for the last entry of
        // Counts.
        _textGachaCount.Value = $"{NumberUtils.ToWithComma(result.CurrentGachaCount + 1)} / {DescribeCount(result.GachaCount)}";
        // A result without a slime moves only the counter; the picture and the rarity shown before
        // stay.
        if (result.SlimeData is not { } kind)
            return;
        _imageSlime.Show(kind, result.Rarity);
        // Results may follow each other faster than a punch lasts. One that is cut off halfway
        // leaves the scale askew, so it is reset before the next begins.
        Tween.Kill(_imageSlime);
        _imageSlime.Scale = Vector2.One;
        _imageSlime.PunchScale(new Vector2(Punch), PunchSeconds);
        _textResultRarity.Value = GameLocalization.GetRarity(result.Rarity.ToString());
        _textResultRarity.Alpha = 1;
        // The timer of the result before must go, or it would hide this rarity too early: with
        // results at 0 and 0.5 seconds, the text would vanish at 0.8, after only 0.3 seconds. A
        // success starts no timer, so its rarity stays.
        Tween.Kill(_textResultRarity);
        if (!result.IsSuccess)
            Tween.Delay(_textResultRarity, ShownSeconds, () => _textResultRarity.Alpha = 0).Real();
    }

    protected override void OnRefresh()
    {
        for (var i = 0; i < Rarities.Length; i++)
            _targetRarity.Tabs[i].Label = GameLocalization.GetRarity(Rarities[i].ToString());
        // Only the last label is a text to look up; the numbers on the other tabs are set once in
        // the field.
        _gachaCount.Tabs[^1].Label = GameLocalization.Get("Panel", "SlimeShop.UntilItComes");
        Button_Close.Label = GameLocalization.Get("Panel", "SlimeShop.Close");
        Button_Start.Label = GameLocalization.Get("Panel", "SlimeShop.Start");
        Button_Stop.Label = GameLocalization.Get("Panel", "SlimeShop.Stop");
    }

    static string DescribeCount(int count) => count == Counts[^1] ? "∞" : NumberUtils.ToWithComma(count);

    static PanelText NewLabel(string key) => new(key, Theme.Notice, Theme.SoftInk) { OwnAlign = Align.Center };

    /// <summary>
    /// Close is there exactly when Stop is not: the choices show Start and Close, a running series
    /// only Stop, and its end only Close.
    /// </summary>
    void ShowButtons(bool start, bool stop) => (Button_Start.Visible, Button_Stop.Visible, Button_Close.Visible) = (start, stop, !stop);
}
