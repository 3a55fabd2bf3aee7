using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>What a panel does: it owns its view, reads the arguments it is shown with and answers the player.</summary>
public abstract class UIPresenterBase
{
    object[] _parameters = [];
    GameStageContext? _ctx;

    protected UIPresenterBase(UIViewBase view)
    {
        View = view;
        view.Presenter = this;
        view.OnEventShow += OnShow;
        view.OnEventHide += OnHide;
    }

    public UIViewBase View { get; }

    /// <summary>The farm that the panel was shown on; none at the title, and none as soon as the farm is left.</summary>
    public GameStageContext? Ctx
    {
        get
        {
            if (_ctx?.Stage.StageCancellationToken.IsCancellationRequested == true)
                _ctx = null;
            return _ctx;
        }
    }

    protected static GameManagers Managers { get; } = new();

    /// <summary>Keeps the arguments of a show; a presenter picks its own out by their type.</summary>
    public void SetCustomParameter(object[] parameters)
    {
        _parameters = parameters;
        if (parameters.Length == 0)
            return;
        TryGetParameter(out _ctx);
        OnSetupCustomParameters();
    }

    /// <summary>Shows the panel's content anew: after every show, and whenever something on the farm may have changed.</summary>
    public void Refresh()
    {
        try
        {
            OnRefresh();
        }
        catch (Exception e)
        {
            Log.Exception(e, $"Refreshing {GetType().Name} failed");
        }
        View.Refresh();
    }

    /// <summary>The first argument of that type.</summary>
    protected bool TryGetParameter<T>([NotNullWhen(true)] out T? value)
    {
        foreach (var parameter in _parameters)
        {
            if (parameter is not T found)
                continue;
            value = found;
            return true;
        }
        value = default;
        return false;
    }

    /// <summary>An argument without which the panel would stay empty: its absence is logged.</summary>
    protected bool Require<T>([NotNullWhen(true)] out T? value)
    {
        if (TryGetParameter(out value))
            return true;
        Log.Error($"The panel {View.PanelType} was shown without its {typeof(T).Name}.");
        return false;
    }

    protected static void PublishButtonMethod(IMethod command) => UIMessageBroker.Publish(new UIMsgButtonMethod(command));

    protected virtual void OnSetupCustomParameters() { }

    protected virtual void OnShow() { }

    protected virtual void OnHide() { }

    /// <summary>Must not disturb what the player is doing: no question is answered, no name that he types is dropped.</summary>
    protected virtual void OnRefresh() { }
}

/// <summary>A presenter that knows its view's class.</summary>
public abstract class UIPresenterBase<TView> : UIPresenterBase where TView : UIViewBase, new()
{
    protected UIPresenterBase() : base(new TView()) { }

    public new TView View => (TView)base.View;
}
