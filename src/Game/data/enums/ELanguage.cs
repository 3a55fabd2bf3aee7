namespace SlimeFarm;

/// <summary>The languages of the game. Settings hold the numbers: append, never renumber.</summary>
public enum ELanguage { English = 10, Korean = 11 }
