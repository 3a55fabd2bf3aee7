namespace SlimeFarm;

/// <summary>How a crop gets on: by itself, and faster with water.</summary>
public sealed partial class Data_FarmField
{
    const string GrowingSpeedUp = "GrowingSpeedUp";
    const float WeakestWatering = 0.05f, StrongestWatering = 0.3f;
    const float LuckPerWatering = 0.001f, LuckAfterJackpot = -0.003f;

    /// <summary>How much of a crop's charm wild slimes feel, by farm level: while there is room for them, and on a full farm.</summary>
    static readonly (float Room, float Full)[] Charm = [(1, 0.7f), (0.95f, 0.6f), (0.9f, 0.5f), (0.85f, 0.4f), (0.8f, 0.3f)];

    /// <summary>Chance that the next watering ripens the field at once.</summary>
    [Saved]
    float JackpotWateringChance;

    /// <summary>A watering went so well that it is worth a word; tells by how much the plots have grown.</summary>
    public event Action<Data_FarmField, float>? OnWateringGreatSuccess;

    /// <summary>Lets the crop grow, the most backward plot first.</summary>
    /// <param name="deltaTime">Game seconds, more or less of them by the time of day.</param>
    /// <param name="farmLevel">Wild slimes get choosier with it.</param>
    /// <param name="isTakingNewActiveSlimeAvailable">The farm has room for another slime.</param>
    public void GrowUp(float deltaTime, int farmLevel, bool isTakingNewActiveSlimeAvailable)
    {
        if (!TryGetCropData(out var crop))
            return;
        var wasDone = IsDone;
        SpreadGrowth(crop.GrowRatePerSecond * GetSpeedUp(CurrentBuffData) * deltaTime);
        if (!wasDone && IsDone)
        {
            if (farmLevel > 0 && farmLevel <= Charm.Length)
            {
                var (room, full) = Charm[farmLevel - 1];
                SlimeAppearanceRatio += crop.SlimeAppearanceRatio * (isTakingNewActiveSlimeAvailable ? room : full);
            }
            PublishGrowUpComplete();
        }
        OnUpdate?.Invoke(this);
    }

    /// <summary>How much faster than elsewhere a crop will grow here.</summary>
    public float GetSpeedUp(CropData crop) => GetSpeedUp(CurrentBuffData ?? GetOffer(crop));

    /// <summary>Waters the crop; once is enough. With much luck it is ripe at once.</summary>
    public void Watering(int farmLevel)
    {
        if (IsEmpty() || IsWatered)
            return;
        var (addition, greatSuccess) = GetWateringPower(farmLevel);
        var boost = Rng.Shared.Range(WeakestWatering, StrongestWatering) + addition;
        if (JackpotWateringChance > Rng.Shared.Value)
            (JackpotWateringChance, boost) = (LuckAfterJackpot, 1);
        for (var i = 0; i < Progress.Count; i++)
            Progress[i] += boost;
        IsWatered = true;
        JackpotWateringChance = Math.Clamp(JackpotWateringChance + LuckPerWatering, 0, farmLevel <= 2 ? 0.05f : 0.03f);
        OnUpdate?.Invoke(this);
        if (boost > greatSuccess)
            OnWateringGreatSuccess?.Invoke(this, boost);
    }

    /// <summary>What a watering adds to its luck, and from where on it counts as a great one. Beginners get more.</summary>
    static (float Addition, float GreatSuccess) GetWateringPower(int farmLevel) => farmLevel switch
    {
        1 => (0.18f, 0.32f),
        2 => (0.12f, 0.3f),
        3 => (0.06f, 0.28f),
        _ => (0, 0.26f),
    };

    static float GetSpeedUp(BuffData? buff) =>
        buff?.TrygetContentModifier(GrowingSpeedUp, out var factor) == true ? Math.Max(1, factor) : 1;

    void SpreadGrowth(float amount)
    {
        while (amount > 0 && FindMostBackward() is >= 0 and var plot)
        {
            var step = Math.Min(amount, 1 - Progress[plot]);
            Progress[plot] = Math.Min(Progress[plot] + step, 1);
            amount -= step;
        }
    }

    /// <summary>The first of the lowest plots; -1 when all are ripe.</summary>
    int FindMostBackward()
    {
        var found = -1;
        for (var i = 0; i < Progress.Count; i++)
        {
            if (Progress[i] < 1 && (found < 0 || Progress[i] < Progress[found]))
                found = i;
        }
        return found;
    }

    void PublishGrowUpComplete() => TutorialBusRouter.Current?.Publish(
        new TutorialEvent(TutorialEventType.FarmField_GrowUpComplete, nameof(EBuildingType.FarmField), CropGuid));
}
