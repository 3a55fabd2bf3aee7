namespace SlimeFarm;

/// <summary>A tune of the farm's playlist. Its title is the name of its sound file.</summary>
public sealed class BGMData : Record
{
    /// <summary>It is played at night, and not by day, unless the player chooses it.</summary>
    public bool IsForNight { get; set; }

    public override string TextTable => "Music";

    public override string TextKey => name;

    public string BGMName => LocalizedName();

    public string BGMAuthor => GameLocalization.GetOrEmpty(TextTable, "Author");
}
