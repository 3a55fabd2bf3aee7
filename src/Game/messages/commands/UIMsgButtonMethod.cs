namespace SlimeFarm;

/// <summary>What a control asks of the farm. Panels and buildings send it; whoever plays the farm carries it out.</summary>
public interface IMethod
{
    void Invoke();
}

/// <summary>A command that sends itself.</summary>
public abstract record BM_Base : IMethod
{
    public void Invoke() => UIMessageBroker.Publish(new UIMsgButtonMethod(this));
}

/// <summary>Carries a command to the farm, and back how it went if the sender wants to know.</summary>
public sealed record UIMsgButtonMethod(IMethod Method, Action? SuccessCallback = null, Action? FailCallback = null);
