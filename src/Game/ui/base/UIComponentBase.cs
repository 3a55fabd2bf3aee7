namespace SlimeFarm;

/// <summary>A part of a panel that brings itself up to date: a section, a row, a widget.</summary>
public abstract class UIComponentBase : Control
{
    /// <summary>The farm that the part belongs to; none at the title.</summary>
    public GameStage? CurrentStage => Ctx?.Stage;

    protected virtual GameStageContext? Ctx => GetParentPresenter()?.Ctx;

    /// <summary>Shows everything anew. An error stays in this part.</summary>
    public void RefreshForce()
    {
        try
        {
            Refresh();
            if (CurrentStage is { } stage)
                Refresh(stage);
        }
        catch (Exception e)
        {
            Log.Exception(e, $"Refreshing {GetType().Name} failed");
        }
    }

    public UIViewBase? GetParentView() => FindParent<UIViewBase>();

    public UIPresenterBase? GetParentPresenter() => GetParentView()?.Presenter;

    public virtual void Refresh() { }

    /// <summary>For parts that show something of the farm.</summary>
    public virtual void Refresh(GameStage currentStage) { }

    /// <summary>Sends a command and hears how it went, if its handler tells.</summary>
    protected static void PublishButtonMethod(IMethod command, Action? success = null, Action? fail = null) =>
        UIMessageBroker.Publish(new UIMsgButtonMethod(command, success, fail));

    protected override void OnShown() => RefreshForce();
}
