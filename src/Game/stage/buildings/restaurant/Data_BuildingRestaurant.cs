namespace SlimeFarm;

/// <summary>A kitchen with its orders. The first ones are cooked, the others wait for their turn.</summary>
public sealed class Data_BuildingRestaurant : Data_BuildingBase
{
    public const int MostCookingSlots = 3;

    bool _isCooking;

    /// <summary>An order has come or gone.</summary>
    public event Action? OnCookingSlotUpdated;

    public event Action<CookingSlot>? OnCookingBegin;

    public event Action<CookingSlot>? OnCookingFinish;

    /// <summary>It is an order's turn, but it lacks ingredients.</summary>
    public event Action<CookingSlot>? OnCookingWaitForMaterials;

    /// <summary>The stove is lit, or has gone out.</summary>
    public event Action<bool>? OnCookingStateChanged;

    /// <summary>In the order in which they were placed.</summary>
    public List<CookingSlot> CookingSlotsList { get; set; } = [];

    /// <summary>So many orders are cooked at the same time.</summary>
    [NotSaved]
    public int MaxCookingSlots { get; private set; } = 1;

    /// <summary>Hears of the finished pieces of every order.</summary>
    [NotSaved]
    public Action<CookingSlot, int>? OnItemCompletedHandler { get; private set; }

    public void SetMaxCookingSlot(int count) => MaxCookingSlots = Math.Clamp(count, 1, MostCookingSlots);

    /// <summary>For the orders that are placed from now on.</summary>
    public void SetItemCompletedHandler(Action<CookingSlot, int> handler) => OnItemCompletedHandler = handler;

    /// <summary>Places an order behind the others.</summary>
    public CookingSlot AddNewCooking(
        FoodData data, int makeCount, int instanceIDForCooking, int instansIDForMaterials, float cookSpeedUpRatio, float dubbleProduceRatio,
        int multiCooking)
    {
        SetMaxCookingSlot(multiCooking);
        var slot = new CookingSlot
        {
            FoodGuid = data.guid,
            ItemType = data.ItemType,
            ProgressPerSecond = 1 / data.CookingTime,
            CookingCount = data.CookingCount,
            RequestItemCount = makeCount,
            NeedMaterials = data.CookingIngredients.ToDictionary(static need => need.Key, need => makeCount * need.Value),
            UsedMaterials = data.CookingIngredients.ToDictionary(static need => need.Key, static _ => 0),
            InstanceIDForCooking = instanceIDForCooking,
            InstanceIDForMaterials = instansIDForMaterials,
            CookSpeedUpRatio = cookSpeedUpRatio,
            DubbleProduceRatio = dubbleProduceRatio,
        };
        slot.OnItemCompleted += OnItemCompletedHandler;
        CookingSlotsList.Add(slot);
        OnCookingSlotUpdated?.Invoke();
        return slot;
    }

    /// <summary>False for an order that is not here any more.</summary>
    public bool CancelCooking(CookingSlot msgCookingSlot)
    {
        if (!CookingSlotsList.Remove(msgCookingSlot))
            return false;
        OnCookingSlotUpdated?.Invoke();
        return true;
    }

    public bool IsCooking() => CookingSlotsList.Exists(static slot => slot.IsCooking() && !slot.IsWaitForMaterials());

    /// <summary>Nothing is cooked, and others wait behind this order, because it lacks ingredients.</summary>
    public bool IsHeldUpBy(CookingSlot order) =>
        order.IsWaitForMaterials() && !IsCooking() && CookingSlotsList.Exists(static other => !other.IsStarted);

    /// <summary>The stove is looked after while orders queue too, or a busy kitchen would seem cold.</summary>
    public void OnTickSec_ForSlowUpdate(float delta)
    {
        var free = MaxCookingSlots;
        foreach (var slot in CookingSlotsList.Snapshot())
        {
            if (free-- > 0)
                Cook(slot, delta);
        }
        if (_isCooking == IsCooking())
            return;
        _isCooking = !_isCooking;
        OnCookingStateChanged?.Invoke(_isCooking);
    }

    /// <summary>A finished order can be seen for another second before it makes room for the next one.</summary>
    void Cook(CookingSlot slot, float delta)
    {
        if (slot.IsDone())
        {
            slot.Clear();
            CancelCooking(slot);
            return;
        }
        var before = slot.Progress;
        slot.ProgressCooking(delta);
        if (slot.IsWaitForMaterials())
            OnCookingWaitForMaterials?.Invoke(slot);
        if (before == 0 && slot.Progress > 0)
            OnCookingBegin?.Invoke(slot);
        if (slot.IsDone())
            OnCookingFinish?.Invoke(slot);
    }
}
