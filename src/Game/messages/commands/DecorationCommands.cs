namespace SlimeFarm;

/// <summary>Buys a piece of scenery, or a whole set; the sender is told when it is ours.</summary>
public sealed record BM_BackgroundBuy(string DataGuid) : BM_Base;

/// <summary>Buys a decoration, which the next click puts down.</summary>
public sealed record BM_DecoPropBuy(DecorationData DecorationData) : BM_Base;

/// <summary>Lets the player move or remove the decorations that stand on the farm.</summary>
public sealed record BM_DecoEditModeChange(BM_DecoEditModeChange.EDecoEditMode EditMode) : BM_Base
{
    public enum EDecoEditMode { None, Move, Delete }
}

/// <summary>Removes every decoration, after a question.</summary>
public sealed record BM_DecoPropDeleteAll : BM_Base;
