using System.Text;

namespace SlimeFarm.ContentBuilder;

/// <summary>One file to make: where it goes, everything its sound depends on, and how to make it.</summary>
sealed record SoundJob(string Path, string Source, Func<SoundClip> Render)
{
    public string Stamp => Stamps.Of(Path, [Encoding.UTF8.GetBytes(Source)]);
}
