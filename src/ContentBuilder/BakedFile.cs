namespace SlimeFarm.ContentBuilder;

/// <summary>Writes what the game reads. A game that runs meanwhile keeps what it has opened, and never finds half a file.</summary>
static class BakedFile
{
    public static void Write(string path, Action<Stream> write)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        var fresh = path + ".tmp";
        using (var file = File.Create(fresh))
            write(file);
        File.Move(fresh, path, overwrite: true);
    }

    public static void Copy(string from, string to) => Write(to, stream => stream.Write(File.ReadAllBytes(from)));
}
