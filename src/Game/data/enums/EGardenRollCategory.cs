namespace SlimeFarm;

/// <summary>The prizes of the garden.</summary>
public enum EGardenRollCategory
{
    Crop,
    Food,
    Slime,
}
