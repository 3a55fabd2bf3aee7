using System.Security.Cryptography;
using System.Text;

namespace SlimeFarm.ContentBuilder;

/// <summary>One file to make: where it goes, everything its sound depends on, and how to make it.</summary>
sealed record SoundJob(string Path, string Source, Func<Recording> Render)
{
    static readonly string Synthesiser = ContentBuilder.Stamp.Bakers;

    /// <summary>Changes with the recipe and with the code that plays it.</summary>
    public string Stamp { get; } = Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(Synthesiser + Source)), 0, 8);
}
