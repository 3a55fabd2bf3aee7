namespace SlimeFarm;

/// <summary>Slimes go to bed in the bungalow and come back; further beds can be bought.</summary>
public sealed partial class GameStageLogic
{
    const string DoorLock = nameof(TrySlimeArchiveToBungalow);
    const float IntoBedSeconds = 0.7f, SizeAtDoor = 0.8f, NextToDoor = 0.2f, GoodNightSeconds = 4;

    Data_BuildingSlimeBungalowController Bungalows => Data.Contents.Context.SlimeBungalowController;

    /// <summary>Sends a slime to bed, or tells the player why it can't go.</summary>
    public bool TrySendToBungalow(StageActor_Slime slime)
    {
        if (!TryFindStanding(EBuildingType.SlimeBungalow, UI.NpcNoti.NeedBuilding_Bungalow, out var bungalow))
            return false;
        if (Bungalows.GetOrAddInstanceData(bungalow.InstanceID)?.HasEmptySeat() != true)
        {
            UI.NpcNoti.NeedBungalowSeat();
            return false;
        }
        if (slime.IsWaitForLeave)
        {
            UI.NpcNoti.TooSadToRest();
            return false;
        }
        if (slime.BehaviorAI.IsBehaviorLocked)
        {
            UI.NpcNoti.DontTouchRightNow();
            return false;
        }
        slime.BehaviorAI.RunCommand(EBehaviorType.VisitToBungalow, 0, clearQueuedCommands: true);
        UI.NpcNoti.SendSlimeToBungalow();
        return true;
    }

    /// <summary>Lets a slime jump through the door of the bungalow; false when it has no time or no bed is free.</summary>
    public bool TrySlimeArchiveToBungalow(StageActor_Slime slime)
    {
        if (slime.Context.IsInBungalow || slime.BehaviorAI.IsBehaviorLocked || slime.IsWaitForLeave
            || Data.Props.FindStanding(EBuildingType.SlimeBungalow) is not { } bungalow
            || Bungalows.GetOrAddInstanceData(bungalow.InstanceID)?.Seat(slime.InstanceID) != true)
            return false;
        slime.TakeOver(DoorLock);
        var entrance = bungalow.Get<StagePropBuilding_SlimeBungalow>()?.Door ?? bungalow.Transform;
        var door = slime.RootTransform.ToLocal(entrance.Position);
        slime.Viewer.LookAtForLocalPosition(door);
        Tween.Scale(slime.Transform, SizeAtDoor, IntoBedSeconds);
        Tween.Jump(slime.Transform, door, Rng.Shared.Range(0.05f, 0.15f), IntoBedSeconds).Ease(Ease.OutCubic)
            .OnEnd(() => CompleteSlimeArchiveAnimation(slime, bungalow));
        return true;
    }

    /// <summary>Brings a slime back to the farm, if there is room for it.</summary>
    public bool TrySlimeTakeOutFromBungalow(StageActor_Slime slime)
    {
        if (!slime.Context.IsInBungalow)
            return false;
        if (!IsTakingNewActiveSlimeAvailable())
        {
            UI.NpcNoti.NeedActiveSlimeSeat();
            return false;
        }
        Bungalows.GetInstanceData(slime.Context.BungalowInstanceId)?.UnSeat(slime.InstanceID); // without a bed it may leave as well
        slime.TakeOutFromBungalow();
        if (Data.Props.TryGetFirst(EBuildingType.SlimeBungalow, out var bungalow))
            slime.SetWorldPosition(slime.NavAgent.NavMap.Clamp(bungalow.GetWorldPosition().OffsetX(-NextToDoor, NextToDoor)));
        Effect.ShowSlimeJumpIntoTheWorld(slime);
        Effect.ShowTakeOutFromBungalow(slime);
        return true;
    }

    /// <summary>Gems for the next bed; 0 when the content has no price for it.</summary>
    public int GetNextSlimeBungalowSeatCost(Data_BuildingSlimeBungalow context) =>
        Data.MasterData.DefaultBuildingEnv.BungalowSeatCosts.GetValueOrDefault(context.SeatCount + 1);

    /// <summary>Asks the player, and sells him another bed.</summary>
    public async Task TryBungalowAddSlot()
    {
        if (!Data.Props.TryGetFirst(EBuildingType.SlimeBungalow, out var building)
            || Bungalows.GetOrAddInstanceData(building.InstanceID) is not { } bungalow)
            return;
        if (!bungalow.IsAvailableToBuyNewSlimeSeat())
        {
            UI.NpcNoti.NoPossibleBuyMore();
            return;
        }
        var cost = GetNextSlimeBungalowSeatCost(bungalow);
        if (cost <= 0)
            return;
        var question = GetPriceQuestion("BungalowAddSlotQuestion", cost);
        await AskAndBuy(bungalow, question, cost, () => GetNextSlimeBungalowSeatCost(bungalow) == cost, bungalow.AddNewSeat);
    }

    /// <summary>However its jump has ended: a slime that was lifted, sold or upset in the air leaves its bed to others.</summary>
    void CompleteSlimeArchiveAnimation(StageActor_Slime slime, StagePropBuilding bungalow)
    {
        if (slime.IsAlive())
            slime.Transform.LocalScale = Vector2.One;
        if (slime.LetGo(DoorLock) && slime.ArchiveToBungalow(bungalow.InstanceID))
        {
            slime.CommandRunner.Clear();
            ClearReserveBy(slime); // a dish that it was served is for others now
            Effect.ShowArchiveToBungalow(slime);
            Effect.ShowBuildingTouchEffect(bungalow);
            bungalow.Get<StagePropBuilding_SlimeBungalow>()?.FeelIcon.ShowSleep(GoodNightSeconds);
            UI.Refresh();
            return;
        }
        Bungalows.GetInstanceData(bungalow.InstanceID)?.UnSeat(slime.InstanceID);
    }
}
