namespace SlimeFarm;

/// <summary>An order in the kitchen: one dish, cooked so many times.</summary>
public sealed class CookingSlot
{
    float _pace = 1;

    /// <summary>The kitchen has looked after the order, whether it got on or not.</summary>
    public event Action<CookingSlot>? OnProgress;

    /// <summary>Some cookings are done; tells how many pieces they gave.</summary>
    public event Action<CookingSlot, int>? OnItemCompleted;

    /// <summary>0.5 cooks half as fast again.</summary>
    public float CookSpeedUpRatio { get; set; }

    /// <summary>Chance of one more piece whenever something is done.</summary>
    public float DubbleProduceRatio { get; set; }

    public string FoodGuid { get; set; } = "";

    public EItemType ItemType { get; set; }

    /// <summary>Ordered cookings.</summary>
    public int RequestItemCount { get; set; }

    /// <summary>Finished cookings.</summary>
    public int CompleteItemCount { get; set; }

    /// <summary>Of the whole order, from 0 to 1.</summary>
    public float Progress { get; set; }

    /// <summary>Of a single cooking.</summary>
    public float ProgressPerSecond { get; set; }

    /// <summary>Pieces that one cooking gives.</summary>
    public int CookingCount { get; set; }

    /// <summary>For the whole order.</summary>
    public Dictionary<EItemType, int> NeedMaterials { get; set; } = [];

    /// <summary>What the kitchen has taken so far.</summary>
    public Dictionary<EItemType, int> UsedMaterials { get; set; } = [];

    /// <summary>Whose store the ingredients come from.</summary>
    public int InstanceIDForMaterials { get; set; }

    /// <summary>Whose store the dishes go to.</summary>
    public int InstanceIDForCooking { get; set; }

    /// <summary>Its turn has come.</summary>
    public bool IsStarted { get; set; }

    /// <summary>Seconds for the whole order while the kitchen works at full speed.</summary>
    public float TotalCookingDuration => RequestItemCount / ProgressPerSecond / (CookSpeedUpRatio + 1);

    /// <summary>Seconds that are left, as fast as the kitchen works at this time of the day.</summary>
    public int RemainTime => (int)(TotalCookingDuration * (1 - Progress) / _pace);

    /// <summary>Nobody hears of a cleared order any more.</summary>
    public void Clear()
    {
        (FoodGuid, ItemType, IsStarted) = ("", EItemType.None, false);
        Progress = ProgressPerSecond = 0;
        InstanceIDForMaterials = InstanceIDForCooking = RequestItemCount = CompleteItemCount = CookingCount = 0;
        NeedMaterials.Clear();
        UsedMaterials.Clear();
        (OnProgress, OnItemCompleted) = (null, null);
    }

    public bool IsCooking() => FoodGuid.Length > 0 && IsStarted && Progress < 1;

    public bool IsDone() => IsStarted && Progress >= 1;

    public bool IsWaitForMaterials()
    {
        foreach (var (material, used) in UsedMaterials)
        {
            if (used < NeedMaterials.GetValueOrDefault(material))
                return IsCooking();
        }
        return false;
    }

    /// <summary>Takes each ingredient that is missing, if there is enough of it for the whole order.</summary>
    public void TakeMaterials(GameItemInventory store)
    {
        foreach (var (type, need) in NeedMaterials)
        {
            var missing = need - UsedMaterials.GetValueOrDefault(type);
            if (missing > 0 && store.ConsumeItem(type, missing))
                UsedMaterials[type] = need;
        }
    }

    /// <summary>Cooks for a while, unless something is missing.</summary>
    public void ProgressCooking(float delta)
    {
        IsStarted = true;
        _pace = delta;
        if (!IsWaitForMaterials())
            Progress = Math.Min(Progress + ProgressPerSecond / RequestItemCount * delta * (CookSpeedUpRatio + 1), 1);
        var before = CompleteItemCount;
        CompleteItemCount = (int)(Progress * RequestItemCount);
        if (CompleteItemCount > before)
            OnItemCompleted?.Invoke(this, (CompleteItemCount - before) * CookingCount);
        OnProgress?.Invoke(this);
    }
}
