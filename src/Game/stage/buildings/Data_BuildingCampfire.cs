namespace SlimeFarm;

/// <summary>A fire: burning or out, and what of its wood is paid for.</summary>
public sealed class Data_BuildingCampfire : Data_BuildingBase
{
    public enum ECampfireState { Inactive, Active }

    /// <summary>What it does to those who sleep beside it.</summary>
    public string BuffDataGuid { get; set; } = "";

    public ECampfireState CampfireState { get; set; }

    /// <summary>Game seconds since it was lit.</summary>
    public float ActiveElapsedTime { get; set; }

    /// <summary>The part of them that is paid for.</summary>
    public float PaidElapsedTime { get; set; }

    [NotSaved]
    public BuffData? CachedBuffData { get; set; }

    public bool IsBurning => CampfireState == ECampfireState.Active;

    public void Set(ECampfireState state) => (CampfireState, ActiveElapsedTime, PaidElapsedTime) = (state, 0, 0);
}
