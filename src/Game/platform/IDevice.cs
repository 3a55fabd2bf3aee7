namespace SlimeFarm;

/// <summary>What the machine tells about itself.</summary>
public interface IDevice
{
    /// <summary>The same at every start, and never empty.</summary>
    string Id { get; }

    /// <summary>The system's language by its English name: "Korean", "German".</summary>
    string LanguageName { get; }

    /// <summary>The standard name of the local time zone.</summary>
    string TimeZoneName { get; }

    bool IsOnline { get; }

    string PackageId { get; }
}
