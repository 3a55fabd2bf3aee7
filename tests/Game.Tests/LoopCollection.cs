[assembly: CollectionBehavior(DisableTestParallelization = true)] // even reading records fills tables that the whole program shares

namespace SlimeFarm.Game.Tests;

/// <summary>The game is one for the whole program: test classes that run it share this collection and never run side by side.</summary>
[CollectionDefinition("Loop")]
public sealed class LoopCollection;
