namespace SlimeFarm;

public enum EUIViewEventType { Show, Hide }

/// <summary>World message: a panel was shown or hidden.</summary>
public sealed record UIViewEvent(EUIPanel PanelType, EUIViewEventType EventType);
