namespace SlimeFarm;

/// <summary>What food and plants save of their own.</summary>
public abstract class EdibleProperties : StagePropBase.PropInstancePropertiesBase
{
    /// <summary>Of a whole piece.</summary>
    public float NutritionMax { get; set; }

    public float RemainingNutrition { get; set; }
}
