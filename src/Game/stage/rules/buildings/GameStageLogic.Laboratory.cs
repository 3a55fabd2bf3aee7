namespace SlimeFarm;

public sealed partial class GameStageLogic
{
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
