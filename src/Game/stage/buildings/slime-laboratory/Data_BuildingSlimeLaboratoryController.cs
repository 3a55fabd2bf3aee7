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
            all += research.ValuePerLevel.Keys.Max();
            known += DataInstanceDic.Values
                .Select(laboratory => laboratory.LaboratoryItems.GetValueOrDefault(research.EffectType))
                .FirstOrDefault(static item => item != null)?.Level ?? 0;
        }
        return all < 1 ? 0 : (float)known / all;
    }
}
