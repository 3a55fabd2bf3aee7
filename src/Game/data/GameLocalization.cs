using System.Globalization;
using System.Text;
using R3;

namespace SlimeFarm;

/// <summary>The texts of the game in the player's language, looked up at the moment of use.</summary>
public static class GameLocalization
{
    static readonly Dictionary<ELanguage, string> Files = new() { [ELanguage.English] = "en.bin", [ELanguage.Korean] = "ko.bin" };
    static readonly HashSet<(string Table, string Key)> Missing = [];

    /// <summary>The tables of every language, read when they are first asked for.</summary>
    static TextTables[]? _all;

    static TextTables _texts = new();
    static string _folder = "";

    /// <summary>After a change of the language: whoever shows a text looks it up again.</summary>
    public static readonly Signal<Unit> LocaleChanged = new();

    /// <summary>Somebody looks up a text, by table and key: long plays count which are never read.</summary>
    public static event Action<string, string>? OnAnyLookUp;

    public static ELanguage Locale { get; private set; } = ELanguage.English;

    /// <summary>Takes the texts that the content builder baked.</summary>
    public static void Load(string folder)
    {
        (_folder, _all) = (folder, null);
        Read();
    }

    /// <summary>Without a font for it, Korean would be rows of boxes.</summary>
    public static bool CanBeShown(ELanguage language) => language != ELanguage.Korean || Fonts.CanDraw(new System.Text.Rune('한'));

    /// <summary>Switches the language; one that the game doesn't speak becomes English.</summary>
    public static void SetLocale(ELanguage language)
    {
        language = Files.ContainsKey(language) ? language : ELanguage.English;
        if (language == Locale)
            return;
        Locale = language;
        if (_folder.Length > 0)
            Read();
        LocaleChanged.Publish(Unit.Default);
    }

    /// <summary>The text with its named arguments filled in; the key itself when there is no such text.</summary>
    public static string Get(string table, string key, TextArgs? args = null)
    {
        OnAnyLookUp?.Invoke(table, key);
        if (_texts.Find(table, key) is { } text)
            return Fill(text, args);
        if (Missing.Add((table, key)))
            Log.Error($"There is no text '{table}/{key}'.");
        return key;
    }

    public static string GetOrEmpty(string table, string key, TextArgs? args = null) => Fill(_texts.Find(table, key) ?? "", args);

    public static string GetDefault(string key, TextArgs? args = null) => Get("Default", key, args);

    public static string GetNpcNoti(string key, TextArgs? args = null) => Get("NpcNoti", key, args);

    public static string GetProp_Building(string key, TextArgs? args = null) => Get("Prop_Building", key, args);

    public static string GetStatisticsType(string key, TextArgs? args = null) => Get("Statistics", key, args);

    public static string GetBehaviorType(string key) => Get("BehaviorType", key);

    public static string GetMoodType(string key) => Get("MoodType", key);

    public static string GetRarity(string key) => Get("Rarity", key);

    public static string GetStatusType(string key) => Get("StatusType", key);

    /// <summary>The name of the thing that an item stands for.</summary>
    public static string GetItemName(EItemType type) =>
        Services.Get<MasterData>().PropData.TryGetItemData(type, out var item)
            ? item.GetObjectName()
            : type.ToString();

    /// <summary>Whether the game says so in any of its languages.</summary>
    public static bool IsText(string table, string key, string text) =>
        _texts.Find(table, key) == text || Array.Exists(_all ??= ReadAll(), texts => texts.Find(table, key) == text);

    /// <summary>All keys of a table.</summary>
    public static IEnumerable<string> GetKeys(string table) => _texts.GetKeys(table);

    /// <summary>For tests and tools: takes texts that lie in no folder.</summary>
    public static void Use(TextTables texts)
    {
        (_folder, _all) = ("", null);
        _texts = texts;
        Missing.Clear();
    }

    static void Read()
    {
        _texts = Read(Locale);
        Missing.Clear();
    }

    static TextTables Read(ELanguage language)
    {
        using var file = File.OpenRead(Path.Combine(_folder, Files[language]));
        return TextTables.Read(file);
    }

    static TextTables[] ReadAll() => _folder == "" ? [] : [.. Files.Keys.Select(Read)];

    static string Fill(string text, TextArgs? args)
    {
        if (args == null || !text.Contains('{'))
            return text;
        var filled = new StringBuilder(text.Length + 32);
        var at = 0;
        while (text.IndexOf('{', at) is >= 0 and var open && text.IndexOf('}', open) is >= 0 and var close)
        {
            filled.Append(text, at, open - at);
            filled.Append(args.TryGetValue(text[(open + 1)..close], out var value) ? Letters(value) : text[open..(close + 1)]);
            at = close + 1;
        }
        return filled.Append(text, at, text.Length - at).ToString();
    }

    static string Letters(object value) =>
        value is TaggedText tagged ? tagged.Text : RichText.Escape(Convert.ToString(value, CultureInfo.InvariantCulture) ?? "");
}
