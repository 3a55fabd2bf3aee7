namespace SlimeFarm;

/// <summary>Named arguments of a text: <c>new() { ["cost"] = 120 }</c> fills "{cost}".</summary>
public sealed class TextArgs : Dictionary<string, object>;
