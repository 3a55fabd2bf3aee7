namespace SlimeFarm;

/// <summary>Locks a piece of content until a condition holds.</summary>
public sealed class ContentLockConfig : Record
{
    /// <summary>The key that shops and buttons ask with.</summary>
    public string ContentId { get; set; } = "";

    public Record? UnlockContentDataObject { get; set; }

    public LocalizedString ContentNameLocalized { get; set; }

    public UnlockCondition? UnlockCondition { get; set; }

    public bool InactiveButtonObjectWhenLocked { get; set; }

    /// <summary>Yes leaves the icon as it is; no shows it while locked.</summary>
    public bool ShowLockIcon { get; set; }

    public string LockIconSpritePath { get; set; } = "UI/Icons/icon_lock";
}
