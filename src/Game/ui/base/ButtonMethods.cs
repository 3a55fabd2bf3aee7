namespace SlimeFarm;

/// <summary>Lets a button send a list of commands, one after the other. The sound of the click is the button's own.</summary>
public sealed class ButtonMethods
{
    readonly Pressable _button;

    public ButtonMethods(Pressable button, params IMethod[] onClick)
    {
        (_button, Methods) = (button, onClick);
        IsEnabled = true;
    }

    public IReadOnlyList<IMethod> Methods { get; }

    /// <summary>Listens to the button.</summary>
    public bool IsEnabled
    {
        get;
        set
        {
            field = value;
            _button.Clicked -= Invoke;
            if (value)
                _button.Clicked += Invoke;
        }
    }

    public void Invoke()
    {
        foreach (var method in Methods)
            method.Invoke();
    }

    public T? GetFirstMethod<T>() where T : class, IMethod => Methods.OfType<T>().FirstOrDefault();
}
