namespace SlimeFarm;

/// <summary>A page with lists of slimes, which follow who comes and goes.</summary>
public abstract class SlimePagePresenter<TView> : UIPresenterBase<TView> where TView : UIViewBase, new()
{
    GameStageDataActors? _actors;

    protected override void OnShow()
    {
        _actors = Ctx?.Data.Actors;
        if (_actors != null)
            _actors.OnActorListChanged += Refresh;
    }

    protected override void OnHide()
    {
        if (_actors != null)
            _actors.OnActorListChanged -= Refresh;
    }
}
