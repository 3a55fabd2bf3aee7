namespace SlimeFarm;

/// <summary>Decides what the player may use during a lesson.</summary>
public interface ITutorialInputGate
{
    TutorialInputMode GetMode();

    /// <summary>Every mode but <see cref="TutorialInputMode.AllowOnlyIds"/> forgets what was allowed.</summary>
    void SetMode(TutorialInputMode mode);

    void SetAllowedIds(IReadOnlyList<string> ids);

    /// <summary>Types only matter on the farm; none means all.</summary>
    void SetAllowedEventTypes(IReadOnlyList<TutorialEventType> eventTypes);

    void BlockAll();

    /// <summary>Everything is allowed again.</summary>
    void Clear();

    bool IsAllowed(string id, TutorialEventType eventType);

    bool IsAllowed(string id);

    IReadOnlyList<string> GetAllowedIds();

    IReadOnlyList<TutorialEventType> GetAllowedEventTypes();

    /// <summary>By its name, unless it is none of a lesson's business.</summary>
    bool IsAllowed(Control control);
}
