namespace SlimeFarm;

/// <summary>A farm without a slime would be no farm: one comes by itself. The first lesson will bring it instead.</summary>
public sealed partial class GameStageLogic
{
    static readonly Vector2 FirstSlimePlace = new(0.7f, 0);

    public void GiveFirstSlime()
    {
        var master = Data.MasterData;
        var hasHadSlimes = master.ActorData.SlimeDataList.Any(slime => Player.SlimeBook.HasWithoutRarity(slime.guid));
        if (!hasHadSlimes && master.DefaultGachaRatioData.RunGacha_SlimeTrapForFree() is { } slime)
            TrySpawnSlime(slime, ERarity.Common, FirstSlimePlace, Vector2.One).Forget("Giving the first slime");
    }
}
