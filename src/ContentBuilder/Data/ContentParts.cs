namespace SlimeFarm.ContentBuilder;

/// <summary>What records may refer to besides each other. Without a list of pictures these are not checked.</summary>
sealed record ContentParts(TextLibrary Texts, IReadOnlySet<string>? Pictures);
