namespace SlimeFarm.Engine;

/// <summary>Says to the designer what is wrong with a line of a sound table.</summary>
sealed class RecipeException(string message) : Exception(message);
