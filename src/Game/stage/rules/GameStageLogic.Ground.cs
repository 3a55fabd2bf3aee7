namespace SlimeFarm;

/// <summary>The width of the farm, and the fences around it.</summary>
public sealed partial class GameStageLogic
{
    const int BoughtWidth = 2;
    const float FenceStep = 1.04f, FirstFence = 0.52f, FrontFenceDepth = 0.24f;

    /// <summary>Widens the farm, but never beyond what can be seen of it.</summary>
    public void GroundSizeUp(int size)
    {
        var farm = Data.Contents.Context;
        farm.StageGroundSize = Math.Min(farm.StageGroundSize + size, farm.StageGroundSizeMax);
        if (!Data.Contents.IsAvailableGroundSizeup())
            Player.Statistics.Set(EStatisticsType.GroundSizeUpComplete, 1);
        UI.Refresh();
    }

    /// <summary>Gems for the next widening; 0 when there is none.</summary>
    public int GetGroundSizeUpCost() =>
        Data.MasterData.DefaultBuildingEnv.FenceCosts.GetValueOrDefault(Data.Contents.Context.StageGroundSize);

    public void TryGroundSizeUpWithGem()
    {
        if (!Data.Contents.IsAvailableGroundSizeup())
        {
            UI.NpcNoti.NoPossibleFarmGroundExpand();
            return;
        }
        if (!PlayerInventory.ConsumeItem(EItemType.Gem, GetGroundSizeUpCost()))
        {
            UI.NpcNoti.NotEnoughGem();
            return;
        }
        Managers.Sound.PlayUI("Purchase", 0.5f);
        GroundSizeUp(BoughtWidth);
    }

    /// <summary>One row behind the yard and one in front of it, from the middle to both sides.</summary>
    public void CreateFence()
    {
        if (!Data.MasterData.PropData.TryGetBuildingData(EBuildingType.Fence, 1, out var fence))
            return;
        for (var way = 0f; way < GORoot.ReferenceWorldWidthH; way += FenceStep)
        {
            var x = FirstFence + FenceStep * way;
            foreach (var y in new[] { GORoot.ReferenceWorldHeightH, -FrontFenceDepth - GORoot.ReferenceWorldHeightH })
            {
                Presenter.Creator.Create(fence, 1, new Vector2(x, y), clampPositionInMap: false);
                Presenter.Creator.Create(fence, 1, new Vector2(-x, y), clampPositionInMap: false);
            }
        }
    }

    public void RemoveAllFence()
    {
        foreach (var building in Data.Props.GetPropsOfType<StagePropBuilding>().ToArray())
        {
            if (building.BuildingType == EBuildingType.Fence)
                building.Despawn();
        }
    }
}
