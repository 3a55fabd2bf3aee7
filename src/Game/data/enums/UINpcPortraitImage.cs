namespace SlimeFarm;

/// <summary>The guide's portrait.</summary>
public sealed partial class UINpcPortraitImage
{
    /// <summary>Her faces.</summary>
    public enum EType { None = -1, Angry, Normal, Sad, Smile, Surprise }
}
