using R3;

namespace SlimeFarm.Game.Tests;

[Collection("Loop")]
public sealed class GameLocalizationTests : IDisposable
{
    readonly string _folder = Directory.CreateTempSubdirectory().FullName;

    public GameLocalizationTests()
    {
        GameLocalization.LocaleChanged.Clear(); // farms of other tests may still listen
        Write("en", "{name} grew up, {name}!", "Only here");
        Write("ko", "{name}, 다 자랐어요!", "여기만");
        GameLocalization.Load(_folder);
    }

    public void Dispose()
    {
        GameLocalization.SetLocale(ELanguage.English);
        GameLocalization.Use(new TextTables());
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void TheLanguageChangesWhileTheGameRuns()
    {
        var changes = 0;
        using var _ = GameLocalization.LocaleChanged.Subscribe((Unit _) => changes++);

        GameLocalization.SetLocale(ELanguage.Korean);
        GameLocalization.SetLocale(ELanguage.Korean);
        Assert.Equal("여기만", GameLocalization.GetDefault("Plain"));

        GameLocalization.SetLocale((ELanguage)99);
        Assert.Equal(ELanguage.English, GameLocalization.Locale);
        Assert.Equal(2, changes);
    }

    [Fact]
    public void NamesAreLettersAndBlocksKeepTheirTags()
    {
        var loud = "<size=300>";

        Assert.Equal($"{RichText.Escape(loud)} grew up, {RichText.Escape(loud)}!", Grown(loud));
        Assert.NotEqual(loud, RichText.Escape(loud));
        Assert.Equal("<b>Lemon</b> grew up, <b>Lemon</b>!", Grown(new TaggedText("<b>Lemon</b>")));
    }

    [Fact]
    public void AMissingTextShowsItsKey() => Assert.Equal("Nowhere", GameLocalization.GetDefault("Nowhere"));

    static string Grown(object name) => GameLocalization.GetDefault("Grown", new() { ["name"] = name });

    void Write(string language, string grown, string plain)
    {
        var texts = new TextTables();
        texts.Add("Default", "Grown", grown);
        texts.Add("Default", "Plain", plain);
        using var file = File.Create(Path.Combine(_folder, language + ".bin"));
        texts.Write(file);
    }
}
