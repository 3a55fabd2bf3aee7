namespace SlimeFarm;

/// <summary>A page with lists of slimes, which follow who comes and goes.</summary>
public abstract class SlimePagePresenter<TView> : UIPresenterBase<TView> where TView : UIViewBase, new()
{
    GameStageDataActors? _actors;

    public void OnActorListChanged() => Refresh();

    protected static void Setup(UICommonManageSlimeList list, GameStageContext ctx) => list.Setup(
        ctx.Logic.GetAvailableActiveSlimeCount(), ctx.Data.Actors.Slimes, ctx.Data.UISetting.Context,
        ctx.Data.Contents.IsAvailableGroundSizeup, ctx.Logic.GetGroundSizeUpCost);

    protected override void OnShow()
    {
        _actors = Ctx?.Data.Actors;
        if (_actors != null)
            _actors.OnActorListChanged += OnActorListChanged;
    }

    protected override void OnHide()
    {
        if (_actors != null)
            _actors.OnActorListChanged -= OnActorListChanged;
    }
}
