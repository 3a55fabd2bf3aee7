namespace SlimeFarm;

/// <summary>Lies over the farm from its entry to its end: the place for what is to be seen in every mode.</summary>
public sealed class UIPanelGlobalHudView : UIViewBase;

public sealed class UIPanelGlobalHudPresenter : UIPresenterBase<UIPanelGlobalHudView>;
