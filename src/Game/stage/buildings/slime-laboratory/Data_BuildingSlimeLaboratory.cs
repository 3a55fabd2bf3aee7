namespace SlimeFarm;

/// <summary>A laboratory and how far each of its researches is.</summary>
public sealed partial class Data_BuildingSlimeLaboratory : Data_BuildingBase
{
    public Dictionary<ESlimeLabEffectType, SlimeLaboratoryItem> LaboratoryItems { get; set; } = [];

    public SlimeLaboratoryItem GetOrAddLaboratoryItem(ESlimeLabEffectType effectType)
    {
        if (!LaboratoryItems.TryGetValue(effectType, out var item))
            LaboratoryItems[effectType] = item = new SlimeLaboratoryItem { EffectType = effectType };
        return item;
    }
}
