namespace SlimeFarm.Engine;

/// <summary>
/// Memory has run out, which says nothing about the farm. Constructors that are found by name, and first uses of a class, wrap the error.
/// </summary>
public static class MemoryTrouble
{
    public static bool Is(Exception e) => e.GetBaseException() is OutOfMemoryException;
}
