namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>The one road by which a new slime comes; null when it does not.</summary>
    public Task<StageActor_Slime?> TrySpawnSlime(
        SlimeData slimeData, ERarity rarity, Vector2 localPos, Vector2 localScale, StageActorRestoreData? restoreData = null,
        string msgOnSuccess = "", UINpcPortraitImage.EType npcPortraiteType = UINpcPortraitImage.EType.None) =>
        throw new NotImplementedException();
}
