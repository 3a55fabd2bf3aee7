namespace SlimeFarm;

/// <summary>What the tooltip says about the control whose <see cref="Control.Tip"/> this is; any of its texts may be empty.</summary>
public sealed record UIToolTipTrigger
{
    string _textTitle = "", _textDesc = "";

    public UIToolTipTrigger(string title, string desc = "") => SetSimpleData(title, desc);

    /// <summary>Follows the description without a gap.</summary>
    public string CustomDescription { get; set; } = "";

    public UIToolTipCustomData? CustomData { get; set; }

    public string Title => _textTitle;

    public string Description => _textDesc + CustomDescription;

    public void SetSimpleData(string title, string desc) => (_textTitle, _textDesc) = (title, desc);
}
