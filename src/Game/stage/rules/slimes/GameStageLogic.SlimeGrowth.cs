namespace SlimeFarm;

/// <summary>What happens when a slime grows, evolves, or is let out of a trap.</summary>
public sealed partial class GameStageLogic
{
    const string EvolveLock = nameof(TrySlimeEvolve);
    const float ShowSeconds = 5, FinaleSeconds = 3;

    /// <summary>A grown slime sheds dust and some of its gems.</summary>
    public void TrySlimeLevelUp(StageActor_Slime slime, StatUnitFloat level)
    {
        if (Data.MasterData.DataEtc.FirstOrDefault(static data => data.title == "Dust") is { } dust)
            LeaveDust(slime, dust, level.Current);
        var gems = (int)MathF.Ceiling(Rng.Shared.Value * slime.Inventory.GetItemCount(EItemType.Gem));
        if (gems > 0 && slime.Inventory.ConsumeItem(EItemType.Gem, gems))
            DropGems(gems, slime.GetGroundBelow());
    }

    /// <summary>Eight seconds of show, then its next form stands in a slime's place; false when it stays what it is.</summary>
    public async Task<bool> TrySlimeEvolve(StageActor_Slime targetSlime, bool showMergeCompleteEffect)
    {
        if (targetSlime.SlimeData.EvolveData is not { } next)
        {
            UI.NpcNoti.CannotEvolve();
            return false;
        }
        if (!OnTheWay.Evolving.Add(targetSlime.InstanceID))
            return false;
        await HoldForEvolution(targetSlime);
        await ShowEvolution(targetSlime);
        OnTheWay.Evolving.Remove(targetSlime.InstanceID);
        if (IsGoing(targetSlime))
            return false;
        StageActor_Slime? evolved;
        using (OnTheWay.Carry(EItemType.Gem, GetProceeds(targetSlime)))
            evolved = await SpawnNextForm(targetSlime, next);
        if (evolved == null)
        {
            UI.NpcNoti.CannotEvolve();
            EndEvolution(targetSlime);
            targetSlime.ChangeStateToNormal();
            return false;
        }
        Managers.Sound.PlaySFX("SlimeEvolveDone", 0.5f);
        Player.Statistics.AddSlimeEvolved(1);
        TrySlimeSell(targetSlime, showEffect: false);
        GrowIntoNewForm(evolved);
        if (showMergeCompleteEffect)
            Effect.ShowSlimeMergeCompleteEffect(evolved);
        return true;
    }

    /// <summary>Shows the player one of his favourites.</summary>
    public void TrySelectFavoriteSlime(StageActor_Slime slime)
    {
        if (!slime.Context.IsInBungalow)
            ScrollToStageObjectCenter(slime, () => OnScrollToCenter(slime).Forget("Pointing out a slime"));
    }

    /// <summary>A trap is opened: what comes out depends on chance, and a little on the bait.</summary>
    public async Task<bool> TrySlimeTrapCapturedSlime(string msgFoodID, Vector2 trapLocalPosition)
    {
        var chances = Data.MasterData.DefaultGachaRatioData;
        var rarity = chances.RunGacha_SlimeTrapRarity();
        var lured = FindLuredByBait(msgFoodID);
        if ((lured ?? chances.RunGacha_SlimeTrap()) is not { } kind)
            return false;
        var slime = await TrySpawnSlime(kind, rarity, trapLocalPosition, new Vector2(Unseen));
        if (slime == null)
            UI.NpcNoti.SlimeTrapFailed();
        else
            Effect.SlimeSpawnEffect(slime, kind.StarGrade);
        if (slime != null && lured != null && rarity >= ERarity.Legend)
            UI.NpcNoti.SlimeTrapGreatSuccess();
        else if (slime != null)
            UI.NpcNoti.SlimeTrapSuccess();
        CountCaptured(kind, rarity);
        Player.Statistics.AddSlimesCapturedByTrap(1);
        return slime != null;
    }

    void LeaveDust(StageActor_Slime slime, EtcData dust, float level)
    {
        var (grade, rarity) = (slime.SlimeData.StarGrade, slime.Context.Rarity);
        WorldMessageBroker.Publish(new StageObjectCreate(dust, 1, slime.GetGroundBelow().OffsetX(-0.2f, 0.2f), OnComplete: made =>
            (made as StagePropETC_Dust)?.SetupDust(grade, level, rarity)));
        Effect.ShowNotiBox(slime, GameLocalization.Get("Actor_Slime", "SlimeLevelUp"));
    }

    internal void DropGems(int count, Vector2 localPosition) =>
        TryDropItemToWorld(new Dictionary<EItemType, int> { [EItemType.Gem] = count }, localPosition, pickupable: true, useChunk: true)
            .Forget("Dropping gems");

    /// <summary>Who sits, bathes or sleeps on a roof comes down first.</summary>
    async Task HoldForEvolution(StageActor_Slime slime)
    {
        TryTakeOffAnySeat(slime);
        slime.TakeOver(EvolveLock, EHold.Away);
        await Wait.Until(() => !slime.IsValid || slime.Perch == null, StageToken); // it may be sold in the air
        slime.Viewer.SetSortingGroupOnly(StageObjectSortingGroup.ActorFront0); // a crowd comes to look
    }

    async Task ShowEvolution(StageActor_Slime slime)
    {
        const float whole = ShowSeconds + FinaleSeconds;
        var place = slime.GetLocalPosition();
        Managers.Sound.PlaySFX("SlimeEvolve", 0.5f);
        Effect.ShowEvolveEffect(slime, whole);
        slime.MergeHandDrawnEffect(whole, 1.25f, 5);
        ShowEmoteToNearbyIdleSlimes(place, EBehaviorType.CarryCropToWindmill, range: 1, duration: 1);
        await Clocks.Scaled.Delay(ShowSeconds, StageToken);
        ShowEmoteToNearbyIdleSlimes(place, EBehaviorType.CarryCropToWindmill, range: 0.5f, duration: 3);
        await Clocks.Scaled.Delay(FinaleSeconds, StageToken);
        ShowEmoteToNearbyIdleSlimes(place, EBehaviorType.CarryCropToWindmill, range: 0.4f, duration: 2, useJump: true);
    }

    /// <summary>It lives on with its memories and a name that the player gave. Its gems are paid out with the old form.</summary>
    Task<StageActor_Slime?> SpawnNextForm(StageActor_Slime slime, SlimeData next)
    {
        if (slime.IsEvolved)
            slime.Context.EvolveExp = 0;
        var life = new StageActorRestoreData();
        slime.GetDataForRestore(life);
        life.Items.Remove(EItemType.Gem);
        var praise = GameLocalization.GetNpcNoti($"EvolveSuccess{Rng.Shared.Range(0, 3)}");
        return TrySpawnSlime(
            next, slime.Context.Rarity, slime.GetLocalPosition(), new Vector2(0.9f), life, praise, UINpcPortraitImage.EType.Surprise);
    }

    static void GrowIntoNewForm(StageActor_Slime slime)
    {
        if (slime.Hold < EHold.Away) // a merge may have taken it in its first frame
        {
            slime.CommandRunner.Clear();
            slime.TakeOver(EvolveLock);
            slime.Viewer.SetSortingGroupOnly(StageObjectSortingGroup.ActorFront0);
            slime.Animator.Play(AnimNamesHash.Play);
        }
        Tween.Scale(slime.Transform, 1, 1).Ease(Ease.OutBack).OnEnd(() => Tween.Delay(slime, 1, () => EndEvolution(slime)).Real());
    }

    /// <summary>It steps back into the crowd, unless somebody has taken it meanwhile.</summary>
    static void EndEvolution(StageActor_Slime slime)
    {
        if (!slime.LetGo(EvolveLock))
            return;
        slime.Animator.Play(AnimNamesHash.Idle);
        slime.Viewer.SetSortingGroupOnly(StageObjectSortingGroup.Actor);
    }

    /// <summary>A slime that loves the bait; none when chance decides.</summary>
    SlimeData? FindLuredByBait(string foodGuid)
    {
        var master = Data.MasterData;
        var chance = master.DefaultGachaRatioData.SlimeTrapGachaByFavoriteFood;
        return master.FoodData.TryGetData(foodGuid, out var food) && Rng.Shared.Chance(chance)
            ? master.ActorData.SlimeDataList.Where(slime => slime.EvolveFavorieFoodExp.ContainsKey(food)).RandomElement()
            : null;
    }

    /// <summary>It blinks twice before all others, as if the pointer had come and gone.</summary>
    async Task OnScrollToCenter(StageActor_Slime slime)
    {
        var isOnGround = slime is { Perch: null, Hold: < EHold.Away };
        if (isOnGround)
            slime.Viewer.SetSortingGroupOnly(StageObjectSortingGroup.ActorFront0);
        for (var i = 0; i < 2; i++)
        {
            slime.OnMouseEnter();
            await Clocks.Scaled.Delay(0.1f, StageToken);
            slime.OnMouseExit();
            await Clocks.Scaled.Delay(0.1f, StageToken);
        }
        if (isOnGround && slime is { Hold: < EHold.Away, Viewer.SortingGroup.SortingLayer: StageObjectSortingGroup.ActorFront0 })
            slime.Viewer.SetSortingGroupOnly(StageObjectSortingGroup.Actor);
    }
}
