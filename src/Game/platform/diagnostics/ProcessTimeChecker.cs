namespace SlimeFarm;

/// <summary>Marks for timing a stretch of code by hand. They do nothing in the game; the playtest tool measures it.</summary>
public static class ProcessTimeChecker
{
    public static void Reset() { }

    public static void Check(string debug_name, bool print_debug) { }

    public static void Check(int index, bool print_debug) { }
}
