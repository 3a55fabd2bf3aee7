namespace SlimeFarm;

/// <summary>What hangs from the pointer: the picture of a thing, and a short text if there is one.</summary>
public sealed record UIPanelCursorParams(Sprite? Icon, string Text = "");
