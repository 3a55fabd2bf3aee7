namespace SlimeFarm;

/// <summary>A basket: what one piece of goods consists of.</summary>
public sealed class GoodsData : Record
{
    public Dictionary<StagePropData, int> Items { get; set; } = [];

    public override string TextTable => "Trade";

    /// <summary>A basket of a single kind is called like what lies in it.</summary>
    public string GoodsNameLocalized =>
        LocalizedName() is { Length: > 0 } named ? named : Items.Keys.FirstOrDefault()?.GetObjectName() ?? "";

    public string GoodsDescriptionLocalized => LocalizedDescription();

    /// <summary>Gems that one basket costs.</summary>
    public int PurchaseGem => Items.Sum(item => item.Key.GetPricePurhcaseByGem() * item.Value);

    /// <summary>Gems that a merchant pays for one basket.</summary>
    public int SellGem => Items.Sum(item => item.Key.PriceSell.GetValueOrDefault(EItemType.Gem) * item.Value);
}
