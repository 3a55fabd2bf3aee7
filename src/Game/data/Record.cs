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

    /// <summary>Whether shops show it: what players shared only while it is subscribed to.</summary>
    public bool IsListed => this is not ISharedRecord { IsListUp: false };

    /// <summary>Empty when the record has no text. A stranger's words come escaped, so that they are safe wherever a name stands.</summary>
    protected string LocalizedName(TextArgs? args = null) =>
        this is ISharedRecord shared ? RichText.Escape(shared.Meta.Title) : GameLocalization.GetOrEmpty(TextTable, TextKey, args);

    /// <summary>Whether it is the record's own name, in any language.</summary>
    protected bool IsLocalizedName(string name) => name == LocalizedName() || GameLocalization.IsText(TextTable, TextKey, name);

    protected string LocalizedDescription() =>
        this is ISharedRecord shared ? RichText.Escape(shared.Meta.Description) : GameLocalization.GetOrEmpty(TextTable, TextKey + ".Desc");

    internal Record Copy() => (Record)MemberwiseClone();

    public override string ToString() => $"{GetType().Name} '{title}'";
}
