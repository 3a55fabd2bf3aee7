namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>What a research has brought so far; nothing without a laboratory.</summary>
    public float GetSlimeLaboratoryEffectValue(ESlimeLabEffectType type) => Data.Props.GetSlimeLaboratoryEffectValue(type);

    /// <summary>Finds out the next step of a research, for gems.</summary>
    public bool TrySlimeLaboratoryLevelup(Data_BuildingSlimeLaboratory.SlimeLaboratoryItem item)
    {
        if (!item.IsLevelUpAvailable || !TryPay(item.PriceForLevelup))
            return false;
        item.LevelUp();
        UI.NpcNoti.LaboratoryLevelupSuccess(item.Name);
        var progress = Data.Contents.Context.SlimeLaboratoryController.RecalculateOverallProgress();
        Player.Statistics.SetTotalResearchProgress((int)MathF.Ceiling(progress * 100));
        UI.Refresh();
        return true;
    }
}
