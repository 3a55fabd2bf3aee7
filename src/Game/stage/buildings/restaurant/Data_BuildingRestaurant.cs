namespace SlimeFarm;

/// <summary>A kitchen with its orders. The first ones are cooked, the others wait for their turn.</summary>
public sealed class Data_BuildingRestaurant : Data_BuildingBase
{
    bool _isCooking;

    /// <summary>An order has come or gone.</summary>
    public event Action? OnCookingSlotUpdated;

    /// <summary>Some cookings of an order are done; tells how many pieces they gave.</summary>
    public event Action<CookingSlot, int>? OnItemCompleted;

    /// <summary>The stove is lit, or has gone out.</summary>
    public event Action<bool>? OnCookingStateChanged;

    /// <summary>In the order in which they were placed.</summary>
    public List<CookingSlot> CookingSlotsList { get; set; } = [];

    /// <summary>So many orders are cooked at the same time.</summary>
    [NotSaved]
    public int MaxCookingSlots { get; set; } = 1;

    /// <summary>Places an order. What the store has for it is taken at once.</summary>
    public CookingSlot AddNewCooking(
        FoodData data, int makeCount, int instanceIDForCooking, int instansIDForMaterials, float cookSpeedUpRatio, float dubbleProduceRatio,
        GameItemInventory materials)
    {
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
        slot.TakeMaterials(materials);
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

    public void OnTickSec_ForSlowUpdate(float delta)
    {
        foreach (var slot in CookingSlotsList.Take(MaxCookingSlots).ToArray())
            Cook(slot, delta);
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
            CancelCooking(slot);
            return;
        }
        var before = slot.CompleteItemCount;
        slot.ProgressCooking(delta);
        if (slot.CompleteItemCount > before)
            OnItemCompleted?.Invoke(slot, (slot.CompleteItemCount - before) * slot.CookingCount);
    }
}
