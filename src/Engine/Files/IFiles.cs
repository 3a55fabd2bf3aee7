namespace SlimeFarm.Engine;

/// <summary>The one door to the player's files, so that tests can play on a disk of their own. It may be used from any thread.</summary>
public interface IFiles
{
    bool Exists(string path);

    byte[] Read(string path);

    /// <summary>No more than so many bytes, however long the file is.</summary>
    byte[] ReadStart(string path, int count);

    /// <summary>The last so many bytes; all of a shorter file.</summary>
    byte[] ReadEnd(string path, int count);

    /// <summary>The file consists of exactly these bytes.</summary>
    bool Holds(string path, ReadOnlySpan<byte> content) => content.SequenceEqual(Read(path));

    /// <summary>Creates missing folders, replaces what was there, and returns when the bytes are safe on the disk.</summary>
    void Write(string path, ReadOnlySpan<byte> content);

    /// <summary>Deleting what is not there is harmless.</summary>
    void Delete(string path);

    /// <summary>Fails when the new place is taken, unless it may overwrite.</summary>
    void Move(string from, string to, bool overwrite = false);

    /// <summary>The files right in a folder whose names match a pattern, by name; none without the folder.</summary>
    IReadOnlyList<string> List(string folder, string pattern = "*");

    /// <summary>Everything right in a folder, in no order and only as far as it is asked for; nothing without the folder.</summary>
    IEnumerable<FolderEntry> Entries(string folder);

    void CreateFolder(string path);

    /// <summary>Fails when the new place is taken.</summary>
    void MoveFolder(string from, string to);

    /// <summary>With everything in it.</summary>
    void DeleteFolder(string path);
}

/// <summary>What is done the same way on every disk.</summary>
public static class FilesExtensions
{
    /// <summary>Ending of a file that is still being written. Nobody reads it, and what a crash leaves of it may go.</summary>
    public const string UnfinishedEnding = ".tmp";

    /// <summary>Ending of the one copy that is kept beside a file.</summary>
    public const string BackupEnding = ".bac";

    /// <summary>Replaces what is there.</summary>
    public static void Copy(this IFiles files, string from, string to) => files.Write(to, files.Read(from));

    /// <summary>Writes beside the old file, reads that back, then renames it over the old one: there is always a whole file.</summary>
    public static void Replace(this IFiles files, string path, ReadOnlySpan<byte> content)
    {
        var fresh = path + UnfinishedEnding;
        try
        {
            files.Delete(fresh); // a link would lead out of a folder that somebody else has made
            files.Write(fresh, content);
            if (!files.Holds(fresh, content))
                throw new IOException($"What was written to '{fresh}' does not read back the same.");
            files.Move(fresh, path, overwrite: true);
        }
        catch
        {
            files.Delete(fresh); // on a full disk every byte counts
            throw;
        }
    }
}
