using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>What a panel does: it owns its view, reads the arguments it is shown with and answers the player.</summary>
public abstract class UIPresenterBase
{
    object[] _parameters = [];

    protected UIPresenterBase(UIViewBase view)
    {
        View = view;
        view.OnEventShow += OnShow;
        view.OnEventHide += OnHide;
    }

    public UIViewBase View { get; }

    protected static GameManagers Managers { get; } = new();

    /// <summary>Keeps the arguments of a show; a presenter picks its own out by their type.</summary>
    public void SetCustomParameter(object[] parameters)
    {
        _parameters = parameters;
        if (parameters.Length > 0)
            OnSetupCustomParameters();
    }

    /// <summary>The first argument of that type.</summary>
    protected bool TryGetParameter<T>([NotNullWhen(true)] out T? value)
    {
        value = _parameters.OfType<T>().FirstOrDefault();
        return value != null;
    }

    protected static void PublishButtonMethod<T>(T message) => UIMessageBroker.Publish(message);

    protected virtual void OnSetupCustomParameters() { }

    protected virtual void OnShow() { }

    protected virtual void OnHide() { }
}

/// <summary>A presenter that knows its view's class.</summary>
public abstract class UIPresenterBase<TView> : UIPresenterBase where TView : UIViewBase, new()
{
    protected UIPresenterBase() : base(new TView()) { }

    public new TView View => (TView)base.View;
}
