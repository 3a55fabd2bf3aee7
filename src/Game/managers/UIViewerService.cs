namespace SlimeFarm;

/// <summary>Shows panels of which several may be open at once, each about something else.</summary>
public sealed class UIViewerService(ManagerUI ui)
{
    const float Pulse = 0.02f, PulseSeconds = 0.2f;

    /// <summary>A window that shows the thing already comes to the front; else the usual one takes it, or a further one.</summary>
    public T? ShowOrSpawnDynamic<T>(EUIPanel id, Func<T, bool> match, Action<T> onCreate, bool useAnotherWindow, params object[] args)
        where T : UIPresenterBase
    {
        var presenter = ui.GetShown(id).OfType<T>().FirstOrDefault(match);
        if (presenter != null)
            Focus(presenter.View);
        else
            presenter = useAnotherWindow ? ui.ShowDynamic(id, args) as T : ui.ShowUIPresenter<T>(id, args);
        if (presenter != null)
            onCreate(presenter);
        return presenter;
    }

    static void Focus(UIViewBase view)
    {
        view.BringToFront();
        Tween.Complete(view);
        view.PunchScale(new Vector2(Pulse), PulseSeconds, vibrato: 1).OnEnd(() => view.Scale = Vector2.One);
    }
}
