namespace SlimeFarm;

/// <summary>Which buttons the guide's dialog has.</summary>
public enum EDialogBoxType { OkCancel, OkOnly }
