namespace SlimeFarm;

/// <summary>Keeps what the laboratories have found out.</summary>
public sealed class Data_BuildingSlimeLaboratoryController : Data_BuildingControllerBase<Data_BuildingSlimeLaboratory>
{
    /// <summary>How much of everything that there is to find out is known, from 0 to 1.</summary>
    public float RecalculateOverallProgress()
    {
        var (known, all) = (0, 0);
        foreach (var research in MasterData.SlimeLaboratoryDataDataList)
        {
            all += research.ValuePerLevel.Keys.DefaultIfEmpty().Max();
            known += DataInstanceDic.Values
                .Select(laboratory => laboratory.LaboratoryItems.GetValueOrDefault(research.EffectType))
                .FirstOrDefault(static item => item != null)?.Level ?? 0;
        }
        return all < 1 ? 0 : (float)known / all;
    }

    /// <summary>Researches that the game has gained since the save begin at level 0.</summary>
    public override void AfterLoadToFile()
    {
        foreach (var (id, laboratory) in DataInstanceDic)
            OnNewInstanceGenerated(id, laboratory);
    }

    protected override void OnNewInstanceGenerated(int instanceId, Data_BuildingSlimeLaboratory newInstance)
    {
        foreach (var research in MasterData.SlimeLaboratoryDataDataList)
            newInstance.GetOrAddLaboratoryItem(research.EffectType);
    }
}
