namespace SlimeFarm;

/// <summary>A number between two bounds.</summary>
public interface IStatUnit
{
    bool IsFull { get; }

    bool IsEmpty { get; }

    /// <summary>Brings its own value back between the bounds.</summary>
    void Clamp();
}
