namespace SlimeFarm.Engine;

/// <summary>The cuts of the game's typeface.</summary>
public enum FontWeight { Regular, Bold, ExtraBold }
