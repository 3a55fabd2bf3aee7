namespace SlimeFarm;

/// <summary>Lists the methods of a Java object where there is a Java bridge. The desktop has none, and so no such object.</summary>
public static class AndroidJavaReflectionUtil
{
    public static void PrintAllMethods(object? targetObject)
    {
        if (targetObject == null)
            Log.Error("targetObject == null");
    }
}
