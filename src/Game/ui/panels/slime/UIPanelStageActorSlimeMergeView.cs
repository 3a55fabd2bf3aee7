/*
 * Lays out the merge panel: two lists of slimes, the possible outcome with the chance of each
 * rarity, and a bottom row with the hint, the price and the button. It keeps no choice of its own;
 * the presenter calls ShowStep, ShowPrice and ShowExpected at each refresh and listens to Left,
 * Right and Button_Confirm. The chance texts are made once in the constructor and kept by rarity,
 * while the items for the possible kinds come from a pool and are handed out anew each time.
 */
namespace SlimeFarm;

/// <summary>Two slimes for the merge machine side by side; below them what may come out, how rare it may be, and the price.</summary>
public sealed class UIPanelStageActorSlimeMergeView : UIViewBase
{
    readonly SidePanel _panel;
    readonly PanelText _textNobody = new("Merge.NobodyIsGrownUp", Theme.Notice, Theme.SoftInk)
    {
        Anchors = Anchors.Center, MaxWidth = 480, Align = Align.Center,
    };
    readonly Text _textStep = new() { Style = Theme.Body, Color = Theme.SoftInk, Grow = 1 };
    readonly Column _expectResult;
    readonly RowPool<UISlimeMergeResultItem> _expectSlimePool;
    readonly Dictionary<ERarity, Text> _textExpectRarity = [];
    readonly Price _needGem = new(34);

    public UIPanelStageActorSlimeMergeView()
    {
        var (kinds, rarities) = (new Row { Spacing = 12, OwnAlign = Align.Center }, new Row { Spacing = 24, OwnAlign = Align.Center });
        _expectSlimePool = new RowPool<UISlimeMergeResultItem>(kinds, static () => new UISlimeMergeResultItem());
        // Makes a badge and a text for each value of ERarity, so a rarity added to the enum gets
        // its place here by itself.
        foreach (var rarity in Enum.GetValues<ERarity>())
            rarities.Add(NewChance(rarity));
        _expectResult = new Column
        {
            Spacing = 10, Align = Align.Stretch,
            Children = { new PanelText("Merge.WhatMayComeOut", Theme.Button) { OwnAlign = Align.Center }, kinds, rarities },
        };
        _panel = Body.Add(new SidePanel("UI/merge")
        {
            WantedHeight = 940, Closed = HideNormal,
            Children =
            {
                _textNobody,
                new Column
                {
                    Anchors = Anchors.Fill, Margin = new Edges(40, 138, 40, 32), Spacing = 14, Align = Align.Stretch,
                    Children =
                    {
                        new Row { Grow = 1, Spacing = MergeSide.Distance, Align = Align.Stretch, Children = { Left, Right } },
                        _expectResult,
                        new Row { Spacing = 24, Align = Align.Center, Children = { _textStep, _needGem, Button_Confirm } },
                    },
                },
            },
        });
    }

    public MergeSide Left { get; } = new("MergeLeft");

    public MergeSide Right { get; } = new("MergeRight")
    {
        Sign = new Image("UI/glyph-plus") { Size = new Vector2(44), Silhouette = Theme.SoftInk },
    };

    public JellyButton Button_Confirm { get; } = new() { Name = "Merge", MinWidth = 200, Height = 64 };

    protected override PanelMotion Motion => PanelMotion.Side;

    public void StayClearOf(StagePropBuilding? machine) => _panel.StayClearOf(machine);

    /// <summary>Says what is still to be done, or could be done better.</summary>
    public void ShowStep(string? key, bool isSomebodyThere)
    {
        _textNobody.Visible = !isSomebodyThere;
        // With nobody to merge the hint stays blank, since the notice in the middle already says
        // why.
        _textStep.Value = key == null || !isSomebodyThere ? "" : GameLocalization.Get("Panel", key);
    }

    /// <summary>
    /// Null stands for an incomplete pair, zero for a free merge. A null price hides the gems and
    /// disables the button; 0 hides the gems but leaves the button enabled and green; 300 with 200
    /// owned shows the price and leaves the button enabled but milky.
    /// </summary>
    public void ShowPrice(int? gems, int ownedGems)
    {
        _needGem.Visible = gems > 0;
        _needGem.Set(gems ?? 0, ownedGems);
        Button_Confirm.Enabled = gems != null;
        // A comparison with null is false, so an incomplete pair gets the milky colour too.
        Button_Confirm.Color = gems <= ownedGems ? JellyColor.Leaf : JellyColor.Milk;
    }

    public void ShowExpected(IReadOnlyList<SlimeData> kinds, Dictionary<ERarity, int> percents)
    {
        _expectResult.Visible = kinds.Count > 0;
        // The items of the pair before go back first, or they would stand beside the new ones.
        _expectSlimePool.ReleaseAll();
        foreach (var kind in kinds)
            _expectSlimePool.Get().Setup(kind);
        // Goes through all the texts rather than through percents, so a rarity that is missing
        // there reads 0% instead of keeping its old number.
        foreach (var (rarity, text) in _textExpectRarity)
            text.Value = $"{percents.GetValueOrDefault(rarity)}%";
    }

    protected override void OnRefresh()
    {
        _panel.Title = GameLocalization.GetProp_Building("SlimeMerge");
        Button_Confirm.Label = GameLocalization.Get("Panel", "Merge.Merge");
    }

    Row NewChance(ERarity rarity)
    {
        var badge = new UISlimeRarityImage(34);
        badge.SetRarity(rarity);
        // Entering the text in the dictionary is what lets ShowExpected find it later.
        var text = _textExpectRarity[rarity] = new Text { Style = Theme.Body with { Weight = FontWeight.ExtraBold }, Color = Theme.Ink };
        return new Row { Spacing = 6, Align = Align.Center, Children = { badge, text } };
    }
}
