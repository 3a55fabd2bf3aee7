namespace SlimeFarm;

/// <summary>Breaks off what the pointer is placing.</summary>
public sealed record BM_PreviewGuideClose : BM_Base;

/// <summary>Leaves the game, after a question and a save.</summary>
public sealed record BM_AppQuit : BM_Base;
