using System.Diagnostics.CodeAnalysis;

namespace SlimeFarm;

/// <summary>What grows on one field and how far it is, and what the field has in store: luck with water, a buff, wild slimes.</summary>
public sealed partial class Data_FarmField : Data_BuildingBase
{
    public const int MAX_PRAYING_SLIMES = 1;

    /// <summary>So long must a field lie idle before somebody prays for it.</summary>
    const float PatienceOfSlimes = 30;

    /// <summary>The bonus for planting with a plan counts in sevens and tens, and looks back on fewer crops than remain.</summary>
    const int Cycle = 70, Remembered = 20;

    const string Replot = "Replot";

    /// <summary>Guid of the buff on the present crop and on what is planted after it by itself.</summary>
    [Saved]
    string _currentBuffId = "";

    /// <summary>After every change of growth, crop or watering.</summary>
    public event Action<Data_FarmField>? OnUpdate;

    /// <summary>A planting has taken the offer of the day; tells the guid of the buff.</summary>
    public event Action<Data_FarmField, string>? OnBuffApplied;

    /// <summary>Empty when nothing is planted.</summary>
    public string CropGuid { get; set; } = "";

    /// <summary>One entry for each plot. 1 is ripe; watering can push a plot beyond that.</summary>
    public List<float> Progress { get; set; } = [];

    public bool IsWatered { get; set; }

    /// <summary>Game seconds without a crop since the last harvest.</summary>
    public float EmptyDuration { get; set; }

    /// <summary>Game seconds for which the crop has been ripe.</summary>
    public float DoneDuration { get; set; }

    /// <summary>Fills with every ripe crop; from 1 on the harvest may bring a wild slime.</summary>
    public float SlimeAppearanceRatio { get; set; } = 0.5f;

    /// <summary>So many more harvests come by themselves.</summary>
    public int AutomateRemains { get; set; }

    /// <summary>The crops that were planted here, the oldest first. Those of long ago are forgotten in whole cycles.</summary>
    public List<EItemType> HistoryPlotType { get; set; } = [];

    /// <summary>The offer of the day.</summary>
    public Data_FarmFieldBuff TodayBuff { get; set; } = new();

    [NotSaved]
    public int PrayingSlimeCount { get; private set; }

    public bool IsDone => IsActive() && Progress.Average() >= 1;

    /// <summary>A ripe crop has no use for water, even if it never got any.</summary>
    public bool IsThirsty => IsActive() && !IsDone && !IsWatered;

    public BuffData? CurrentBuffData => FindBuff(_currentBuffId);

    public bool IsEmpty() => string.IsNullOrEmpty(CropGuid) || Progress.Count == 0;

    public bool IsActive() => !IsEmpty();

    public bool TryGetCropData([NotNullWhen(true)] out CropData? data) =>
        Services.Get<MasterData>().CropData.TryGetData(CropGuid, out data);

    /// <summary>What the field would give for this crop today; nothing as long as an earlier gift lasts.</summary>
    public BuffData? GetOffer(CropData crop) => CurrentBuffData == null && TodayBuff.IsFor(crop) ? FindBuff(TodayBuff.BuffId) : null;

    /// <summary>Plants a crop on so many plots, instead of whatever grew there.</summary>
    public void SetCrop(CropData data, int count)
    {
        CropGuid = data?.guid ?? throw new NullReferenceException("crop data is null");
        Progress = [.. Enumerable.Repeat(0f, count)];
        if (AutomateRemains < 1 && TodayBuff.IsFor(data))
            TakeTodayBuff();
        HistoryPlotType.Add(data.ItemType);
        HistoryPlotType.RemoveRange(0, Math.Max(0, HistoryPlotType.Count - Remembered) / Cycle * Cycle);
        OnUpdate?.Invoke(this);
    }

    /// <summary>What the whole field yields; nothing when its crop is unknown.</summary>
    public (EItemType Type, int Count) GetGrowResult() =>
        TryGetCropData(out var crop) ? (crop.GrowResult, crop.GrowResultCount * Progress.Count) : default;

    /// <summary>The harvest is in. A buff stays for the crops that are still to come by themselves.</summary>
    public void Clear()
    {
        CropGuid = "";
        Progress = [];
        IsWatered = false;
        (EmptyDuration, DoneDuration) = (0, 0);
        if (AutomateRemains < 1)
            _currentBuffId = "";
        OnUpdate?.Invoke(this);
    }

    public void EmptyProgress(float delta) => EmptyDuration += delta;

    public void DoneProgress(float delta) => DoneDuration += delta;

    public void UseAutomateRemains()
    {
        AutomateRemains = Math.Max(0, AutomateRemains - 1);
        if (AutomateRemains == 0)
            _currentBuffId = "";
    }

    /// <summary>A slime kneels down at the field; false when another one does already.</summary>
    public bool TryRegisterPrayingSlime()
    {
        if (PrayingSlimeCount >= MAX_PRAYING_SLIMES)
            return false;
        PrayingSlimeCount++;
        return true;
    }

    public void UnregisterPrayingSlime() => PrayingSlimeCount = Math.Max(0, PrayingSlimeCount - 1);

    public bool CanAcceptPraying() =>
        PrayingSlimeCount < MAX_PRAYING_SLIMES
        && ((IsEmpty() && EmptyDuration > PatienceOfSlimes) || (IsDone && DoneDuration > PatienceOfSlimes));

    public bool IsAvailableSlimeAppearance() => SlimeAppearanceRatio >= 1;

    /// <summary>A wild slime comes; what the meter holds beyond that counts for the next one.</summary>
    public void ResetSlimeAppearance() => SlimeAppearanceRatio = Math.Clamp(SlimeAppearanceRatio - 1, 0, 2);

    static BuffData? FindBuff(string guid) =>
        Services.Get<MasterData>().TryGetDataByGuid<BuffData>(guid, out var buff) ? buff : null;

    void TakeTodayBuff()
    {
        _currentBuffId = TodayBuff.BuffId;
        if (CurrentBuffData?.TrygetContentModifier(Replot, out var harvests) == true)
            AutomateRemains = (int)harvests;
        TodayBuff.Clear();
        OnBuffApplied?.Invoke(this, _currentBuffId);
    }
}
