using System.Text.Json;
using SlimeFarm.ContentBuilder;

namespace SlimeFarm.Game.Tests;

/// <summary>What a designer is told about a slip in the content.</summary>
public sealed class RecordBakerTests : IDisposable
{
    const string Gem = "\"guid\": \"10000000-0000-4000-8000-000000000000\"";
    const string Other = "\"guid\": \"20000000-0000-4000-8000-000000000000\"";

    readonly string _content = Directory.CreateTempSubdirectory().FullName;

    public RecordBakerTests() => Write("text/Item.json", Texts("Gem", "Gem.Desc", "Dust", "Dust.Desc"));

    public void Dispose() => Directory.Delete(_content, recursive: true);

    [Theory]
    [InlineData($$"""{ "Gem": { {{Gem}}, "ItemTipe": "Gem" } }""", "Gem.ItemTipe: EtcData has no such member")]
    [InlineData($$"""{ "Gem": { {{Gem}}, "ItemType": "Gum" } }""", "Gem.ItemType: EItemType has no 'Gum'")]
    [InlineData($$"""{ "Gem": { {{Gem}}, "SortingOrderForList": 1.5 } }""", "Gem.SortingOrderForList: 1.5 is no whole number")]
    [InlineData($$"""{ "Gem": { {{Gem}}, "Pickupable": "yes" } }""", "Gem.Pickupable: \"yes\" is no true or false")]
    [InlineData($$"""{ "Gem": { {{Gem}}, "PriceSell": { "Gum": 1 } } }""", "Gem.PriceSell[Gum]: EItemType has no 'Gum'")]
    [InlineData($$"""{ "Gem": { {{Gem}}, "icon": "UI/gum" } }""", "Gem.icon: there is no picture 'UI/gum'")]
    [InlineData($$"""{ "Ruby": { {{Gem}} } }""", "Ruby: it has no name: there is no text 'Item/Ruby'")]
    [InlineData($$"""{ "Gem": { {{Gem}} }, "Dust": { {{Gem}} } }""", "Dust: its guid already belongs to EtcData 'Gem'")]
    [InlineData($$"""{ "Gem": { {{Gem}} }, "Dust": { {{Other}}, "title": "Gem" } }""", "Dust: another EtcData has the title 'Gem'")]
    [InlineData("""{ "Gem": """, "line 1: this is no valid JSON")]
    public void ItNamesFileRecordAndFault(string records, string fault)
    {
        Write("data/EtcData.json", records);

        Assert.Equal(["EtcData.json: " + fault], Bake());
    }

    [Theory]
    [InlineData("Dust", "GoodsData.json: Basket.Items[Dust]: there is no StagePropData 'Dust'")]
    [InlineData("Gem", "GoodsData.json: Basket.Items[Gem]: 'Gem' may be 'DecorationData:Gem' or 'EtcData:Gem'")]
    public void ReferencesMustLeadToOneRecord(string reference, string fault)
    {
        Write("text/Prop_Deco.json", Texts("Gem", "Gem.Desc"));
        Write("data/DecorationData.json", $$"""{ "Gem": { {{Gem}} } }""");
        Write("data/EtcData.json", $$"""{ "Gem": { {{Other}} } }""");
        Write("data/GoodsData.json", $$"""{ "Basket": { "guid": "{{Guid.NewGuid()}}", "Items": { "{{reference}}": 1 } } }""");

        Assert.Contains(fault, Bake());
    }

    [Theory]
    [InlineData("""{ "Gem": { "en": "Gem" } }""", "Item.json: Gem: the text in 'ko' is missing")]
    [InlineData("""{ "Gem": { "en": "Gem", "ko": "보석" } }""", "EtcData.json: Gem: it has no description: there is no text 'Item/Gem.Desc'")]
    [InlineData(
        """{ "Gem": { "en": "{count} gems", "ko": "보석 {number}" } }""",
        "Item.json: Gem: the languages have different arguments: '{count}' and '{number}'")]
    public void TextsMustBeComplete(string texts, string fault)
    {
        Write("text/Item.json", texts);
        Write("data/EtcData.json", $$"""{ "Gem": { {{Gem}} } }""");

        Assert.Equal(fault, Bake()[0]);
    }

    [Fact]
    public void ACropNeedsPicturesOfItsGrowth()
    {
        Write("data/CropData.json", $$"""{ "Plum": { {{Gem}} } }""");

        Assert.Contains("CropData.json: Plum: it can't be seen growing: there is no picture 'Crops/Plum/3'", Bake());
    }

    static string Texts(params string[] keys) => JsonSerializer.Serialize(keys.ToDictionary(key => key, key => new { en = key, ko = key }));

    IReadOnlyList<string> Bake() => RecordBaker.Bake(_content, _content, spriteKeys: new HashSet<string>());

    void Write(string file, string text)
    {
        var path = Path.Combine(_content, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
