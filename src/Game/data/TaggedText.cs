namespace SlimeFarm;

/// <summary>An argument whose tags count. Any other is inserted letter by letter: a player's name can't break a dialog.</summary>
public readonly record struct TaggedText(string Text);
