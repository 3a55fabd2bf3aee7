namespace SlimeFarm.Playtest;

/// <summary>The play did not go as asked; the message says where and why.</summary>
public sealed class PlaytestException(string message) : Exception(message);
