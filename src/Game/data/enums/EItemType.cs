namespace SlimeFarm;

/// <summary>
/// Everything that can be counted in an inventory: gems, crops from 1000, their foods from 1500, dishes from 2000.
/// Saves hold the numbers: append, never renumber.
/// </summary>
public enum EItemType
{
    None = 0,
    Gem = 1,

    Crop_Carrot = 1001,
    Crop_Lettuce,
    Crop_Potato,
    Crop_Tomato,
    Crop_Wheat,
    Crop_Strawberry,
    Crop_Corn,
    Crop_Onion,
    Crop_Blueberry,
    Crop_Pumpkin,
    Crop_Eggplant,
    Crop_Mushroom,
    Crop_Grape,
    Crop_Watermelon,
    Crop_Pineapple,
    Crop_StarFruit,
    Crop_Peach,

    Food_Carrot = 1501,
    Food_Lettuce,
    Food_Potato,
    Food_Tomato,
    Food_Wheat,
    Food_Strawberry,
    Food_Corn,
    Food_Onion,
    Food_Blueberry,
    Food_Pumpkin,
    Food_Eggplant,
    Food_Mushroom,
    Food_Grape,
    Food_Watermelon,
    Food_Pineapple,
    Food_StarFruit,
    Food_Peach,

    Food_Baguette = 2001,
    Food_VegetableSoup,
    Food_Salad,
    Food_StrawberryToast,
    Food_Popcorn,
    Food_OnionSoup,
    Food_PumpkinPie,
    Food_BlueberryMuffin,
    Food_Ratatouille,
    Food_GrapeJelly,
    Food_MushroomStew,
    Food_WatermelonPunch,
    Food_PineapplePizza,
    Food_StarCake,

    ETC_Dust = 9000000,
}
