using System.Reflection;
using System.Security.Cryptography;
using System.Text;

namespace SlimeFarm.ContentBuilder;

/// <summary>Remembers from which sources a folder's outputs were made, so that only what has changed is made again.</summary>
sealed class Stamps
{
    /// <summary>Changes with the code that makes pictures and sounds; the build works it out.</summary>
    static readonly string Bakers =
        typeof(Stamps).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().Single(static entry => entry.Key == "Bakers").Value!;

    readonly string _file;
    readonly HashSet<string> _known;

    public Stamps(string folder)
    {
        _file = Path.Combine(folder, "stamps.txt");
        _known = File.Exists(_file) ? [.. File.ReadAllLines(_file)] : [];
    }

    /// <summary>Changes with the sources and with the code that bakes them.</summary>
    public static string Of(string output, IEnumerable<byte[]> sources)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        hash.AppendData(Encoding.UTF8.GetBytes(Bakers));
        foreach (var source in sources)
            hash.AppendData(source);
        return $"{Convert.ToHexString(hash.GetHashAndReset(), 0, 8)} {output}";
    }

    public bool Has(string stamp) => _known.Contains(stamp);

    /// <summary>Without stamps a bake that breaks off is begun again from nothing.</summary>
    public void Replace(IEnumerable<string> stamps, Action make)
    {
        if (File.Exists(_file))
            File.Delete(_file);
        make();
        File.WriteAllLines(_file, stamps);
    }
}
