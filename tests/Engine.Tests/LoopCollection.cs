namespace SlimeFarm.Engine.Tests;

/// <summary>The loop is one for the whole program: test classes that step it share this collection and never run side by side.</summary>
[CollectionDefinition("Loop")]
public sealed class LoopCollection;
