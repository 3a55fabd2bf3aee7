namespace SlimeFarm;

/// <summary>The card of a newcomer such as the player has never had, over the darkened farm.</summary>
public sealed class UIPanelStageActorSlimeNewView : UIViewBase
{
    public UIPanelStageActorSlimeNewView()
    {
        AddDim();
        Body.Add(UICommonPopupNewSlime);
    }

    public UICommonPopupNewSlime UICommonPopupNewSlime { get; } = new();

    public JellyButton Button_Confirm => UICommonPopupNewSlime.Button_Confirm;
}

/// <summary>Several who come at once are greeted one after the other, however each card is closed.</summary>
public sealed class UIPanelStageActorSlimeNewPresenter : UIPresenterBase<UIPanelStageActorSlimeNewView>
{
    const float NextCardPause = 0.2f, SecondsToSee = 0.6f;

    readonly List<(SlimeData Slime, ERarity Rarity, NewSlimeOccasion Occasion, GameStageDataPlayer_SlimeBook Book)> _waiting = [];
    bool _isCardDue;

    public UIPanelStageActorSlimeNewPresenter() => View.Button_Confirm.Clicked = View.HideNormal;

    protected override void OnSetupCustomParameters()
    {
        _isCardDue = !View.IsShow;
        if (_waiting.Count > 0 && !TryGetParameter<SlimeData>(out _))
            return; // it is shown again for those who still wait
        if (!Require<SlimeData>(out var slime) || !Require<ERarity>(out var rarity)
            || !Require<GameStageDataPlayer_SlimeBook>(out var book))
            return;
        _waiting.RemoveAll(other => other.Book != book); // they came to another farm
        TryGetParameter<NewSlimeOccasion>(out var occasion);
        _waiting.Add((slime, rarity, occasion, book));
    }

    protected override void OnRefresh()
    {
        if (!_isCardDue || !View.IsShow || _waiting is not [var next, ..])
            return;
        _isCardDue = false;
        _waiting.RemoveAt(0);
        View.UICommonPopupNewSlime.Setup(next.Slime, next.Rarity, next.Occasion);
        View.UICommonPopupNewSlime.RestUntilSeen(SecondsToSee, View.Button_Confirm);
    }

    protected override void OnHide()
    {
        if (_waiting.Count == 0 || Ctx is not { } ctx)
            return;
        Tween.Delay(ctx.Presenter, NextCardPause, () =>
        {
            if (_waiting.Count > 0)
                ctx.UI.Show(EUIPanel.StageActorSlimeNew);
        }).Real();
    }
}
