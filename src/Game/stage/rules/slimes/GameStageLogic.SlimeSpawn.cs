namespace SlimeFarm;

public sealed partial class GameStageLogic
{
    /// <summary>With so many catches it is time to learn that slimes can be laid on each other.</summary>
    const int EnoughToMerge = 5;

    /// <summary>A new slime comes to the farm and is welcomed; none when it does not.</summary>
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
            var (slime, isNew) = await BringSlime(slimeData, rarity, localPos, localScale, TryMutate, restoreData);
            if (slime == null)
                return null;
            Managers.Sound.PlaySFX("SlimeSpawn", 0.2f, 1.6f);
            Effect.ShowSlimeGetNew(slime, slimeData.EvolveEffectScale);
            if (isNew && isIntroduced)
                UI.ShowNewSlime(slimeData, rarity, new(slime.Context.OddColor, IsGrownUp: restoreData != null));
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

    /// <summary>
    /// How every slime comes that was not bought for a place on the farm: furnished, and entered in the book before any save can see it.
    /// </summary>
    async Task<(StageActor_Slime? Slime, bool IsNew)> BringSlime(
        SlimeData kind, ERarity rarity, Vector2 place, Vector2 scale, Action<StageActor_Slime> furnish, StageActorRestoreData? life = null)
    {
        var isNew = false;
        var roots = Presenter.Creator.Create(kind, 1, place, scale);
        roots[0].OnCreated += made =>
        {
            var slime = (StageActor_Slime)made;
            slime.Context.SetRarity(rarity);
            furnish(slime);
            isNew = CountCaught(slime);
        };
        if (life != null)
            roots[0].Restore(life);
        if (await roots.WaitForFirst<StageActor_Slime>(StageToken) is not { } slime)
        {
            roots[0].Despawn();
            return default;
        }
        TrySlimeBehaviorSetup(slime);
        await Wait.NextFrame(StageToken);
        slime.Viewer.SetActiveRendererGameObject(Player.Setting.ShowSlimes);
        return (slime, isNew);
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
