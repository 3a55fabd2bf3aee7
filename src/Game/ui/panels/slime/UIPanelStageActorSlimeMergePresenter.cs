/*
 * Keeps the choice of two slimes for a merge and brings the view in line with it. Each click goes
 * through Select, which stores the pair and refreshes; OnRefresh then drops whoever no longer
 * qualifies, fills both lists and shows the next step, the price and the expected outcome. The
 * right side depends on the left, so the left is settled first. The confirm button sends the pair
 * off and hides the view.
 */
namespace SlimeFarm;

/// <summary>Lets the player choose two grown-ups with equal stars and sends them into the merge machine.</summary>
public sealed class UIPanelStageActorSlimeMergePresenter : SlimePagePresenter<UIPanelStageActorSlimeMergeView>
{
    StageActor_Slime? _selectedSlimeLeft;
    StageActor_Slime? _selectedSlimeRight;
    bool _isJustOpened;

    /// <summary>The chances move with the parents' moods: what the player reads stays as it was when he chose them.</summary>
    (StageActor_Slime? Left, StageActor_Slime? Right, List<SlimeData> Kinds, Dictionary<ERarity, int> Percents) _expected = Nothing;

    public UIPanelStageActorSlimeMergePresenter()
    {
        // A new left slime clears the right one, whose stars were matched to the slime chosen
        // before.
        View.Left.Chosen = slime => Select(slime, null);
        View.Right.Chosen = slime => Select(_selectedSlimeLeft, slime);
        View.Button_Confirm.Clicked = () =>
        {
            // Both are set here because ShowResult passes a null price until the pair is complete,
            // and that keeps the button disabled.
            new BM_SlimeMerge(_selectedSlimeLeft!, _selectedSlimeRight!).Invoke();
            View.Hide();
        };
    }

    static (StageActor_Slime?, StageActor_Slime?, List<SlimeData>, Dictionary<ERarity, int>) Nothing => (null, null, [], []);

    /// <summary>One slime in a list of the panel.</summary>
    public readonly record struct ItemData(StageActor_Slime Slime, bool isSelected);

    protected override void OnSetupCustomParameters()
    {
        if (TryGetParameter<UIPanelStageActorSlimeMergeParam>(out var param))
            (_selectedSlimeLeft, _selectedSlimeRight, _isJustOpened) = (param.SelectedSlimeLeft, param.SelectedSlimeRight, true);
    }

    protected override void OnHide()
    {
        base.OnHide();
        _selectedSlimeLeft = _selectedSlimeRight = null;
        // Forgets the outcome as well, so that the same pair is worked out anew when the panel
        // opens again.
        _expected = Nothing;
    }

    protected override void OnRefresh()
    {
        if (Ctx is not { } ctx)
            return;
        var slimes = FindGrownUps(ctx);
        // A chosen slime may have been locked or have left since. Losing the left one takes the
        // right one along, and IsPartner then finds nobody.
        if (!slimes.Contains(_selectedSlimeLeft))
            _selectedSlimeLeft = _selectedSlimeRight = null;
        var partners = Array.FindAll(slimes, IsPartner);
        if (!partners.Contains(_selectedSlimeRight))
            _selectedSlimeRight = null;
        View.Left.Show(slimes, _selectedSlimeLeft);
        View.Right.Show(partners, _selectedSlimeRight);
        View.ShowStep(GetStep(partners.Length), slimes.Length > 0);
        ShowResult(ctx);
        View.StayClearOf(ctx.Data.Props.FindStanding(EBuildingType.SlimeMerge));
        // Scrolls only once after opening with given slimes, and only when the list is filled;
        // later refreshes leave the player's scroll position alone.
        if (_isJustOpened)
            View.Left.ScrollToSelected();
        _isJustOpened = false;
    }

    void Select(StageActor_Slime? left, StageActor_Slime? right)
    {
        (_selectedSlimeLeft, _selectedSlimeRight) = (left, right);
        Refresh();
    }

    /// <summary>Whom nothing can lift higher stays out, and favourites come last, so that nobody gives them away by mistake.</summary>
    static StageActor_Slime[] FindGrownUps(GameStageContext ctx)
    {
        var highest = ctx.Data.MasterData.ActorData.SlimeDataList.Max(static kind => kind.StarGrade);
        // A grown-up is a slime whose kind has no EvolveData. With 5 as the highest grade, those
        // with 4 stars stay in and those with 5 drop out. False sorts before true, which puts
        // favourites last, and stars order each of the two groups.
        return
        [
            .. ctx.Data.Actors.Slimes
                .Where(static slime => slime is { IsValid: true, SlimeData.EvolveData: null }
                    && slime.Context is { IsLocked: false, IsLeaved: false, IsInBungalow: false })
                .Where(slime => slime.SlimeData.StarGrade < highest)
                .OrderBy(static slime => slime.Context.IsFavorite)
                .ThenBy(static slime => slime.SlimeData.StarGrade),
        ];
    }

    /// <summary>
    /// Without a left slime nobody is a partner, so the right list stays empty until the first
    /// choice is made.
    /// </summary>
    bool IsPartner(StageActor_Slime slime) =>
        _selectedSlimeLeft != null && slime != _selectedSlimeLeft && slime.SlimeData.StarGrade == _selectedSlimeLeft.SlimeData.StarGrade;

    /// <summary>
    /// The checks follow the order of choosing, and the first open step wins. Null means that there
    /// is nothing left to say.
    /// </summary>
    string? GetStep(int partners)
    {
        if (_selectedSlimeLeft == null)
            return "Merge.ChooseASlime";
        if (partners == 0)
            return "Merge.NoPartner";
        if (_selectedSlimeRight == null)
            return "Merge.ChooseOneWithAsManyStars";
        return _selectedSlimeRight.Data == _selectedSlimeLeft.Data ? "Merge.TwinsAreFree" : null;
    }

    void ShowResult(GameStageContext ctx)
    {
        var player = ctx.Data.Player.Context;
        if (_selectedSlimeLeft is not { } left || _selectedSlimeRight is not { } right)
        {
            View.ShowPrice(null, 0);
            View.ShowExpected([], []);
            return;
        }
        View.ShowPrice(ctx.Logic.GetMergePrice(left, right), player.Inventory.GetItemCount(EItemType.Gem));
        // Only another pair is worked out again, and swapping the sides counts as another pair.
        // The price above is asked for at each refresh.
        if ((_expected.Left, _expected.Right) != (left, right))
        {
            ctx.Logic.TryGetExpectMergeResult(left, right, out var kinds, out var percents);
            _expected = (left, right, kinds, percents);
        }
        View.ShowExpected(_expected.Kinds, _expected.Percents);
    }
}
