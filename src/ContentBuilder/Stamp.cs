using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace SlimeFarm.ContentBuilder;

/// <summary>Remembers from which sources an output was made, so that only what changed is baked again.</summary>
sealed class Stamp(string file)
{
    /// <summary>Changes with the code that makes pictures and sounds; the build works it out.</summary>
    public static readonly string Bakers =
        typeof(Stamp).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().Single(static entry => entry.Key == "Bakers").Value!;

    string? _hash;

    /// <summary>True when the output was made from exactly these files by this version of the builder.</summary>
    public bool IsFresh(IEnumerable<string> sources)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(Encoding.UTF8.GetBytes(Bakers));
        foreach (var source in sources)
        {
            hash.AppendData(Encoding.UTF8.GetBytes(source));
            hash.AppendData(File.ReadAllBytes(source));
        }
        _hash = Convert.ToHexString(hash.GetHashAndReset());
        return File.Exists(file) && File.ReadAllText(file) == _hash;
    }

    /// <summary>Call when the output is complete.</summary>
    public void Write() => File.WriteAllText(file, _hash);
}
