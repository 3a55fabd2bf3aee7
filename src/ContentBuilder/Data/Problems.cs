namespace SlimeFarm.ContentBuilder;

/// <summary>Collects everything that is wrong with the content, so that one bake shows it all.</summary>
sealed class Problems
{
    readonly List<string> _all = [];

    public IReadOnlyList<string> All => _all;

    /// <summary>Names the file, the place in it and what is wrong there.</summary>
    public void Add(string file, string place, string problem) =>
        _all.Add(place.Length > 0 ? $"{file}: {place}: {problem}" : $"{file}: {problem}");
}
