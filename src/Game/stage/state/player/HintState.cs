namespace SlimeFarm;

/// <summary>What the guide may point a beginner to. Saves hold the numbers: append, never renumber.</summary>
public enum EHintType
{
    BuildFromFarmMenu,
    TouchSlimeForGem,
    OpenBuildMenu,
    FarmFieldPlant,
    FarmFieldHarvest,
}

/// <summary>When and how often a hint was given.</summary>
public sealed class HintState
{
    public float LastShownTime { get; set; } = -99999;

    public int ShownCount { get; set; }
}
