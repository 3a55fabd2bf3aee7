namespace SlimeFarm;

/// <summary>A piece of scenery that the player can buy.</summary>
public abstract class StageSceneryData : Record
{
    public int GemPrice { get; set; }

    public int LimitFarmLevel { get; set; } = 1;

    public override string TextTable => "Prop_Deco";

    public string GetObjectName() => LocalizedName();
}
