namespace SlimeFarm;

/// <summary>Opens a panel. Its events say what else opens or closes when that panel comes or goes.</summary>
public sealed record BM_UIPanelOpen(EUIPanel Type, bool IgnorePanelGroup = false, params object[] Params) : BM_Base
{
    public IReadOnlyList<BM_UIPanelOpenEvent> UIPanelEvents { get; init; } = [];

    /// <summary>Happens once, the first time that the opened panel is shown or hidden.</summary>
    public sealed record BM_UIPanelOpenEvent(
        EUIPanel ActionTargetPanel, BM_UIPanelOpenEvent.EBM_UIPanelOpenActionType ActionType, EUIViewEventType EventType)
    {
        public enum EBM_UIPanelOpenActionType { PanelOpen, PanelClose }
    }
}

/// <summary>The entries of a farm's main menu, in editions that have one.</summary>
public enum EFarmMenuType { None, Collection, Setting, Facility, Decoration }

/// <summary>Opens an entry of the main menu.</summary>
public sealed record BM_MainUIPanelOpen(EFarmMenuType _type) : BM_Base;
