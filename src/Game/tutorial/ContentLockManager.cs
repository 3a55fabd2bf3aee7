namespace SlimeFarm;

/// <summary>Knows which content is still locked. Nothing is, as long as the farm gives no lessons.</summary>
public sealed class ContentLockManager
{
    public bool IsLocked(string contentId) => false;
}
