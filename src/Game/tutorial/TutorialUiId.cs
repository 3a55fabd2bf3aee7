namespace SlimeFarm;

/// <summary>The id by which lessons know a control: its name.</summary>
public readonly record struct TutorialUiId(Control Control)
{
    public string Id => Control.Name ?? "";

    /// <summary>For cells of a list, which show something else each time.</summary>
    public void ResetId(string newId) => Control.Name = newId.Trim();
}
