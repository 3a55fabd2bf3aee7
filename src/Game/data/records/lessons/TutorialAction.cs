namespace SlimeFarm;

/// <summary>What the tutorial's own records have in common.</summary>
public abstract partial class TutorialDataBase : Record;

/// <summary>Something that happens at the begin or the end of a step.</summary>
public abstract partial class TutorialAction : TutorialDataBase;

/// <summary>
/// Points the finger at a control or at something on the stage, as soon as it is there; the guide says what to do with it. Before that the
/// finger leads along the step's way.
/// </summary>
public sealed partial class ShowFingerAction : TutorialAction
{
    /// <summary>Empty takes the step's targets.</summary>
    public string TargetUIId { get; set; } = "";

    public string TargetWorldId { get; set; } = "";

    public UINpcPortraitImage.EType NpcPortraitImageType { get; set; } = UINpcPortraitImage.EType.None;

    public bool ShowFinger { get; set; } = true;

    /// <summary>Frames the target.</summary>
    public bool ShowHighlight { get; set; }

    /// <summary>Holds the next action back until there is something to point to. The finger keeps searching either way.</summary>
    public bool WaitForTarget { get; set; } = true;

    /// <summary>Real seconds.</summary>
    public float MaxWaitTime { get; set; } = 3;

    /// <summary>Milliseconds between two looks.</summary>
    public int CheckInterval { get; set; } = 50;

    /// <summary>Empty takes the step's text.</summary>
    public LocalizedString DescriptionLocalized { get; set; }

    public bool ShowLeftClick { get; set; }

    public bool ShowRightClick { get; set; }
}

/// <summary>Hides the finger and what belongs to it.</summary>
public sealed partial class HideFingerAction : TutorialAction;

/// <summary>Says something in a box; a text that is not named is the usual one.</summary>
public abstract partial class ShowBoxAction : TutorialAction
{
    public enum WaitMode { WaitForClose, ShowOnly }

    /// <summary>Waiting goes with an <see cref="ImmediateCondition"/>, only showing with any other.</summary>
    public WaitMode Mode { get; set; }

    /// <summary>A note of the author.</summary>
    public string MessageDescription { get; set; } = "";

    public LocalizedString MessageLocalized { get; set; }

    public LocalizedString OkButtonTextLocalized { get; set; }

    public LocalizedString CancelButtonTextLocalized { get; set; }

    /// <summary>The finger points to the step's control while the box is open.</summary>
    public bool ShowFingerOnButton { get; set; } = true;
}

/// <summary>The guide says something in a box.</summary>
public sealed partial class ShowDialogBoxAction : ShowBoxAction
{
    public enum DialogBoxType { OkOnly, OkCancel }

    public DialogBoxType Type { get; set; }

    public UINpcPortraitImage.EType NpcPortraitType { get; set; } = UINpcPortraitImage.EType.None;
}

/// <summary>A plain message in a box.</summary>
public sealed partial class ShowMessageBoxAction : ShowBoxAction
{
    public enum MessageBoxType { OkOnly, OkCancel }

    public MessageBoxType Type { get; set; }

    public LocalizedString TitleLocalized { get; set; }
}

/// <summary>Opens a panel.</summary>
public sealed partial class ShowPanelAction : TutorialAction
{
    public EUIPanel PanelType { get; set; }

    public List<string> CustomParameters { get; set; } = [];
}

/// <summary>Closes a panel.</summary>
public sealed partial class HidePanelAction : TutorialAction
{
    public EUIPanel PanelType { get; set; }
}

/// <summary>Lets through only certain clicks, or all again.</summary>
public sealed partial class LockInputAction : TutorialAction
{
    public bool Lock { get; set; } = true;

    public TutorialInputMode Mode { get; set; } = TutorialInputMode.BlockAll;

    public List<TutorialEventType> AllowEventTypes { get; set; } = [TutorialEventType.UiClicked, TutorialEventType.WorldClicked];

    public List<string> AllowedIds { get; set; } = [];

    /// <summary>Allows the step's own targets too.</summary>
    public bool IncludeStepTarget { get; set; }
}

/// <summary>Keeps the menus over buildings open while a lesson needs them.</summary>
public sealed partial class SetWorldMenuTutorialModeAction : TutorialAction
{
    public bool EnableTutorialMode { get; set; } = true;

    /// <summary>Empty means every menu.</summary>
    public string TargetUIId { get; set; } = "";
}

/// <summary>Plays a sound once, or over and over.</summary>
public sealed partial class PlaySoundAction : TutorialAction
{
    /// <summary>Key of the sound.</summary>
    public string _audioClip { get; set; } = "";

    public float _volume { get; set; } = 1;

    public float _pitch { get; set; } = 1;

    public bool _loop { get; set; }
}

/// <summary>Makes the farm's time run faster or slower.</summary>
public sealed partial class SetTimeScaleAction : TutorialAction
{
    public float TimeScale { get; set; } = 1;

    public bool InstantChange { get; set; } = true;

    /// <summary>Real seconds of the change.</summary>
    public float LerpDuration { get; set; } = 0.5f;
}

/// <summary>Lets the farm's time run as usual.</summary>
public sealed partial class ResetTimeScaleAction : TutorialAction
{
    public bool InstantReset { get; set; } = true;

    public float LerpDuration { get; set; } = 0.5f;
}

/// <summary>Waits for some frames and then some seconds.</summary>
public sealed partial class WaitFrameAction : TutorialAction
{
    public int waitFrameCount { get; set; } = 1;

    public float waitSeconds { get; set; }
}
