namespace SlimeFarm;

/// <summary>What a slime earns, what it is worth, and when it grows, evolves or leaves.</summary>
public static class StageActorSlimeExtensions
{
    /// <summary>Gems that a buyer pays.</summary>
    public static int GetPriceSellByGem(this StageActor_Slime slime) => throw new NotImplementedException();

    public static float GetSlimeLaboratoryEffectValue(this StageActor_Slime slime, ESlimeLabEffectType type) => throw new NotImplementedException();

    /// <summary>Gems that it makes in so many seconds.</summary>
    public static float GetProduceGemAmountPerSecond(this StageActor_Slime slime, float deltaTime) => throw new NotImplementedException();

    public static void ProduceGem(this StageActor_Slime slime, float deltaTime, out bool isGemMax) => throw new NotImplementedException();

    public static int GetMaxGemCount(this StageActor_Slime slime) => throw new NotImplementedException();

    public static bool IsGemMax(this StageActor_Slime slime) => throw new NotImplementedException();

    /// <summary>How full of gems it is, 0 to 1.</summary>
    public static float GetGemProductionRate(this StageActor_Slime slime) => throw new NotImplementedException();

    public static void GrowUp(this StageActor_Slime slime, float deltaTime) => throw new NotImplementedException();

    public static bool IsGrowUpAvailable(this StageActor_Slime slime) => throw new NotImplementedException();

    public static bool IsEvolveAvailable(this StageActor_Slime slime) => throw new NotImplementedException();

    public static bool IsLeaveScoreMax(this StageActor_Slime slime) => throw new NotImplementedException();

    public static void CalculateLeaveScore(this StageActor_Slime slime, float delta, int currentSlimeCount, int maxSlimeCount) =>
        throw new NotImplementedException();

    /// <summary>Lets it tremble more and more while it is merged. Returns at once.</summary>
    public static void MergeHandDrawnEffect(this StageActor_Slime slime, float duration, float toAmount, float toSpeed) =>
        throw new NotImplementedException();
}
