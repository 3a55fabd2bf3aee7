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

/// <summary>
/// A command of the pages. It has a handler of its own and is published as it is, with <see cref="UIMessageBroker.Publish{T}"/>.
/// </summary>
public abstract record BM_MobileBase(object? Payload = null) : BM_Base
{
    [Obsolete("In an envelope it reaches nobody: UIMessageBroker.Publish it.", error: true)]
    public new void Invoke() => base.Invoke();
}

/// <summary>Holds the record that a row shows among the commands of its button. It asks for nothing.</summary>
public sealed record BM_Object : BM_Base
{
    public object? Data { get; set; }
}

/// <summary>Carries a command to the farm, and back how it went if the sender wants to know.</summary>
public sealed record UIMsgButtonMethod(IMethod Method, Action? SuccessCallback = null, Action? FailCallback = null);
