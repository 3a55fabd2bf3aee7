namespace SlimeFarm;

/// <summary>Finds the baked content: beside the program, or in the build folder of the sources.</summary>
public static class ContentFolder
{
    /// <summary>Somebody has taken the program alone out of its zip.</summary>
    public static bool IsMissing => Look() == null;

    public static string Find() => Look()
        ?? throw new DirectoryNotFoundException("The baked content is missing. It belongs beside the program, in the folder 'content'.");

    static string? Look()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
        {
            foreach (var name in new[] { "content", Path.Combine("build", "content") })
            {
                var content = Path.Combine(folder.FullName, name);
                if (File.Exists(Path.Combine(content, "art", "sprites.bin")))
                    return content;
            }
        }
        return null;
    }
}
