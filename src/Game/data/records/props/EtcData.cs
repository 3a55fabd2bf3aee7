namespace SlimeFarm;

/// <summary>Small things that lie about: gems and dust.</summary>
public sealed class EtcData : StagePropData
{
    public bool Pickupable { get; set; }

    public override string TextTable => "Item";
}
