namespace SlimeFarm;

/// <summary>Lists the static methods of a Java class where there is a Java bridge. The desktop has none, and so no such class.</summary>
public static class AndroidJavaClassReflectionUtil
{
    public static void PrintStaticMethods(object? targetClass) { }
}
