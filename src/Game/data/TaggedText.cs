namespace SlimeFarm;

/// <summary>An argument whose tags count. Any other text is inserted letter by letter, so that a player's name can't break a dialog.</summary>
public readonly record struct TaggedText(string Text);
