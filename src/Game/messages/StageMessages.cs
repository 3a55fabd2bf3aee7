namespace SlimeFarm;

/// <summary>Morning, evening, night or dawn begins.</summary>
public sealed record DayNightPhaseChangedMessage(EDayPhase PreviousPhase, EDayPhase CurrentPhase, GameStageDataPlayer_InGameTime Data);

/// <summary>Moves the view to an object.</summary>
public sealed record ScrollToStageObjectCenter(StageObjectBase StageObject);

/// <summary>Hangs up a background picture; <paramref name="UseToggle"/> takes it down when it hangs already.</summary>
public sealed record ChangeStageBackground(StageBackgroundData Data, bool UseToggle);

/// <summary>Changes the whole scenery.</summary>
public sealed record ChangeStageBackgroundSet(StageBackgroundSetData Data, bool UseToggle);

/// <summary>Changes the border of the farm in frame mode.</summary>
public sealed record ChangeStageBackgroundFrame(StageBackgroundFrameData Data);

/// <summary>Changes the strip of ground.</summary>
public sealed record ChangeStageBackgroundGround(StageBackgroundGroundData Data);

/// <summary>Frame mode goes on or off.</summary>
public sealed record ChangeFrameMode(bool IsFrameMode);

/// <summary>The width of the farm in frame mode.</summary>
public sealed record ChangeFrameWidth(int Width);

/// <summary>How much of the desktop shows through.</summary>
public sealed record ChangeWindowTransparent(float Alpha);

/// <summary>The size of the stage's picture.</summary>
public sealed record ChangeResolution(int Index);
