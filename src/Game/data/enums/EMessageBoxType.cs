namespace SlimeFarm;

/// <summary>Which answers a question offers.</summary>
public enum EMessageBoxType
{
    OkCancel,
    OkOnly,

    /// <summary>OK and cancel, where OK cannot be undone.</summary>
    Final,
}
