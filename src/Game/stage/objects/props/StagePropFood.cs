namespace SlimeFarm;

/// <summary>A piece of food on the ground. Slimes eat it bit by bit, the player can pick it up.</summary>
public sealed class StagePropFood : StagePropBase
{
    PropInstanceProperties _properties = new();

    public FoodData FoodData => (FoodData)Data;

    public override bool IsValid => base.IsValid && _properties.RemainingNutrition > 0;

    /// <summary>May be carried back into a storage building.</summary>
    public bool IsPossibleToArchive => _properties.IsPossibleToArchive;

    public void SetIsPossibleToArchive(bool isPossible) => _properties.IsPossibleToArchive = isPossible;

    /// <summary>What a piece of food saves of its own.</summary>
    [SaveName("StagePropFood")]
    public sealed class PropInstanceProperties : PropInstancePropertiesBase
    {
        public float NutritionMax { get; set; }

        public float RemainingNutrition { get; set; }

        public float LifeTime { get; set; }
    }
}
