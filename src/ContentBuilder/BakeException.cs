namespace SlimeFarm.ContentBuilder;

/// <summary>Something in the content is wrong; the message names the file and what to mend.</summary>
public sealed class BakeException(string message) : Exception(message);
