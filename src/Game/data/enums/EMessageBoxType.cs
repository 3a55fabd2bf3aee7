namespace SlimeFarm;

/// <summary>Which answers a question offers.</summary>
public enum EMessageBoxType { OkCancel, OkOnly }
