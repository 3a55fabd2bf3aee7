namespace SlimeFarm;

/// <summary>Breaks off what the pointer is placing.</summary>
public sealed record BM_PreviewGuideClose : BM_Base;

/// <summary>Leaves the game, after a question and a save.</summary>
public sealed record BM_AppQuit : BM_Base;

/// <summary>Opens a page of the menu bar, or closes it when it is open.</summary>
public sealed record BM_WorldHudMenu(BM_WorldHudMenu.ECommandType CommandType) : BM_Base
{
    public enum ECommandType { Home, Slime, Feed, Collection, Shop, Setting }
}
