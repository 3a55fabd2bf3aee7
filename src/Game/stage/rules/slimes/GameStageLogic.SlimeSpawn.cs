namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>With so many catches it is time to learn that slimes can be laid on each other.</summary>
    const int EnoughToMerge = 5;

    /// <summary>The one road by which a new slime comes to the farm; none when it does not.</summary>
    /// <param name="slimeData">Its kind.</param>
    /// <param name="rarity">Its rarity, also for one that comes back.</param>
    /// <param name="localPos">Where it appears.</param>
    /// <param name="localScale">How large.</param>
    /// <param name="restoreData">A slime that comes back, or lives on in another form.</param>
    /// <param name="msgOnSuccess">What the guide says of a kind that the player knows already.</param>
    /// <param name="npcPortraiteType">The guide's face.</param>
    /// <param name="isIntroduced">The first one of its kind gets a card of honour.</param>
    public async Task<StageActor_Slime?> TrySpawnSlime(
        SlimeData slimeData, ERarity rarity, Vector2 localPos, Vector2 localScale, StageActorRestoreData? restoreData = null,
        string msgOnSuccess = "", UINpcPortraitImage.EType npcPortraiteType = UINpcPortraitImage.EType.None, bool isIntroduced = true)
    {
        try
        {
            var roots = Presenter.Creator.Create(slimeData, 1, localPos, localScale);
            roots[0].OnCreated += made => (made as StageActor_Slime)?.Context.SetRarity(rarity);
            if (restoreData != null)
                roots[0].Restore(restoreData);
            if (await roots.WaitForFirst<StageActor_Slime>(StageToken) is not { } slime)
            {
                roots[0].Despawn();
                return null;
            }
            TryMutate(slime);
            TrySlimeBehaviorSetup(slime);
            Managers.Sound.PlaySFX("SlimeSpawn", 0.2f, 1.6f);
            await Wait.NextFrame(StageToken);
            Effect.ShowSlimeGetNew(slime, slimeData.EvolveEffectScale);
            slime.Viewer.SetActiveRendererGameObject(Player.Setting.ShowSlimes);
            if (CountCaught(slime) && isIntroduced)
                UI.ShowNewSlime(
                    slimeData, rarity, new(slime.Context.IsColorMutation ? slime.Context.CustomHSV : null, IsGrownUp: restoreData != null));
            else if (msgOnSuccess.Length > 0)
                UI.NpcNoti.ShowNpcNotiBox(npcPortraiteType, msgOnSuccess);
            if (Player.Statistics.Get(EStatisticsType.SlimesCaptured) >= EnoughToMerge)
                UI.ShowGameInfoPanel(GameStageDataPlayer_GameInfo.EGameInfo.SlimeDragAndDropInfo).Forget("Explaining how slimes merge");
            return slime;
        }
        catch (Exception e)
        {
            Log.Exception(e, $"A new {slimeData} could not come");
            return null;
        }
    }

    /// <summary>Some have odd colours.</summary>
    void TryMutate(StageActor_Slime slime)
    {
        if (!Rng.Shared.Chance(slime.SlimeData.MutateRatio))
            return;
        var color = slime.SlimeData.ColorMutation;
        Player.Statistics.AddSlimeMutationCount(1);
        slime.Context.SetColorMutation(true, color.H, color.S, color.V);
        slime.UpdateColorMutation();
    }

    /// <summary>Enters a slime in the player's book; true for the first one of its kind and rarity.</summary>
    bool CountCaught(StageActor_Slime slime)
    {
        var (guid, rarity) = (slime.Data.guid, slime.Context.Rarity);
        var isNew = !Player.SlimeBook.Has(guid, rarity);
        Player.SlimeBook.AddCaughtSlimeGuid(guid, rarity);
        return isNew;
    }
}
