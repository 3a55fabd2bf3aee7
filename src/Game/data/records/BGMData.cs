namespace SlimeFarm;

/// <summary>A tune of the farm's playlist. Its title is the name of its sound file.</summary>
public sealed class BGMData : Record
{
    public override string TextTable => "Music";

    public override string TextKey => name;

    public string BGMName => LocalizedName();

    public string BGMAuthor => GameLocalization.GetOrEmpty(TextTable, "Author");
}
