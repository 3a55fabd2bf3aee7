namespace SlimeFarm;

/// <summary>What a tooltip shows below its words: whom a crop attracts, who loves a food, what a slime loves, a picture.</summary>
public sealed record UIToolTipCustomData(CropData? Crop = null, FoodData? Food = null, SlimeData? Slime = null, Sprite? Picture = null);
