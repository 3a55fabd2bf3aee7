namespace SlimeFarm.Engine;

/// <summary>How one sound is made: its layers, and what is done to their sum.</summary>
sealed record SoundRecipe(SoundLayer[] Layers)
{
    public bool HasRoom { get; init; }

    /// <summary>The end runs on into the start, without fades.</summary>
    public bool Loops { get; init; }

    /// <summary>The sound stays as soft as its layers say.</summary>
    public bool KeepsLevel { get; init; }

    public float Length => Layers.Max(layer => layer.End);
}
