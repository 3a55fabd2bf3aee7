namespace SlimeFarm;

/// <summary>A message of the interface that names its sender.</summary>
public abstract record UIMessageBase(object Sender);

/// <summary>A slime was chosen.</summary>
public sealed record UIMsgStageActorSelect(object Sender, StageActor_Slime SelectedActor) : UIMessageBase(Sender);

/// <summary>A slime became a favourite or was locked: lists show it.</summary>
public sealed record UIMsgManageSlimeListUpdate(object Sender, StageActor_Slime SelectedActor) : UIMessageBase(Sender);

/// <summary>The player has renamed an object.</summary>
public sealed record UIMsgStageObjectNameChangedMessage(object Sender, StageObjectBase StageObject) : UIMessageBase(Sender);

/// <summary>The player saves.</summary>
public sealed record UIMsgSaveGame;

/// <summary>The player goes back to the title.</summary>
public sealed record UIMsgGoToTitle;

/// <summary>The player wants no more lessons.</summary>
public sealed record UIMsgSkipLessons;

/// <summary>A lesson has refused what the player pressed.</summary>
public sealed record UIMsgLessonRefused;

/// <summary>An option of the stage has changed.</summary>
public sealed record UIMsgSettingGameOptionChanged(
    UIMsgSettingGameOptionChanged.EModifiedOption ModifiedOption = UIMsgSettingGameOptionChanged.EModifiedOption.All)
{
    public enum EModifiedOption { All, ScrollSensitivity }
}

/// <summary>The player wants to see the farm without its interface, or with it again.</summary>
public sealed record UIMsgGameCameraStateChanged;

/// <summary>The player has chosen a size for the interface.</summary>
public sealed record UIMsgUISizeChanged(int Index, bool IsOn);

/// <summary>The pointer has reached the farm's frame, or left it.</summary>
public sealed record UIMsgDetectedEdgeStateChanged(bool IsInEdge, SpriteRendererFrameEdgeDetector.EEdge EdgeType);

/// <summary>The buttons at the top of the farm come back.</summary>
public sealed record UIMsgShowWorldHudTopMenu;

/// <summary>How one purchase of a series went.</summary>
public sealed record SlimeRepeatBuyResult
{
    public enum ESlimeRepeatBuyResultError { None, Canceled, NotEnoughMoney, NotEnoughSlimeSeat }

    public bool IsSuccess { get; init; }

    public ESlimeRepeatBuyResultError Error { get; init; }

    public SlimeData? SlimeData { get; init; }

    public ERarity Rarity { get; init; }

    public int CurrentGachaCount { get; init; }

    public int GachaCount { get; init; }

    public int OwnedGemCount { get; init; }
}
