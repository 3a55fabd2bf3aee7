namespace SlimeFarm;

/// <summary>A stat in whole numbers.</summary>
public sealed class StatUnitInt(int status, int min, int max) : StatUnit<int>(status, min, max)
{
    public int GetStatus() => Current;
}
