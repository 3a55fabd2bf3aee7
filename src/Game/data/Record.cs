namespace SlimeFarm;

/// <summary>A piece of content with an identity. The content files fill it and nothing changes it afterwards, except copies.</summary>
public abstract class Record
{
    /// <summary>Saves name the record by it.</summary>
    public string guid { get; set; } = "";

    /// <summary>Unique in its kind: texts, references and some rules ask for it.</summary>
    public string title { get; set; } = "";

    /// <summary>Its name in the content files.</summary>
    public string name { get; set; } = "";

    public Sprite? icon { get; set; }

    /// <summary>The table of its name and, under the same key + ".Desc", its description; empty for what is never shown.</summary>
    public virtual string TextTable => "";

    public virtual string TextKey => title;

    /// <summary>Empty when the record has no text.</summary>
    protected string LocalizedName(TextArgs? args = null) => GameLocalization.GetOrEmpty(TextTable, TextKey, args);

    protected string LocalizedDescription() => GameLocalization.GetOrEmpty(TextTable, TextKey + ".Desc");

    internal Record Copy() => (Record)MemberwiseClone();

    public override string ToString() => $"{GetType().Name} '{title}'";
}
