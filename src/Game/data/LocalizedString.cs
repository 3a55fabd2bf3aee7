namespace SlimeFarm;

/// <summary>A text named by a record: "Table/Key" in the content files.</summary>
public readonly record struct LocalizedString(string Table, string Key)
{
    public bool IsEmpty => string.IsNullOrEmpty(Key);

    /// <summary>The text in the player's language, or empty when none is named.</summary>
    public string Get(TextArgs? args = null) => IsEmpty ? "" : GameLocalization.Get(Table, Key, args);

    public string GetLocalizedStringOrDefault(string defaultValue) => Get() is { Length: > 0 } text ? text : defaultValue;

    public static LocalizedString Parse(string text)
    {
        var slash = text.IndexOf('/');
        return slash < 0 ? new LocalizedString("Default", text) : new LocalizedString(text[..slash], text[(slash + 1)..]);
    }

    public override string ToString() => IsEmpty ? "" : $"{Table}/{Key}";
}
