namespace SlimeFarm;

/// <summary>
/// Makes an object hear of the pointer. It sits beside the hit box, and while a tutorial runs, lets through only what the lesson allows.
/// </summary>
public sealed class StageObjectMouseEventListener : Component
{
    /// <summary>Hears the pointer come.</summary>
    public bool UseMouseEnter { get; init; } = true;

    public bool UseMouseExit { get; init; } = true;

    /// <summary>Hears presses, releases and drags.</summary>
    public bool UseLeftClick { get; init; } = true;

    public bool UseLeftLongClick { get; init; } = true;

    public bool UseLeftDoubleClick { get; init; } = true;
}
