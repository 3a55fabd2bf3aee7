namespace SlimeFarm;

/// <summary>A building's component that may need its building to stay where it is, because somebody uses it.</summary>
public interface IStorageValidatable
{
    /// <summary>The reason is shown to the player.</summary>
    bool CanBeStored(out string reason);

    /// <summary>Another place on the farm disturbs less than the store.</summary>
    bool CanBeMoved => true;
}
