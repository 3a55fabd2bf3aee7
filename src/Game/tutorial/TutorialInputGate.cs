namespace SlimeFarm;

/// <summary>
/// Decides what the player may use during a lesson, by name. It only watches over what a lesson is about: whatever closes or saves
/// something, and whatever opens by itself, is free. A lesson finds its way from anywhere, and nobody should feel locked in.
/// </summary>
public sealed class TutorialInputGate
{
    static readonly string[] WaysOut = ["Close", "Hud.Options"];

    static readonly EUIPanel[] Watched =
        [EUIPanel.WorldHUD, EUIPanel.FarmHouseFacility, EUIPanel.MobileMainShop, EUIPanel.SelectCrop, EUIPanel.MobileMainSlimeFeed];

    readonly HashSet<string> _allowedIds = [];
    readonly HashSet<TutorialEventType> _allowedEventTypes = [];

    public TutorialInputMode Mode { get; private set; }

    /// <summary>Replaces whatever was allowed before. Types only matter on the farm; none means all.</summary>
    public void Lock(TutorialInputMode mode, IEnumerable<string> ids, IEnumerable<TutorialEventType> eventTypes)
    {
        Clear();
        Mode = mode;
        _allowedIds.UnionWith(ids.Where(static id => id.Length > 0));
        _allowedEventTypes.UnionWith(eventTypes);
    }

    public void Clear()
    {
        Mode = TutorialInputMode.None;
        _allowedIds.Clear();
        _allowedEventTypes.Clear();
    }

    public bool IsAllowed(string id) => Mode switch
    {
        TutorialInputMode.BlockAll => false,
        TutorialInputMode.AllowOnlyIds => _allowedIds.Contains(id),
        _ => true,
    };

    public bool IsAllowed(string id, TutorialEventType eventType) => Mode switch
    {
        TutorialInputMode.BlockAll => false,
        TutorialInputMode.AllowOnlyIds => (_allowedIds.Count == 0 || _allowedIds.Contains(id))
            && (_allowedEventTypes.Count == 0 || _allowedEventTypes.Contains(eventType)),
        _ => true,
    };

    public bool IsAllowed(Control control) =>
        IsAllowed(control.Name ?? "") || control is UIComponentDimForMobilePanel || WaysOut.Contains(control.Name)
        || (control.FindParent<UIViewBase>() is { } panel && !Watched.Contains(panel.PanelType));
}
