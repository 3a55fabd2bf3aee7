namespace SlimeFarm;

/// <summary>A value that tells when it changes. It is saved as the plain value.</summary>
[SavedAsValue]
public sealed class GameData<T>(T value)
{
    T _value = value;

    /// <summary>The new value.</summary>
    public event Action<T>? OnUpdated;

    /// <summary>The old and the new value.</summary>
    public event Action<T, T>? OnChanged;

    /// <summary>Setting the same value again tells nobody.</summary>
    public T Value
    {
        get => _value;
        set
        {
            if (EqualityComparer<T>.Default.Equals(_value, value))
                return;
            var old = _value;
            _value = value;
            OnUpdated?.Invoke(value);
            OnChanged?.Invoke(old, value);
        }
    }
}
