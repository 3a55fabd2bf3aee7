namespace SlimeFarm;

/// <summary>A building with a seat: tells whether it is free, how long its guest still stays, and sends the guest off in time.</summary>
/// <param name="invitation">Key of what is said of a free seat.</param>
public abstract class StagePropBuilding_Seat<T>(string invitation) : StagePropBuilding_Buff<T>, IStorageValidatable
    where T : Data_BuildingSeat, new()
{
    public required UIWorldNote Text_NextBuffDesc { get; init; }

    /// <summary>Game seconds that the guest still has.</summary>
    public float RemainTime => InstanceData?.SlimeElapsedTime ?? 0;

    public bool CanBeMoved => InstanceData is not { SlimeId: not 0 };

    public bool IsSeatable() => InstanceData is { SlimeId: 0 };

    public bool CanBeStored(out string reason)
    {
        reason = CanBeMoved ? "" : GameLocalization.GetProp_Building("StoreRefusedSeat");
        return CanBeMoved;
    }

    /// <summary>Also puts a slime back that is already there.</summary>
    protected abstract bool TryUse(GameStageLogic logic, int slimeId);

    protected abstract bool TryTakeOff(GameStageLogic logic, int slimeId);

    protected override void OnBound(T data)
    {
        if (data.SlimeId != 0)
            TryUse(Stage.Logic, data.SlimeId);
    }

    protected override void Hover(bool isHovered)
    {
        Text_NextBuffDesc.Text = IsSeatable() ? GameLocalization.GetProp_Building(invitation) : GetCountdown();
        Text_NextBuffDesc.Show(isHovered);
    }

    protected override void OnBuffUpdated(T data)
    {
        if (Text_NextBuffDesc.IsShown)
            Text_NextBuffDesc.Text = GetCountdown();
        if (data is { SlimeId: not 0, SlimeElapsedTime: <= 0 })
            TryTakeOff(Stage.Logic, data.SlimeId);
    }

    string GetCountdown() => IsSeatable() ? "" : GameLocalization.GetProp_Building(
        "SeatFreeIn", new TextArgs { ["time"] = TimeUtils.GetRemainTimeString((int)MathF.Ceiling(RemainTime)) });
}
