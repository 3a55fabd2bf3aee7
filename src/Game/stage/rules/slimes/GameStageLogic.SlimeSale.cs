namespace SlimeFarm;

/// <summary>How slimes go: sold, or on their own.</summary>
public sealed partial class GameStageLogic
{
    const string GoingLock = nameof(TrySlimeLeave);

    /// <summary>Calling a slime back costs so many times what it was worth.</summary>
    const int PriceOfReturn = 10;

    /// <summary>Gives up everything that an object has claimed.</summary>
    public void ClearReserveBy(StageObjectBase obj)
    {
        IEnumerable<StageObjectBase> claimable =
            [.. Data.Props.GetPropsOfType<StagePropFood>(), .. Data.Props.GetPropsOfType<StagePropBuilding>(), .. Data.Actors.GetAll()];
        foreach (var thing in claimable)
            thing.ClearReserveSafe(obj);
    }

    /// <summary>Pays for a slime, with the gems in its pockets; false for one that is going already.</summary>
    /// <param name="slime">Who goes.</param>
    /// <param name="showEffect">It waves goodbye.</param>
    /// <param name="saveInSlimeLeavedController">The player may call it back.</param>
    public bool TrySlimeSell(StageActor_Slime slime, bool showEffect, bool saveInSlimeLeavedController = false)
    {
        if (!slime.IsValid || slime.Hold == EHold.Going)
            return false;
        Managers.Cursor.BlockGlobalClick(true, slime);
        try
        {
            TakeLeave(slime);
            slime.FSMBehavior.Enter(EBehaviorType.Idle);
            Managers.Sound.PlayUI("Sell", 0.5f);
            if (showEffect)
            {
                Tween.Delay(Presenter, 1, () => Managers.Sound.PlaySFX("SlimeSell", 0.1f));
                Effect.ShowSellEffect(slime, () => FinishSale(slime, saveInSlimeLeavedController));
            }
            else
                FinishSale(slime, saveInSlimeLeavedController);
            return true;
        }
        catch (Exception e)
        {
            Log.Exception(e, $"Selling {slime.ObjectName} failed");
            Managers.Cursor.BlockGlobalClick(false, slime);
            return false;
        }
    }

    /// <summary>A slime that has had enough walks out through the nearest fence.</summary>
    public void TrySlimeLeave(StageActor_Slime slime)
    {
        if (IsGoing(slime))
            return;
        TakeLeave(slime);
        slime.Interaction.HideEmoji();
        Effect.ShowNotiBox(slime, GameLocalization.GetNpcNoti($"LeaveSlimeComplete{Rng.Shared.Range(0, 5)}"));
        var exit = FindNearestExit(slime.GetLocalPosition());
        var speed = slime.SlimeData.BehaviorSpeed.TryGetValue(EBehaviorType.Move, out var own) ? own : slime.GetSpeedByBehaviorType();
        var seconds = slime.GetSideDistance(exit) / speed;
        slime.Viewer.LookAtForLocalPosition(exit);
        slime.Animator.Play(AnimNamesHash.Move);
        Sequence.For(slime)
            .Append(Tween.MoveX(slime.Transform, exit.X, seconds).Ease(Ease.Linear))
            .Join(Tween.MoveY(slime.Transform, slime.GetGroundBelow().Y, HopOffSeconds))
            .Append(Tween.To(slime.Viewer.Renderer, static r => r.Tint, Color.Clear, 1, static (r, tint) => r.Tint = tint))
            .Call(() => CompleteLeave(slime));
    }

    /// <summary>It is gone, and may be called back. So is one that was saved on its way out.</summary>
    public void CompleteLeave(StageActor_Slime slime)
    {
        var price = slime.GetPriceSellByGem();
        slime.Despawn();
        Remember(slime, price);
        Player.Statistics.AddSlimesLeaved(1);
    }

    /// <summary>Sold, gone, or on its way to the fence.</summary>
    bool IsGoing(StageActor_Slime slime) => !Data.Actors.IsInActorList(slime) || slime.Hold == EHold.Going;

    void TakeLeave(StageActor_Slime slime)
    {
        GiveSeatBack(slime.InstanceID);
        ClearReserveBy(slime);
        slime.TakeOver(GoingLock, EHold.Going);
    }

    void FinishSale(StageActor_Slime slime, bool mayReturn)
    {
        var (place, price) = (slime.GetLocalPosition(), GetProceeds(slime));
        Bungalows.GetInstanceData(slime.Context.BungalowInstanceId)?.UnSeat(slime.InstanceID);
        slime.Despawn();
        if (mayReturn)
            Remember(slime, price);
        DropGems(price, place);
        Managers.Cursor.BlockGlobalClick(false, slime);
        UI.Refresh();
    }

    void Remember(StageActor_Slime slime, int price) => Data.Contents.Context.SlimeLeavedController.Insert(
        slime, PriceOfReturn * price, Player.Statistics.Get(EStatisticsType.TotalPlayTimeSeconds));

    Vector2 FindNearestExit(Vector2 from) =>
        Data.Props.GetPropsOfType<StagePropBuilding>()
            .Where(static building => building.BuildingType == EBuildingType.Fence)
            .Select(static fence => fence.GetLocalPosition())
            .DefaultIfEmpty(new Vector2(MathF.CopySign(HalfGround, from.X), 0))
            .MinBy(fence => Vector2.Distance(fence, from));
}
