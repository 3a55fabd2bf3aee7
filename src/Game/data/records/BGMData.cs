namespace SlimeFarm;

/// <summary>A tune of the farm's playlist.</summary>
public sealed class BGMData : Record
{
    /// <summary>Key of its sound.</summary>
    public string Music { get; set; } = "";

    public override string TextTable => "Music";

    public string BGMName => LocalizedName();

    public string BGMAuthor => GameLocalization.GetOrEmpty(TextTable, "Author");
}
