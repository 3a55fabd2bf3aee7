namespace SlimeFarm;

/// <summary>The kinds of gifts of a day. Saves hold the numbers: append, never renumber.</summary>
public enum EDailyGiftGroup
{
    Gem,
    GemBoost,
    SlimeGemInventory,
    SlimeAddGemToInventory,
    SlimePettingReinforce,
    FoodCrop,
    FoodCooking,
    DropFoodCrop,
    DropFoodCooking,
    Slime1StarBaby,
    Slime2StarBaby,
    Slime3StarBaby,
    Slime4StarBaby,
    Slime5StarBaby,
    SummonHappy,
    SummonRobotCleaner,
    AddOneSlimeHealth,
    AddOneSlimeHappiness,
    AddAllSlimeHealth,
    AddAllSlimeHappiness,
    RandomSlimeRarityUp,
}
