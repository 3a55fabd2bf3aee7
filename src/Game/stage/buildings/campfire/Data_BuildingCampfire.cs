namespace SlimeFarm;

/// <summary>A fire: burning or out, and what of its wood is paid for. It does good to those who sleep beside it.</summary>
public sealed class Data_BuildingCampfire : Data_BuildingWithBuff
{
    public enum ECampfireState { Inactive, Active }

    public ECampfireState CampfireState { get; set; }

    /// <summary>Game seconds since it was lit.</summary>
    public float ActiveElapsedTime { get; set; }

    /// <summary>The part of them that is paid for.</summary>
    public float PaidElapsedTime { get; set; }

    public bool IsBurning => CampfireState == ECampfireState.Active;

    public void Set(ECampfireState state) => (CampfireState, ActiveElapsedTime, PaidElapsedTime) = (state, 0, 0);
}
