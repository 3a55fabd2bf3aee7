/*
 * Holds one mode and two sets, of ids and of event types, which narrow things down only in the
 * mode AllowOnlyIds. Input asks through the IsAllowed overloads: by id, by id and event type, or
 * by control, where the ways out are added. The sets may be filled before or after switching to
 * AllowOnlyIds, but a switch to any other mode empties them.
 */
namespace SlimeFarm;

/// <summary>
/// Decides what the player may use during a lesson, by name. It only watches over what a lesson is about: whatever closes or saves
/// something, and whatever opens by itself, is free. A lesson finds its way from anywhere, and nobody should feel locked in.
/// </summary>
public sealed class TutorialInputGate : ITutorialInputGate
{
    static readonly string[] WaysOut = ["Close", "Hud.Options"];

    static readonly EUIPanel[] Watched =
        [EUIPanel.WorldHUD, EUIPanel.FarmHouseFacility, EUIPanel.MobileMainShop, EUIPanel.SelectCrop, EUIPanel.MobileMainSlimeFeed];

    readonly HashSet<string> _allowedIds = [];
    readonly HashSet<TutorialEventType> _allowedEventTypes = [];

    public TutorialInputMode CurrentMode { get; private set; }

    public IReadOnlySet<string> AllowedIds => _allowedIds;

    public IReadOnlySet<TutorialEventType> AllowedEventTypes => _allowedEventTypes;

    public TutorialInputMode GetMode() => CurrentMode;

    public void SetMode(TutorialInputMode mode)
    {
        CurrentMode = mode;
        if (mode == TutorialInputMode.AllowOnlyIds)
            return;
        _allowedIds.Clear();
        _allowedEventTypes.Clear();
    }

    public void SetAllowedIds(IReadOnlyList<string> ids)
    {
        _allowedIds.Clear();
        // Empty ids are dropped, so a control without a name can't match the list.
        _allowedIds.UnionWith(ids.Where(static id => id.Length > 0));
    }

    public void SetAllowedEventTypes(IReadOnlyList<TutorialEventType> eventTypes)
    {
        _allowedEventTypes.Clear();
        _allowedEventTypes.UnionWith(eventTypes);
    }

    public void BlockAll() => SetMode(TutorialInputMode.BlockAll);

    public void Clear() => SetMode(TutorialInputMode.None);

    public IReadOnlyList<string> GetAllowedIds() => [.. _allowedIds];

    public IReadOnlyList<TutorialEventType> GetAllowedEventTypes() => [.. _allowedEventTypes];

    public bool IsAllowed(string id) => CurrentMode switch
    {
        TutorialInputMode.BlockAll => false,
        TutorialInputMode.AllowOnlyIds => _allowedIds.Contains(id),
        _ => true,
    };

    /// <summary>
    /// Here an empty set sets no limit, whereas the overload with the id alone refuses everything
    /// while no id is listed.
    /// </summary>
    public bool IsAllowed(string id, TutorialEventType eventType) => CurrentMode switch
    {
        TutorialInputMode.BlockAll => false,
        TutorialInputMode.AllowOnlyIds => (_allowedIds.Count == 0 || _allowedIds.Contains(id))
            && (_allowedEventTypes.Count == 0 || _allowedEventTypes.Contains(eventType)),
        _ => true,
    };

    /// <summary>
    /// The exceptions hold even under BlockAll: a control named "Close" works on a watched panel
    /// too. A control outside any UIViewBase gets no freedom from the last test.
    /// </summary>
    public bool IsAllowed(Control control) =>
        IsAllowed(control.Name ?? "") || control is UIComponentDimForMobilePanel || WaysOut.Contains(control.Name)
        || (control.FindParent<UIViewBase>() is { } panel && !Watched.Contains(panel.PanelType));
}
