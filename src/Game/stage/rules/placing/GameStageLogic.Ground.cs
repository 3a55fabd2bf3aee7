namespace SlimeFarm;

/// <summary>The width of the farm, and the fences around it.</summary>
public sealed partial class GameStageLogic
{
    const int BoughtWidth = 2;
    const float PostSeconds = 0.35f;

    readonly List<StageObjectRoot> _orderedFences = [];

    public void GroundSizeUp(int size)
    {
        var farm = Data.Contents.Context;
        farm.StageGroundSize += size;
        if (!Data.Contents.IsAvailableGroundSizeup())
            Player.Statistics.Set(EStatisticsType.GroundSizeUpComplete, 1);
        RemoveAllFence();
        CreateFence(rises: true);
        Presenter.NavManager.UpdateNavPolygon();
        View.ShowGround(farm.StageGroundSize, atOnce: false);
        UI.Refresh();
    }

    /// <summary>Gems for the next widening; 0 when there is none.</summary>
    public int GetGroundSizeUpCost() =>
        Data.MasterData.DefaultBuildingEnv.FenceCosts.GetValueOrDefault(Data.Contents.Context.StageGroundSize);

    /// <param name="post">The end of the yard on which the player has clicked, if he did.</param>
    public void TryGroundSizeUpWithGem(StagePropBuilding? post = null)
    {
        if (!Data.Contents.IsAvailableGroundSizeup())
        {
            UI.NpcNoti.NoPossibleFarmGroundExpand();
            return;
        }
        var size = Data.Contents.Context.StageGroundSize;
        if (!Data.MasterData.DefaultBuildingEnv.FenceCosts.TryGetValue(size, out var price))
        {
            Log.Error($"There is no price for widening a ground of {size}.");
            return;
        }
        if (!TryPay(price))
            return;
        Managers.Sound.PlayUI("Purchase", 0.5f);
        if (post != null)
            Effect.ShowGemConsumeTextWithGem(post, price);
        GroundSizeUp(BoughtWidth);
    }

    /// <summary>Marks both ends of the ground: the land behind the posts is for sale, until there is none left.</summary>
    /// <param name="rises">They come out of the ground before the player's eyes.</param>
    public void CreateFence(bool rises = false)
    {
        if (!Data.MasterData.PropData.TryGetBuildingData(EBuildingType.Fence, 1, out var fence))
            return;
        PutFence(fence, isRight: false, rises).Forget("Putting up the left fence");
        PutFence(fence, isRight: true, rises).Forget("Putting up the right fence");
    }

    /// <summary>Also those that are only ordered so far.</summary>
    public void RemoveAllFence()
    {
        foreach (var root in _orderedFences.Where(static root => root.IsComing))
            root.Despawn();
        _orderedFences.Clear();
        foreach (var building in Data.Props.GetPropsOfType<StagePropBuilding>().ToArray())
        {
            if (building.BuildingType == EBuildingType.Fence)
                building.Despawn();
        }
    }

    /// <summary>
    /// A save holds the widest ground of its version. A large farm from then gets all the new land: its slimes need the room. Nobody
    /// loses what he has bought.
    /// </summary>
    void CatchUpWithWiderGround()
    {
        const int largeHouse = 4;
        var (farm, level) = (Data.Contents.Context, CurrentStage.GetLevel());
        var widest = Data.MasterData.StageDefinitionData.Current.GroundSizeMax + GetLandWithHouse(level);
        if (farm.StageGroundSizeMax < widest && level >= largeHouse)
            farm.StageGroundSize += widest - farm.StageGroundSizeMax;
        farm.StageGroundSizeMax = Math.Max(farm.StageGroundSize, widest);
        View.ShowGround(farm.StageGroundSize, atOnce: true);
    }

    async Task PutFence(BuildingData fence, bool isRight, bool rises)
    {
        var place = new Vector2(isRight ? HalfGround : -HalfGround, 0);
        var roots = Presenter.Creator.Create(fence, 1, place, clampPositionInMap: false);
        _orderedFences.AddRange(roots);
        if (await roots.WaitForFirst<StagePropBuilding>(StageToken) is not { } post)
            return;
        if (!Data.Contents.IsAvailableGroundSizeup())
            post.Viewer.SetSprite("Ground", "fence-end");
        post.Viewer.SetDirection(!isRight); // the rails come from the middle
        if (!rises)
            return;
        Effect.ShowSlimeGetNew(post);
        post.Transform.LocalScale = new Vector2(1, 0);
        Tween.Scale(post.Transform, 1, PostSeconds).Ease(Ease.OutBack);
    }
}
