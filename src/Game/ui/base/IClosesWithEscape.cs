namespace SlimeFarm;

/// <summary>
/// Something small that Escape puts away once no panel is left to close: a menu over a building, a slime's card. Or before any panel, if
/// it lies over them.
/// </summary>
public interface IClosesWithEscape
{
    /// <summary>From this rank on it goes before panels.</summary>
    const int OverPanels = 10;

    /// <summary>What goes first when several are open: the higher one.</summary>
    int EscapeRank => 0;

    /// <summary>False when there was nothing to put away.</summary>
    bool TryClose();
}
