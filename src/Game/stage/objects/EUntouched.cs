namespace SlimeFarm;

/// <summary>Why the pointer leaves a stage object alone. It can be touched again when no reason is left.</summary>
[Flags]
public enum EUntouched
{
    /// <summary>By its nature: a mere picture, or something that answers no click.</summary>
    Always = 1,

    /// <summary>It waits in the store.</summary>
    Stored = 2,

    /// <summary>The farm stands still.</summary>
    Stopped = 4,

    /// <summary>The player holds it already.</summary>
    InHand = 8,

    /// <summary>It was picked up, and flies to where it is kept.</summary>
    PickedUp = 16,

    /// <summary>Decorations are not being arranged.</summary>
    NotArranging = 32,
}
