namespace SlimeFarm;

/// <summary>How long a buff lasts.</summary>
public enum EBuffDurationType
{
    Instant,
    Timed,
    Permanent,
}
