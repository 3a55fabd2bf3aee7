/*
 * Ties a building to the record of its one seat, where a SlimeId of 0 means free. Init, run
 * through OnStanding, fetches the record, seats a guest it already names and subscribes to
 * updates; these renew the countdown and take the guest off when its time is up. A subclass
 * supplies the controller and the two methods that seat and remove a slime.
 */
using System.Globalization;

namespace SlimeFarm;

/// <summary>A building with a seat: tells whether it is free, how long its guest still stays, and sends the guest off in time.</summary>
public abstract class StagePropBuilding_Seat<T> : StageObjectComponent, IStorageValidatable where T : Data_BuildingSeat, new()
{
    /// <summary>Key of what is said of a free seat.</summary>
    readonly string _invitation;

    Data_BuildingSeatControllerBase<T>? _controller;
    T? _instanceData;

    protected StagePropBuilding_Seat(string invitation) => _invitation = invitation;

    public required UIWorldNote Text_NextBuffDesc { get; init; }

    /// <summary>Game seconds that the guest still has.</summary>
    public float RemainTime => _instanceData?.SlimeElapsedTime ?? 0;

    /// <summary>
    /// Also true while there is no record. IsSeatable is false then, so the two are not
    /// interchangeable: a building without a record can be moved and stored, but not sat on.
    /// </summary>
    public bool CanBeMoved => _instanceData is not { SlimeId: not 0 };

    protected abstract Data_BuildingSeatControllerBase<T>? Controller { get; }

    public bool IsSeatable() => _instanceData is { SlimeId: 0 };

    public bool CanBeStored(out string reason)
    {
        reason = CanBeMoved ? "" : GameLocalization.GetProp_Building("StoreRefusedSeat");
        return CanBeMoved;
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        OnStanding(Init);
        OnHover(Hover);
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        Forget();
    }

    /// <summary>Also puts a slime back that is already there.</summary>
    protected abstract bool TryUse(GameStageLogic logic, int slimeId);

    protected abstract bool TryTakeOff(GameStageLogic logic, int slimeId);

    void Init()
    {
        // Keeps the subscription single if Init runs again, and releases a former controller.
        Forget();
        _controller = Controller;
        _instanceData = _controller?.GetOrAddInstanceData(BuildingProp.InstanceID);
        if (_controller == null || _instanceData == null)
            return;
        // Seating comes before the subscription, so an update raised while TryUse runs doesn't
        // reach OnBuffUpdated through it.
        if (_instanceData.SlimeId != 0)
            TryUse(Stage.Logic, _instanceData.SlimeId);
        _controller.OnBuffUpdated += OnBuffUpdated;
    }

    void Forget()
    {
        if (_controller != null)
            _controller.OnBuffUpdated -= OnBuffUpdated;
    }

    void Hover(bool isHovered)
    {
        // Without a record the seat doesn't count as free, so the countdown appears, and it reads
        // 0.
        Text_NextBuffDesc.Text = IsSeatable() ? GameLocalization.GetProp_Building(_invitation) : GetCountdown();
        Text_NextBuffDesc.Show(isHovered);
    }

    void OnBuffUpdated(T data)
    {
        if (data != _instanceData)
            return;
        Text_NextBuffDesc.Text = GetCountdown();
        // SlimeElapsedTime holds the time left, not the time spent: at 0.4 the text already reads
        // 0 but the guest stays, at 0 it is taken off. If that fails and the record keeps its
        // slime, the next update tries again.
        if (data is { SlimeId: not 0, SlimeElapsedTime: <= 0 })
            TryTakeOff(Stage.Logic, data.SlimeId);
    }

    /// <summary>
    /// Rounded to whole seconds with the same separators in every language: 1234.6 reads 1,235.
    /// </summary>
    string GetCountdown() => IsSeatable() ? "" : RemainTime.ToString("N0", CultureInfo.InvariantCulture);
}
