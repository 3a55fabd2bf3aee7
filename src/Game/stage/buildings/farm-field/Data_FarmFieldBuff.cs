namespace SlimeFarm;

/// <summary>What a field offers today: a buff for whoever plants one of these crops. It stays until somebody does.</summary>
public sealed class Data_FarmFieldBuff
{
    const int LowestFarmLevel = 2;
    const float ChanceOfBetterTier = 0.1f, ChanceOfAllCrops = 0.05f, ChanceOfCropsOfALevel = 0.3f;

    /// <summary>Weight that tiers have gained here since the last load, because lower ones were drawn.</summary>
    readonly Dictionary<int, int> _weightByTier = [];

    /// <summary>Empty without an offer.</summary>
    public string BuffId { get; set; } = "";

    public List<string> CropId { get; set; } = [];

    public bool IsValid() => BuffId.Length > 0 && CropId.Count > 0;

    public bool IsFor(CropData crop) => IsValid() && CropId.Contains(crop.guid);

    public void Clear()
    {
        BuffId = "";
        CropId = [];
    }

    public void ResetWeight() => _weightByTier.Clear();

    public void ModifyWeightByTier(int tier, int modifier) =>
        _weightByTier[tier] = Math.Max(0, _weightByTier.GetValueOrDefault(tier) + modifier);

    /// <summary>Draws a new offer; false while the farm is too small for one.</summary>
    /// <param name="masterData">Buffs and crops.</param>
    /// <param name="farmLevel">The higher, the better the buffs.</param>
    /// <param name="forceTier">Takes a buff of this tier, whatever is drawn; 0 takes what comes.</param>
    public bool RefreshBuff(MasterData masterData, int farmLevel, int forceTier)
    {
        Clear();
        if (farmLevel < LowestFarmLevel)
            return false;
        try
        {
            Draw(masterData, farmLevel, forceTier);
        }
        catch (Exception e) // a gap in the tables costs the offer, not the morning or the load that asked for it
        {
            Log.Exception(e, "Drawing a field's offer failed");
        }
        return true;
    }

    void Draw(MasterData masterData, int farmLevel, int forceTier)
    {
        var plants = masterData.DefaultPlantData;
        var drawn = plants.GetRandomTier(_weightByTier);
        FavourHigherTiers(drawn, plants);
        var highest = farmLevel + (Rng.Shared.Chance(ChanceOfBetterTier) ? 1 : 0);
        if (!plants.TryGetRandomBuffByTier(forceTier != 0 ? forceTier : Math.Clamp(drawn, 1, highest), out var buff))
            return;
        BuffId = buff.guid;
        CropId = [.. ChooseCrops(masterData, farmLevel).Select(static crop => crop.guid)];
    }

    /// <summary>Every poor draw makes a better one likelier, until the best has come.</summary>
    void FavourHigherTiers(int drawn, PlantData plants)
    {
        const int best = 4;
        if (drawn == best)
        {
            ResetWeight();
            return;
        }
        for (var tier = drawn is > 0 and < best ? drawn + 1 : 1; tier <= best; tier++)
            ModifyWeightByTier(tier, plants.ProbabilityModifier[tier]);
    }

    /// <summary>All crops, those of one farm level, or most often one or two.</summary>
    static IEnumerable<CropData> ChooseCrops(MasterData masterData, int farmLevel)
    {
        var crops = masterData.CropData.DataList.Where(crop => LevelOf(crop) <= farmLevel);
        switch (Rng.Shared.Value)
        {
            case < ChanceOfAllCrops:
                return crops;
            case <= ChanceOfCropsOfALevel:
                var level = Rng.Shared.Range(1, farmLevel + 1);
                return crops.Where(crop => LevelOf(crop) == level);
            default:
                return crops.RandomElementTake(Rng.Shared.Range(1, 3));
        }
    }

    static int LevelOf(CropData crop) => crop.RequiredBuildingLevel.GetValueOrDefault(EBuildingType.FarmHouse);
}
